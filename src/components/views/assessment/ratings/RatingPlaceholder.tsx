import { View } from 'react-native';

import { outlines } from '@/components/skeletons/outlines';
import { Bars } from '@/components/skeletons/shapes';
import { ShimmerView } from '@/components/skeletons/ShimmerView';
import { WaitingView } from '@/components/skeletons/WaitingView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';

/** The skills to rate, while they are on their way. */
export const RatingPlaceholder = () => (
  <WaitingView style={[CommonStyles.readingColumn, styles.page]}>
    {Array.from({ length: 6 }, (_, index) => (
      <View key={index} style={[outlines.card, styles.card]}>
        <Bars widths={['60%']} />
        <ShimmerView width="100%" style={styles.bar} />
        <Bars widths={['90%']} />
      </View>
    ))}
  </WaitingView>
);

const styles = AppStyleSheet.create({
  page: { flex: 1, gap: 16, padding: 16, overflow: 'hidden' },
  card: { height: 130, flexShrink: 0, justifyContent: 'space-between', padding: 20 },
  bar: { height: 15 },
});
