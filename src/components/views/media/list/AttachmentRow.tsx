import { extensionOf, nameOf } from '@/components/views/media/attachment/ShownAttachment';
import { FileTypeUtils } from '@/core/FileTypeUtils';
import { AppImages } from '@/theme/AppImages';

import { canDownload, download, navigateToAttachment } from './attachmentActions';
import { AttachmentButton } from './AttachmentButton';
import type { AttachmentItemProps } from './AttachmentListProps';
import { FileLine } from './FileLine';

export function AttachmentRow(item: AttachmentItemProps) {
  const { list, attachment } = item;
  const { downloadIconSize = 25, deleteIconSize = 20, maxWidth = '70%' } = list;

  function startDownload() {
    void download(item);
    list.onDownloadAttachment?.();
  }

  function open() {
    if (list.downloadOnItemClick) return canDownload(item) && startDownload();
    list.isIntendedTouch?.(true);
    navigateToAttachment(item);
  }

  return (
    <FileLine
      name={nameOf(attachment)}
      glyph={FileTypeUtils.getIconBasedOnFileType(extensionOf(attachment))}
      glyphSize={deleteIconSize}
      disabled={!list.apiUrl}
      style={{ maxWidth }}
      textStyle={list.textStyle}
      onPress={open}
    >
      {canDownload(item) && (
        <AttachmentButton
          action="downloadFile"
          attachment={attachment}
          glyph={AppImages.downloadSVG}
          size={downloadIconSize}
          onPress={startDownload}
        />
      )}
      {list.showDelete && (
        <AttachmentButton
          action="deleteFile"
          attachment={attachment}
          glyph={AppImages.trash}
          size={deleteIconSize}
          onPress={() => list.onAttachmentDeleteSelected?.(attachment)}
        />
      )}
    </FileLine>
  );
}
