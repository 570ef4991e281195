import { View } from 'react-native';

import { outlines } from '@/components/skeletons/outlines';
import { Round } from '@/components/skeletons/shapes';
import { ShimmerView } from '@/components/skeletons/ShimmerView';
import { WaitingView } from '@/components/skeletons/WaitingView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';

/** The composer in outline: who writes, for whom, and the text. */
export const ComposerPlaceholder = () => (
  <WaitingView style={[styles.page, CommonStyles.readingColumn]}>
    <View style={[outlines.card, styles.card]}>
      <View style={styles.author}>
        <Round width={50} />
        <ShimmerView width={120} />
      </View>
      <ShimmerView style={styles.audience} />
      <ShimmerView width={220} />
    </View>
  </WaitingView>
);

const styles = AppStyleSheet.create({
  page: { flex: 1, padding: 16 },
  card: { flexGrow: 1, gap: 16, padding: 16 },
  author: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  audience: { height: 44, marginTop: 20 },
});
