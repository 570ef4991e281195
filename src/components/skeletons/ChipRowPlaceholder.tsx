import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';

import { outlines } from './outlines';
import { Round } from './shapes';

/** Keeps the room of a line of chips above a widget's cards. */
export function ChipRowPlaceholder() {
  return (
    <View style={[outlines.chipLine, styles.row]}>
      <Round width={130} height={outlines.chip.height} />
      <Round width={100} height={outlines.chip.height} />
    </View>
  );
}

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
});
