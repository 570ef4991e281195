import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { Picture } from '@/components/images/Picture';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { buildSettings } from '@/core/state/buildSettings';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** The service's names for the sizes of a thumbnail. */
export const TYPES = {
  default: 'default',
  high: 'hqdefault',
  medium: 'mqdefault',
  standard: 'sddefault',
  maximum: 'maxresdefault',
} as const;

interface Props {
  videoId?: string;
  type?: keyof typeof TYPES;
  onPress?: (videoId: string) => void;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ImageStyle>;
}

const { Theme } = CurrentTheme;

/** A video's picture under a play sign, filling its parent. */
export function YouTubeThumbnailView({ videoId, type = 'high', onPress, containerStyle, style }: Props) {
  if (!videoId) return null;
  const service = buildSettings.YOUTUBE_THUMBNAIL_URL || 'https://img.youtube.com';
  const box = [styles.thumbnail, containerStyle];
  const content = (
    <>
      <Picture
        testID="youtubeThumbnail"
        source={`${service}/vi/${encodeURIComponent(videoId)}/${TYPES[type]}.jpg`}
        style={[StyleSheet.absoluteFill, style]}
      />
      <View style={styles.veil}>
        <Glyph name={AppImages.videoPlay} size={45} color={Theme.WHITE} />
      </View>
    </>
  );

  if (!onPress) return <View style={box}>{content}</View>;
  return (
    <AppTouchable noFeedback aria-label={texts().video.play} style={box} onPress={() => onPress(videoId)}>
      {content}
    </AppTouchable>
  );
}

const styles = AppStyleSheet.create({
  thumbnail: { width: '100%', height: '100%', backgroundColor: Theme.BACKGROUNDCOLOR },
  veil: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
    backgroundColor: addAlphaToColor(Theme.BLACK, 0.5),
  },
});
