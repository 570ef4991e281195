/*
 * Shows how many filter options are in force: a bordered number when there are some, otherwise the
 * plain glyph.
 */
import { StyleSheet, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppText, TextType } from '@/components/text/AppText';
import { AppImages } from '@/theme/AppImages';

/**
 * Shared by the glyph and the box. For the box it is only a minimum, so a count such as 128 can
 * widen it.
 */
const SIZE = 18;

/** The filter glyph, or in its place the number of options in force. */
export function FilterMark({ count, color }: { count: number; color: string }) {
  if (count <= 0) return <Glyph name={AppImages.filterBox} size={SIZE} color={color} />;
  return (
    <View style={[styles.box, { borderColor: color }]}>
      <AppText type={TextType.XSNORMAL} maxFontSizeMultiplier={1.4} style={{ color }}>
        {count}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    minWidth: SIZE,
    minHeight: SIZE,
    paddingHorizontal: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 2,
  },
});
