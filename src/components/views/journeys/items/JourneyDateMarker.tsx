import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { JourneyLayoutConstants as Layout } from '@/components/views/journeys/path/JourneyLayoutConstants';
import { PathArrow } from '@/components/views/journeys/path/PathArrow';
import type { DateValue } from '@/core/base/dates';
import { whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

/** The day on which a step opens: its month and its number. */
export function JourneyDateMarker({ date }: { date: DateValue }) {
  return (
    <View accessible aria-label={date.format('D MMMM')} style={styles.marker}>
      <PathArrow color={Theme.JOURNEY_DATE} />
      <View style={styles.bubble}>
        <AppText uppercase type={TextType.SBOLD} numberOfLines={1} style={[styles.part, styles.month]}>
          {date.format('MMM')}
        </AppText>
        <AppText type={TextType.SBOLD} numberOfLines={1} style={[styles.part, styles.day]}>
          {date.format('DD')}
        </AppText>
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  marker: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', marginStart: -8 },
  bubble: {
    ...CommonStyles.shadowView,
    flexDirection: 'row',
    alignItems: 'stretch',
    minHeight: Layout.DATE_ITEM_HEIGHT,
    borderRadius: 12,
    backgroundColor: Theme.WHITE,
  },
  part: { minWidth: 45, paddingHorizontal: 8, paddingVertical: 7, textAlign: 'center' },
  month: {
    borderTopStartRadius: 12,
    borderBottomStartRadius: 12,
    overflow: 'hidden',
    backgroundColor: Theme.JOURNEY_DATE,
    color: whiteIfVisibleOn(Theme.JOURNEY_DATE),
  },
  day: { color: Theme.BLACK },
});
