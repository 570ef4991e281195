import { showNotice } from '@/components/notice/showNotice';
import type { DownloadableAttachment } from '@/core/files/downloadAttachment';
import { FileUtils } from '@/core/FileUtils';
import { texts } from '@/language/texts';

/** A file as the organisation's pages name it. */
export type PageAttachment = DownloadableAttachment & { url?: string | null };

/** Saves a file for one of the organisation's pages. Tells the user; never rejects. */
export async function downloadAttachment(attachment: PageAttachment) {
  if (!(await FileUtils.mayDownload()))
    return showNotice({ text: texts().module.permissionMandatoryText, color: 'ALERT' });
  await FileUtils.downloadAttachment({ ...attachment, fileUrl: attachment.fileUrl || attachment.url });
}
