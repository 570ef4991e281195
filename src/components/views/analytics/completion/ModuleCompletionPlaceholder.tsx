import { View } from 'react-native';

import { Bars, usePageWidth } from '@/components/skeletons/shapes';
import { ShimmerView } from '@/components/skeletons/ShimmerView';
import { WaitingView } from '@/components/skeletons/WaitingView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { reportStyles } from '@/components/views/analytics/reportStyles';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { cardShape } from './cardShape';

const CARDS = 4;

export function ModuleCompletionPlaceholder() {
  const room = usePageWidth() - 2 * 16 - cardShape.picture.width - 2 * 12;
  return (
    <WaitingView
      style={[CommonStyles.flex, CommonStyles.noOverflow, CommonStyles.readingColumn, reportStyles.list]}
    >
      {Array.from({ length: CARDS }, (_, card) => (
        <View key={card} style={[cardShape.card, styles.card]}>
          <ShimmerView width={cardShape.picture.width} style={styles.picture} />
          <Bars widths={[room, room / 2, room / 3, room / 1.5, room / 1.3]} style={styles.facts} />
        </View>
      ))}
    </WaitingView>
  );
}

const styles = AppStyleSheet.create({
  card: { marginBottom: reportStyles.gap.height, backgroundColor: CurrentTheme.Theme.WHITE },
  picture: { height: cardShape.card.minHeight, borderRadius: 0 },
  facts: { padding: 12, gap: 16 },
});
