import { View } from 'react-native';

import { usePageWidth } from '@/components/skeletons/shapes';
import { ShimmerView } from '@/components/skeletons/ShimmerView';
import { WaitingView } from '@/components/skeletons/WaitingView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';

const ROWS = Array.from({ length: 12 }, (_, row) => row);

export function CoachingSkillListPlaceholder() {
  const width = usePageWidth() / 1.7;
  return (
    <WaitingView style={styles.list}>
      {ROWS.map((row) => (
        <View key={row} style={styles.row}>
          <ShimmerView width={31} style={styles.box} />
          <ShimmerView width={width} style={styles.name} />
        </View>
      ))}
    </WaitingView>
  );
}

const styles = AppStyleSheet.create({
  // It may be higher than the tab, and doesn't scroll.
  list: { flex: 1, overflow: 'hidden', padding: 16, gap: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  box: { height: 31, borderRadius: 4 },
  name: { height: 25 },
});
