import { View } from 'react-native';

import { Bars, Round } from '@/components/skeletons/shapes';
import { ShimmerView } from '@/components/skeletons/ShimmerView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';

import { JourneyLayoutConstants as Layout } from './JourneyLayoutConstants';

/** The outline of a journey while it loads: how far the learner is, then the first steps of the path. */
export function JourneyPlaceholder() {
  return (
    <View style={[CommonStyles.readingColumn, CommonStyles.noOverflow, styles.page]}>
      <ShimmerView width={150} style={styles.tag} />
      <View style={styles.progress}>
        <Round width={35} />
        <Bars widths={[140]} />
      </View>
      {[0, 1, 2, 3].map((row) => (
        <View key={row} style={styles.row}>
          <Round width={8} />
          <ShimmerView style={styles.card} />
        </View>
      ))}
    </View>
  );
}

const styles = AppStyleSheet.create({
  page: { flex: 1, gap: 16, padding: 16 },
  tag: { height: 30, borderRadius: 6 },
  progress: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: Layout.LEFT_LINE_MARGIN_END - 8 },
  card: { flex: 1, height: 155, borderRadius: 3 },
});
