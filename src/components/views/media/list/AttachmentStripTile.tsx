import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable, type AppTouchableProps } from '@/components/touch/AppTouchable';
import { extensionOf, kindOf, nameOf } from '@/components/views/media/attachment/ShownAttachment';
import { PhotoView } from '@/components/views/media/photo/PhotoView';
import { AttachmentVideoPlayer } from '@/components/views/media/viewers/AttachmentVideoPlayer';
import { AudioAttachmentPlayer } from '@/components/views/media/viewers/AudioAttachmentPlayer';
import { FileUtils } from '@/core/FileUtils';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor, brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { type GlyphName, hasGlyph } from '@/theme/IconFontGlyphMap';

import {
  canDownload,
  download,
  mediaUrlOf,
  navigateToAttachment,
  navigateToChatAttachmentView,
} from './attachmentActions';
import { AttachmentButton } from './AttachmentButton';
import type { AttachmentItemProps } from './AttachmentListProps';

type Props = AttachmentItemProps & { isFocused: boolean };

const { Theme } = CurrentTheme;

/** A large tile: a picture shows, a video or a sound plays in it, any other file is its icon. */
export function AttachmentStripTile(item: Props) {
  return (
    <View style={styles.tile}>
      <Content {...item} />
      {canDownload(item) && (
        <AttachmentButton
          action="downloadFile"
          attachment={item.attachment}
          glyph={AppImages.downloadSVG}
          size={20}
          color={Theme.WHITE}
          hitSlop={20}
          style={styles.badge}
          onPress={() => download(item)}
        />
      )}
    </View>
  );
}

function Content(item: Props) {
  const { list, attachment, isFocused } = item;
  const { apiUrl, onLongPress } = list;
  const kind = kindOf(attachment);
  const name = nameOf(attachment);
  const extension = extensionOf(attachment);
  const player = { enableOnPressThumbnail: !apiUrl, isFocused, onLongPress };

  switch (kind) {
    case 'video':
      return list.renderAttachmentAsThumbnail ? (
        <FileIcon
          glyph={FileUtils.getSVGDocumentTypeExtension(extension)}
          name={name}
          disabled={!apiUrl}
          onPress={list.onAttachmentThumbnailPress}
          onLongPress={onLongPress}
        />
      ) : (
        <AttachmentVideoPlayer
          {...player}
          videoUrl={mediaUrlOf(item)}
          onPress={() => navigateToChatAttachmentView(item, kind)}
        />
      );
    case 'audio':
      return (
        <AudioAttachmentPlayer
          {...player}
          attachment={attachment}
          apiUrl={apiUrl}
          audioContainerStyle={styles.audio}
          onPressThumbnail={() => navigateToChatAttachmentView(item, kind)}
        />
      );
    case 'image':
      return (
        <PhotoView
          renderThumbnail
          attachment={{ fileUrl: attachment.fileUrl ?? '' }}
          accessibilityLabel={name}
          onPressThumbnail={() =>
            apiUrl ? navigateToAttachment(item) : navigateToChatAttachmentView(item, kind)
          }
          onLongPress={onLongPress}
        />
      );
    case 'document':
    case 'other': {
      const icon = FileUtils.getFileIconFromExtension(extension.toLowerCase());
      return (
        <FileIcon
          glyph={hasGlyph(icon) ? icon : AppImages.documentSlideSVG}
          name={name}
          disabled={kind === 'document' && !apiUrl}
          onPress={() => navigateToAttachment(item)}
          onLongPress={onLongPress}
        />
      );
    }
  }
}

type FileIconProps = { glyph: GlyphName; name: string } & Pick<
  AppTouchableProps,
  'disabled' | 'onPress' | 'onLongPress'
>;

function FileIcon({ glyph, name, ...touch }: FileIconProps) {
  return (
    <AppTouchable touchableNeutral {...touch} style={CommonStyles.centered}>
      <Glyph name={glyph} size={100} color={brandOn(Theme.WHITE)} />
      <AppText type={TextType.SSEMIBOLD} numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
        {name}
      </AppText>
    </AppTouchable>
  );
}

const styles = AppStyleSheet.create({
  tile: { flex: 1, backgroundColor: Theme.ATTACHMENT_ITEM_BG },
  audio: { flex: 1, alignSelf: 'stretch', borderWidth: 0, backgroundColor: Theme.TRANSPARENT },
  name: { marginTop: 8, maxWidth: '90%' },
  badge: {
    position: 'absolute',
    top: 8,
    end: 8,
    width: 30,
    height: 30,
    borderRadius: 15,
    backgroundColor: addAlphaToColor(Theme.BLACK, 0.6),
  },
});
