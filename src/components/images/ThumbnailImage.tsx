import { type ImageResizeMode, type ImageStyle, type StyleProp, View, type ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { brandGlow } from './brandGlow';
import { addressOf, Picture, type PictureSource } from './Picture';
import { useLoadFailure } from './useLoadFailure';

interface ThumbnailImageProps {
  source: PictureSource | undefined;
  /** Shown whole until the picture has come; it stays when the picture is missing or fails. */
  thumbnail?: PictureSource;
  resizeMode?: ImageResizeMode;
  /** Of the picture: give it its size here. */
  style?: StyleProp<ImageStyle>;
  /** A style with the corners of both the picture and its container. */
  borderRadius?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  backgroundColor?: string;
  shadow?: boolean;
  accessibilityLabel?: string;
  testID?: string;
}

/** The picture of a card or a banner: it fades in over its thumbnail, in a box that keeps its size. */
export function ThumbnailImage({
  source,
  thumbnail,
  resizeMode,
  style,
  borderRadius,
  containerStyle,
  backgroundColor,
  shadow,
  accessibilityLabel,
  testID,
}: ThumbnailImageProps) {
  const { isMissing, onError } = useLoadFailure(addressOf(source));
  const ground = backgroundColor ? { backgroundColor } : styles.ground;
  // In a long list every view counts: the container is there only when it has something to do.
  const hasContainer = shadow || containerStyle;

  const picture = (
    <Picture
      source={isMissing ? thumbnail : source}
      resizeMode={isMissing ? 'contain' : resizeMode}
      placeholder={isMissing ? undefined : thumbnail}
      placeholderResizeMode="contain"
      style={[!hasContainer && ground, style, borderRadius]}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      onError={onError}
    />
  );
  if (!hasContainer) return picture;
  return (
    <View style={[ground, shadow ? brandGlow() : CommonStyles.noOverflow, borderRadius, containerStyle]}>
      {picture}
    </View>
  );
}

const styles = AppStyleSheet.create({ ground: { backgroundColor: CurrentTheme.Theme.BACKGROUNDCOLOR } });
