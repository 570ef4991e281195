import { View } from 'react-native';

import { Bars, usePageWidth } from '@/components/skeletons/shapes';
import { ShimmerView } from '@/components/skeletons/ShimmerView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';

const ROWS = Array.from({ length: 7 }, (_, row) => row);

/** The shape of both reports: a bar at the top, and a table. */
export function KpiTablePlaceholder() {
  const page = usePageWidth();
  return (
    <View style={styles.page}>
      <ShimmerView width="100%" style={styles.summary} />
      {ROWS.map((row) => (
        <View key={row} style={styles.row}>
          <Bars widths={[page / 2.5]} />
          <Bars widths={[page / 8]} />
          <Bars widths={[page / 8]} />
        </View>
      ))}
    </View>
  );
}

const styles = AppStyleSheet.create({
  page: { ...CommonStyles.readingColumn, flex: 1, overflow: 'hidden', padding: 16, gap: 24 },
  summary: { height: 48, borderRadius: 8 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
});
