import { View } from 'react-native';

import { outlines } from '@/components/skeletons/outlines';
import { Bars, usePageWidth } from '@/components/skeletons/shapes';
import { WaitingView } from '@/components/skeletons/WaitingView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';

const ROWS = 12;

export function CoachingHistoryPlaceholder() {
  const page = usePageWidth();
  return (
    <WaitingView style={[CommonStyles.readingColumn, styles.rows]}>
      {Array.from({ length: ROWS }, (_, row) => (
        <View key={row} style={[outlines.card, styles.row]}>
          <Bars widths={[(2 * page) / 3, page / 2]} />
        </View>
      ))}
    </WaitingView>
  );
}

const styles = AppStyleSheet.create({
  rows: { flex: 1, gap: 10, padding: 16, overflow: 'hidden' },
  row: { height: 80, justifyContent: 'center', padding: 16 },
});
