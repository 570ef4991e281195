import { downloadToDevice } from '@/core/files/downloadToDevice';
import { ShareUtils } from '@/core/ShareUtils';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

const EXCEL = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';
const PDF = 'application/pdf';

/** Each resolves with the saved file's path. */
export const AnalyticsExportService = {
  downloadExcelFileFromUrl: (fileName: string, url: string) => save(fileName, encodeOnce(url), EXCEL),
  downloadPdfFileFromUrl: (fileName: string, url: string) => save(fileName, url, PDF),
};

/** What is escaped already stays as it is: the address may be signed. */
const encodeOnce = (url: string) => encodeURI(url).replace(/%25(?=[\da-f]{2})/gi, '%');

async function save(fileName: string, url: string, mimeType: string) {
  const path = await downloadToDevice(url, fileName, { mimeType });
  // iOS has no folder in which the user would look for it.
  if (PlatformUtils.isiOS()) ShareUtils.share({ content: { url: path } });
  return path;
}
