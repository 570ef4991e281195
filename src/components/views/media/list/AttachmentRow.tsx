import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { extensionOf, nameOf } from '@/components/views/media/attachment/ShownAttachment';
import { FileTypeUtils } from '@/core/FileTypeUtils';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { canDownload, download, navigateToAttachment } from './attachmentActions';
import { AttachmentButton } from './AttachmentButton';
import type { AttachmentItemProps } from './AttachmentListProps';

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
    <View style={styles.row}>
      <AppTouchable
        touchableNeutral
        disabled={!list.apiUrl}
        style={[styles.file, { maxWidth }]}
        onPress={open}
      >
        <Glyph name={FileTypeUtils.getIconBasedOnFileType(extensionOf(attachment))} size={deleteIconSize} />
        <AppText
          type={TextType.NORMAL}
          numberOfLines={1}
          ellipsizeMode="middle"
          style={[styles.name, list.textStyle]}
        >
          {nameOf(attachment)}
        </AppText>
      </AppTouchable>
      <View style={CommonStyles.flexRow}>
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
      </View>
    </View>
  );
}

const styles = AppStyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderRadius: 4,
    backgroundColor: CurrentTheme.Theme.ATTACHMENT_ITEM_BG,
  },
  file: {
    flex: 1,
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingStart: 12,
  },
  name: { flexShrink: 1 },
});
