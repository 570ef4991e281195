import type { ComponentProps, ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { mirrored } from '@/components/images/mirrored';
import { Picture } from '@/components/images/Picture';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { READING_WIDTH } from '@/components/styles/CommonStyles';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  picture: ComponentProps<typeof Picture>['source'];
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A card above the skills with white words on a dark picture, as high as they need. */
export function PictureTile({ picture, style, children }: Props) {
  return (
    <View style={[styles.place, style]}>
      <View style={styles.tile}>
        <Picture source={picture} style={[StyleSheet.absoluteFill, mirrored(true)]} />
        {children}
      </View>
    </View>
  );
}

const styles = AppStyleSheet.create({
  // In a wide window it begins where the cards below it do.
  place: { width: '100%', maxWidth: READING_WIDTH, paddingHorizontal: 16, paddingVertical: 6 },
  tile: { borderRadius: 5, overflow: 'hidden', backgroundColor: CurrentTheme.Theme.MYSKILLMETRICTITLE },
});
