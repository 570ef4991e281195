import { View } from 'react-native';

import { Bars, Round } from '@/components/skeletons/shapes';
import { WaitingView } from '@/components/skeletons/WaitingView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { CurrentTheme } from '@/theme/CurrentTheme';

const ROWS = 8;

/** The shape of a team's card and its members. */
export const TeamViewPlaceholder = () => (
  <WaitingView
    style={[CommonStyles.flex, CommonStyles.readingColumn, CommonStyles.noOverflow]}
    testID="team-skeleton-clipped"
  >
    <View style={styles.card}>
      <Round width={70} />
      <Bars widths={[180, 140]} />
    </View>
    {Array.from({ length: ROWS }, (_, row) => (
      <View key={row} style={styles.row}>
        <Round width={50} />
        <Bars widths={['66%', '55%']} style={CommonStyles.flex} />
      </View>
    ))}
  </WaitingView>
);

const styles = AppStyleSheet.create({
  card: {
    ...CommonStyles.shadowView,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    margin: 16,
    padding: 16,
    paddingBottom: 60,
    borderRadius: 5,
    backgroundColor: CurrentTheme.Theme.WHITE,
  },
  row: { minHeight: 70, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16 },
});
