import { showNotice } from '@/components/notice/showNotice';
import { hasWebScheme } from '@/components/text/splitAtLinks';
import { FileUtils } from '@/core/FileUtils';
import { ShareUtils } from '@/core/ShareUtils';
import { texts } from '@/language/texts';

type Download = (fileName: string, url: string) => Promise<string>;

/** Saves the file that a page has named, and says how it went. */
export async function downloadForPage(download: Download, url: unknown) {
  const { common, module } = texts();
  const showFailure = (text: string) => void showNotice({ text, color: 'ALERT' });

  // Any other scheme could reach the app's own files.
  if (typeof url !== 'string' || !hasWebScheme(url)) return showFailure(common.downloadError);
  const shareOnIos = ShareUtils.shareLaterOnIos();
  if (!(await FileUtils.mayDownload())) return showFailure(module.permissionMandatoryText);
  try {
    const path = await download(FileUtils.getFileNameToShow(url), url);
    showNotice({ text: common.downloadedText, color: 'SUCCESS', duration: 'short' });
    shareOnIos({ url: path });
  } catch {
    showFailure(common.downloadError);
  }
}
