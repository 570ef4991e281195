import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { isRTL, textStart } from '@/platform/direction/direction';
import { boldFallback } from '@/platform/text/fontStack';
import { bodyTextColor } from '@/theme/colors';
import { FontFamily, FontSizes } from '@/theme/fonts';

/** Ten sizes in five weights. */
// prettier-ignore
export const TextType = {
  XXXSTHIN: 1, XXXSNORMAL: 2, XXXSMEDIUM: 3, XXXSSEMIBOLD: 4, XXXSBOLD: 5,
  XXSTHIN: 6, XXSNORMAL: 7, XXSMEDIUM: 8, XXSSEMIBOLD: 9, XXSBOLD: 10,
  XSTHIN: 11, XSNORMAL: 12, XSMEDIUM: 13, XSSEMIBOLD: 14, XSBOLD: 15,
  STHIN: 16, SNORMAL: 17, SMEDIUM: 18, SSEMIBOLD: 19, SBOLD: 20,
  THIN: 21, NORMAL: 22, MEDIUM: 23, SEMIBOLD: 24, BOLD: 25,
  MTHIN: 26, MNORMAL: 27, MMEDIUM: 28, MSEMIBOLD: 29, MBOLD: 30,
  LTHIN: 31, LNORMAL: 32, LMEDIUM: 33, LSEMIBOLD: 34, LBOLD: 35,
  XLTHIN: 36, XLNORMAL: 37, XLMEDIUM: 38, XLSEMIBOLD: 39, XLBOLD: 40,
  XXLTHIN: 41, XXLNORMAL: 42, XXLMEDIUM: 43, XXLSEMIBOLD: 44, XXLBOLD: 45,
  XXXLTHIN: 46, XXXLNORMAL: 47, XXXLMEDIUM: 48, XXXLSEMIBOLD: 49, XXXLBOLD: 50,
} as const;
export type TextType = (typeof TextType)[keyof typeof TextType];

// prettier-ignore
const SIZES = [
  'XXXSMALL', 'XXSMALL', 'XSMALL', 'SMALL', 'NORMAL', 'MEDIUM', 'LARGE', 'XLARGE', 'XXLARGE', 'XXXLARGE',
] as const;
const WEIGHTS = ['THIN', 'NORMAL', 'MEDIUM', 'SEMIBOLD', 'BOLD'] as const;

/** 1.4 times the size, reckoned so that 14 gives 19.6 and not 19.599… */
export const lineHeightFor = (fontSize: number) => (fontSize * 14) / 10;

function createStyles(type: TextType) {
  const fontSize = FontSizes[SIZES[Math.floor((type - 1) / WEIGHTS.length)] ?? 'NORMAL'];
  const weight = WEIGHTS[(type - 1) % WEIGHTS.length] ?? 'NORMAL';
  const lineHeight = lineHeightFor(fontSize);
  // The weight lies in the font's face. A `fontWeight` would have Android thicken a bold face once more.
  const font = { fontSize, fontFamily: FontFamily[weight], ...(weight.endsWith('BOLD') && boldFallback) };

  return AppStyleSheet.create({
    font,
    paragraph: {
      ...font,
      ...textStart,
      lineHeight,
      color: bodyTextColor(),
      // Android goes by the text's own letters, and so does the browser, which would else cut a Latin title's start.
      ios: { writingDirection: isRTL() ? 'rtl' : 'ltr' },
    },
    oddSize: { fontSize: fontSize - 1 },
    lineHeight: { lineHeight },
  });
}

const stylesByType: ReturnType<typeof createStyles>[] = [];

/** Built when a type is first drawn, and shared by every text of that type. */
export const stylesOfType = (type: TextType) => (stylesByType[type] ??= createStyles(type));
