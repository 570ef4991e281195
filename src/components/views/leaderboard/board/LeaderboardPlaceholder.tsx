import { View } from 'react-native';

import { Bars, Round, usePageWidth } from '@/components/skeletons/shapes';
import { ShimmerView } from '@/components/skeletons/ShimmerView';
import { WaitingView } from '@/components/skeletons/WaitingView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ITEM_HEIGHT } from './LeaderboardUserRow';

const ROWS = 8;

/** The leaderboard in outline. Once there are filters, they stay above it. */
export function LeaderboardPlaceholder({ isBelowFilters }: { isBelowFilters: boolean }) {
  const page = usePageWidth();
  return (
    <WaitingView style={styles.page}>
      {!isBelowFilters && (
        <View style={styles.pills}>
          {[0, 1, 2].map((pill) => (
            <Round key={pill} width={page / 3.6} height={30} />
          ))}
        </View>
      )}
      <View style={styles.podium}>
        {[70, 90, 70].map((size, place) => (
          <View key={place} style={styles.place}>
            <Round width={size} />
            <ShimmerView width={80} />
          </View>
        ))}
      </View>
      {Array.from({ length: ROWS }, (_, row) => (
        <View key={row} style={[styles.row, CommonStyles.readingColumn]}>
          <Round width={25} />
          <Round width={40} />
          <Bars widths={[page / 2.5]} style={CommonStyles.flex} />
          <Round width={50} height={24} />
        </View>
      ))}
    </WaitingView>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: Theme.WHITE },
  pills: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: 10 },
  podium: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    paddingTop: 16,
    paddingBottom: 24,
    borderBottomWidth: 1,
    borderBottomColor: Theme.GREY5,
  },
  place: { flex: 1, alignItems: 'center', gap: 12 },
  row: {
    height: ITEM_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    borderBottomWidth: 1,
    borderBottomColor: Theme.GREY5,
  },
});
