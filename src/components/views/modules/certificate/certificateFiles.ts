import { showNotice } from '@/components/notice/showNotice';
import { FileUtils } from '@/core/FileUtils';
import { ShareUtils } from '@/core/ShareUtils';
import { texts } from '@/language/texts';
import { files } from '@/platform/files/files';

interface CertificateFile {
  certificateURL: string;
  /** The file's name on the device. */
  name?: string;
  /** Called once the fetch has ended, however it went. */
  callback?: () => void;
  /** From the learner's press, where the certificate had to be generated first. */
  share?: ReturnType<typeof ShareUtils.shareLater>;
}

/** Fetches the picture of a certificate that has been generated, and opens it. */
export const viewCertificate = (file: CertificateFile) => fetchAndOpen(file, 'image/jpg');

/** The same for its PDF. */
export const downloadCertificate = (file: CertificateFile) => fetchAndOpen(file, 'application/pdf');

export function downloadMessageForCertificate(success = false) {
  const { certificateSuccess, cetificateNotDownloaded } = texts().module;
  showNotice({
    text: success ? certificateSuccess : cetificateNotDownloaded,
    color: success ? 'SUCCESS' : 'ALERT',
    duration: 'short',
  });
}

async function fetchAndOpen(
  {
    certificateURL,
    name = texts().module.certificateText,
    callback,
    share = ShareUtils.shareLater(),
  }: CertificateFile,
  mimeType: string,
) {
  const path = await store(certificateURL, name, mimeType).catch(() => undefined);
  downloadMessageForCertificate(!!path);
  if (path) {
    share({
      content: { url: path, message: texts().module.shareYourCertificate },
      shouldOpenInAndroid: true,
      mimeTypeForAndroid: mimeType,
    });
  }
  callback?.();
}

async function store(url: string, name: string, mimeType: string) {
  if (!(await FileUtils.mayDownload())) return undefined;
  const path = await FileUtils.downloadToDevice(url, name, { mimeType });
  // The downloader doesn't tell the status, and takes a 204 for a file.
  const content = await files.readBase64(path);
  return content ? path : undefined;
}
