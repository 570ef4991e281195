import { getFileExtensionFromFileUrl, getFileNameToKeep } from '@/core/base/fileNames';
import { getFileMimeType } from '@/core/base/mimeTypes';
import { before } from '@/core/base/StringUtils';
import { getApiUrl } from '@/core/config/addresses';
import { services } from '@/core/services';
import { session } from '@/core/state/session';
import { USER_AGENT } from '@/core/tables/userAgent';
import { texts } from '@/language/texts';

import { downloadToDevice } from './downloadToDevice';
import { saveAndOpen } from './saveAndOpen';

export interface DownloadableAttachment {
  attachmentId?: number | null;
  fileId?: number | null;
  /** Gives the file its name. */
  fileUrl?: string | null;
  /** Fetched in place of the server's download address. */
  consumableUrl?: string | null;
  fileExtension?: string | null;
}

/** Saves an attachment and opens it (Android) or offers it to other apps (iOS). Tells the user; never rejects. */
export async function downloadAttachment(attachment: DownloadableAttachment, api = 'fileattachment') {
  const { common } = texts();
  const fileUrl = attachment.fileUrl || before(attachment.consumableUrl ?? '', '?');
  const mimeType = getFileMimeType(attachment.fileExtension || getFileExtensionFromFileUrl(fileUrl));
  if (!mimeType) {
    services.showNotice({ text: common.unSupportedFile, color: 'ALERT' });
    return;
  }

  const name = getFileNameToKeep(fileUrl);
  const headers = { 'User-Agent': USER_AGENT };
  await saveAndOpen(() => downloadToDevice(sourceOf(attachment, api), name, { mimeType, headers }), mimeType);
}

const sourceOf = ({ consumableUrl, attachmentId, fileId }: DownloadableAttachment, api: string) =>
  consumableUrl ||
  getApiUrl(
    `api/${api}/downloadAttachment/${attachmentId || fileId}/${session.user?.dbPointer}/${session.user?.userId}`,
  );
