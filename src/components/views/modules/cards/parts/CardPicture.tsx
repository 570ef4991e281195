import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';

import { Picture } from '@/components/images/Picture';
import { useLoadFailure } from '@/components/images/useLoadFailure';
import type { CardPictureSource } from '@/components/views/modules/cards/cardPicture';
import { useOfflinePicture } from '@/components/views/modules/cards/useOfflinePicture';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** The box takes its size from `style` and its neighbours, never from the picture: nothing moves when that comes. */
export function CardPicture({ style, ...picture }: CardPictureSource & { style: StyleProp<ImageStyle> }) {
  const { address, poster } = useOfflinePicture(picture);
  const own = useLoadFailure(address);
  const standIn = useLoadFailure(poster);
  const [source, { isMissing, onError }] = own.isMissing ? [poster, standIn] : [address, own];
  return (
    <Picture
      source={isMissing ? AppImages.placeholderImage : { uri: source }}
      style={[styles.ground, style]}
      onError={onError}
    />
  );
}

const styles = StyleSheet.create({ ground: { backgroundColor: CurrentTheme.Theme.LIGHTGREY } });
