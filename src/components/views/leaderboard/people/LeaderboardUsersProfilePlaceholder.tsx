import { View } from 'react-native';

import { Bars, Round } from '@/components/skeletons/shapes';
import { ShimmerView } from '@/components/skeletons/ShimmerView';
import { WaitingView } from '@/components/skeletons/WaitingView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { CurrentTheme } from '@/theme/CurrentTheme';

const ROWS = 8;

export const LeaderboardUsersProfilePlaceholder = () => (
  <WaitingView style={styles.page}>
    <View style={[styles.person, CommonStyles.readingColumn]}>
      <Round width={80} />
      <ShimmerView width={160} />
    </View>
    {Array.from({ length: ROWS }, (_, row) => (
      <View key={row} style={[styles.field, CommonStyles.readingColumn]}>
        <Bars widths={[100, 150]} />
      </View>
    ))}
  </WaitingView>
);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Theme.WHITE },
  person: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16, paddingVertical: 24 },
  field: { padding: 16, paddingVertical: 12, borderTopWidth: 1, borderTopColor: Theme.GREY5 },
});
