import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

export interface DotColors {
  dotColor?: string;
  activeDotColor?: string;
}

interface Props extends DotColors {
  count: number;
  index: number;
  onPress: (index: number) => void;
}

const DOTS_HEIGHT = 30;
const DOT_SIZE = 7;

/** One dot for each page; for a mouse, a keyboard and a screen reader they are the way to it. */
export function PagerDots({
  count,
  index,
  onPress,
  dotColor = CurrentTheme.Theme.GREY,
  activeDotColor = CurrentTheme.Theme.INFO,
}: Props) {
  const nameOf = (page: number) =>
    stringTemplateParser(texts().common.pageOfTotal, { index: page + 1, total: count });

  return (
    <View role="tablist" style={styles.row}>
      {Array.from({ length: count }, (_, page) => (
        <AppTouchable
          key={page}
          touchableNeutral
          role="tab"
          aria-label={nameOf(page)}
          aria-selected={page === index}
          style={styles.place}
          onPress={() => onPress(page)}
        >
          <View style={[styles.dot, { backgroundColor: page === index ? activeDotColor : dotColor }]} />
        </AppTouchable>
      ))}
    </View>
  );
}

const styles = AppStyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', paddingHorizontal: 16 },
  place: { height: DOTS_HEIGHT, justifyContent: 'center', paddingHorizontal: 3 },
  dot: { width: DOT_SIZE, height: DOT_SIZE, borderRadius: DOT_SIZE / 2 },
});
