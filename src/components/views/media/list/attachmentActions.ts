import { showNotice } from '@/components/notice/showNotice';
import { FileUtils } from '@/core/FileUtils';
import { navigateTo } from '@/core/navigateTo';
import { texts } from '@/language/texts';

import type { AttachmentItemProps } from './AttachmentListProps';

export const canDownload = ({ list, attachment }: AttachmentItemProps) =>
  Boolean(list.showDownload && attachment.isDownloadable);

export const mediaUrlOf = ({ attachment }: AttachmentItemProps) =>
  attachment.mediaServiceUrl || attachment.fileUrl || '';

export function navigateToAttachment({ list, index }: AttachmentItemProps) {
  const { navigation, attachments, apiUrl } = list;
  if (apiUrl) navigateTo(navigation, 'AttachmentView', { attachmentDetails: { attachments, index, apiUrl } });
}

export function navigateToChatAttachmentView(item: AttachmentItemProps, type: 'image' | 'video' | 'audio') {
  navigateTo(item.list.navigation, 'ChatAttachmentView', {
    messageItem: { type, imageUrl: mediaUrlOf(item) },
    userDetails: { name: '', userId: '' },
  });
}

export async function download({ list, attachment }: AttachmentItemProps) {
  if (await FileUtils.mayDownload()) await FileUtils.downloadAttachment(attachment, list.downloadAPI);
  else showNotice({ text: texts().module.permissionMandatoryText, color: 'ALERT' });
}
