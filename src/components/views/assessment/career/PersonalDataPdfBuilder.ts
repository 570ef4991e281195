import { escapeHtml } from '@/core/base/escapeHtml';
import { texts } from '@/language/texts';
import { isRTL } from '@/platform/direction/direction';
import { textFaces } from '@/theme/fonts';

import { conversionScript } from './conversionScript';

/** What the page shows of a profile. */
export interface PersonalData {
  userName?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  email?: string | null;
  mobileNumber?: string | null;
  /** A data URL: a picture from elsewhere can't be put into the document. */
  userImage?: string | null;
}

/** The regular and the bold face, as Base64. Without them the device's own font serves. */
type FontFaces = readonly [regular: string, bold: string];

const WEIGHTS = [400, 700];

const orDash = (value: string | null | undefined) => escapeHtml(value?.trim() || '-');

/** The page of a user's personal data. It turns itself into a PDF and sends that: {type: "DOWNLOAD_PDF", value}. */
export const PersonalDataPdfBuilder = {
  getFontFamily: () => ({
    font: textFaces.BOLD === 'RobotoCondensed-Bold' ? 'Roboto Condensed' : 'Nunito Sans',
  }),

  generatePdf(record: PersonalData, fontFaces?: FontFaces) {
    const { profile } = texts();
    const { font } = PersonalDataPdfBuilder.getFontFamily();
    const faces = (fontFaces ?? []).map(
      (content, index) =>
        `@font-face { font-family: '${font}'; font-weight: ${WEIGHTS[index]}; src: url(data:font/ttf;base64,${content}); }`,
    );
    const rows = [
      [profile.userId, record.userName],
      [profile.firstName, record.firstName],
      [profile.lastName, record.lastName],
      [profile.emailId, record.email],
      [profile.mobileNumber, record.mobileNumber],
    ].map(
      ([label, value]) => `<tr><td>${escapeHtml(label ?? '')}</td><td><bdi>${orDash(value)}</bdi></td></tr>`,
    );
    const photo = record.userImage ? `<img alt="" src="${escapeHtml(record.userImage)}">` : '-';
    const words = profile.PIIDataPdf;

    return `<!doctype html>
<html dir="${isRTL() ? 'rtl' : 'ltr'}">
<head>
<meta charset="utf-8">
<style>
${faces.join('\n')}
body { margin: 16px; background: white; color: #292c46; font: 16px/1.4 '${font}', sans-serif; }
#pii-content { width: 700px; }
h1 { margin: 0; font-size: 30px; text-align: center; }
h2 { margin: 30px 0 5px; font-size: 18px; }
hr { height: 1px; margin: 0 0 8px; border: 0; background: #c9ced2; }
table { margin: 0 -8px; border-spacing: 8px 16px; }
td { padding: 0; vertical-align: top; overflow-wrap: anywhere; }
td:first-child { width: 150px; }
img { display: block; max-width: 270px; max-height: 200px; margin-top: 8px; }
</style>
</head>
<body>
<div id="pii-content">
<h1>${escapeHtml(words.title)}</h1>
<h2>${escapeHtml(words.generalInformationTitle)}</h2>
<hr>
<table>${rows.join('')}</table>
<h2>${escapeHtml(words.pictureInformationTitle)}</h2>
<hr>
<div>${escapeHtml(words.userProfileLabel)}</div>
${photo}
</div>
<script>${conversionScript}</script>
</body>
</html>`;
  },
};
