import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Picture } from '@/components/images/Picture';
import { useLoadFailure } from '@/components/images/useLoadFailure';
import type { CardPictureSource } from '@/components/views/modules/cards/cardPicture';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** The box takes its size from `style` and its neighbours, never from the picture: nothing moves when that comes. */
export function CardPicture({ address, poster, style }: CardPictureSource & { style: StyleProp<ViewStyle> }) {
  const own = useLoadFailure(address);
  const standIn = useLoadFailure(poster);
  const [source, { isMissing, onError }] = own.isMissing ? [poster, standIn] : [address, own];
  return (
    <View style={[styles.ground, style]}>
      <Picture
        source={isMissing ? AppImages.placeholderImage : { uri: source }}
        style={StyleSheet.absoluteFill}
        onError={onError}
      />
    </View>
  );
}

const styles = StyleSheet.create({ ground: { backgroundColor: CurrentTheme.Theme.LIGHTGREY } });
