import { StyleSheet, View } from 'react-native';

import { Picture } from '@/components/images/Picture';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { kindOf, nameOf } from '@/components/views/media/attachment/ShownAttachment';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { canDownload, download, navigateToAttachment } from './attachmentActions';
import { AttachmentButton } from './AttachmentButton';
import type { AttachmentItemProps } from './AttachmentListProps';

const { Theme } = CurrentTheme;

/** A small tile with the file's name, over its first page where it has pages. */
export function AttachmentThumbnail(item: AttachmentItemProps) {
  const { list, attachment } = item;
  const hasPages = ['document', 'image'].includes(kindOf(attachment));
  const firstPage = hasPages ? attachment.convertedPagesInfo?.[0]?.pageUrl : undefined;

  return (
    <View style={styles.row}>
      <View>
        <AppTouchable touchableNeutral style={styles.tile} onPress={() => navigateToAttachment(item)}>
          {firstPage ? (
            <>
              <Picture testID="firstPage" source={firstPage} blurRadius={2} style={StyleSheet.absoluteFill} />
              <View style={styles.veil} />
            </>
          ) : null}
          <AppText
            type={TextType.SSEMIBOLD}
            numberOfLines={3}
            style={[styles.name, !!firstPage && styles.label]}
          >
            {nameOf(attachment)}
          </AppText>
        </AppTouchable>
        {list.showDelete && (
          <AttachmentButton
            action="deleteFile"
            attachment={attachment}
            glyph={AppImages.cancelSVG}
            size={14}
            color={Theme.ALERT}
            hitSlop={10}
            style={[styles.corner, CommonStyles.shadowView]}
            onPress={() => list.onAttachmentDeleteSelected?.(attachment)}
          />
        )}
      </View>
      {canDownload(item) && (
        <AttachmentButton
          action="downloadFile"
          attachment={attachment}
          glyph={AppImages.downloadSVG}
          size={30}
          onPress={() => download(item)}
        />
      )}
    </View>
  );
}

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  tile: {
    width: 130,
    height: 150,
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: Theme.PALEGREY,
    backgroundColor: Theme.ATTACHMENT_ITEM_BG,
  },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: addAlphaToColor(Theme.BLACK, 0.2) },
  name: { padding: 8, textAlign: 'center' },
  // A page may be of any colour.
  label: { backgroundColor: addAlphaToColor(Theme.WHITE, 0.85) },
  corner: {
    position: 'absolute',
    top: 8,
    end: 8,
    width: 24,
    height: 24,
    borderRadius: 12,
    backgroundColor: Theme.WHITE,
  },
});
