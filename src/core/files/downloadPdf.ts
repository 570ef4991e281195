import { services } from '@/core/services';
import { texts } from '@/language/texts';

import { downloadToDevice } from './downloadToDevice';
import { mayDownload } from './mayDownload';

/** Saves a document and says how it went; never rejects. A user who refuses the permission needs no telling. */
export async function downloadPdf(url: string, fileName: string) {
  if (!(await mayDownload())) return;
  try {
    await downloadToDevice(url, fileName);
    services.showNotice({ text: texts().common.downloadSuccessful, color: 'SUCCESS', duration: 'short' });
  } catch {
    services.showNotice({ text: texts().common.downloadFailed, color: 'ALERT', duration: 'short' });
  }
}
