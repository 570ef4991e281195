import { View } from 'react-native';

import { Bars, usePageWidth } from '@/components/skeletons/shapes';
import { ShimmerView } from '@/components/skeletons/ShimmerView';
import { WaitingView } from '@/components/skeletons/WaitingView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';

const ROWS = 12;

export function TransactionsPlaceholder() {
  const page = usePageWidth();
  return (
    <WaitingView>
      {Array.from({ length: ROWS }, (_, row) => (
        <View key={row} style={styles.row}>
          <ShimmerView width={44} style={styles.symbol} />
          <Bars widths={[page / 1.7, page / 2]} />
        </View>
      ))}
    </WaitingView>
  );
}

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 12 },
  symbol: { height: 44, borderRadius: 8 },
});
