/*
 * Pages through days, months or years and reports a tap on the unit that is being picked. Two
 * pieces of state steer it: `unit`, the size of the cells, and `shown`, a date on the current
 * page; the page itself is worked out from them on each render. A tap in the grid comes back
 * through `press`, which either calls `onPick` or goes one level down. The selection belongs to
 * the parent, so a pick is marked only once it returns as a prop.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { type DateValue, moment } from '@/core/base/dates';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';

import { CalendarGrid } from './CalendarGrid';
import {
  type CalendarPage,
  type CalendarUnit,
  type DateBounds,
  isAllowed,
  keepWithin,
  pageOf,
  type Selection,
} from './calendarRules';
import { PageButton } from './PageButton';

interface Props {
  /** What is picked. The larger units only lead there. */
  picks: 'day' | 'month';
  selection: Selection;
  bounds: DateBounds;
  onPick: (date: Date) => void;
}

/** The box keeps its height while the user goes through years and months. */
const GRID_HEIGHT = { day: 296, month: 224 };

/**
 * A page of years starts at a multiple of twelve: 2025 lies on "2016 – 2027".
 */
const titles: Record<CalendarUnit, (page: CalendarPage) => string> = {
  day: ({ first }) => first.format('MMMM YYYY'),
  month: ({ first }) => first.format('YYYY'),
  year: ({ first, last }) => `${first.format('YYYY')} – ${last.format('YYYY')}`,
};

/** Pages of days or months. Its title leads to the years, a year to its months. */
export function Calendar({ picks, selection, bounds, onPick }: Props) {
  const [unit, setUnit] = useState<CalendarUnit>(picks);
  // Read only on the first render, so a later pick doesn't turn the page. With nothing selected on
  // 15 June and a `minDate` of 20 August, it opens on August.
  const [shown, setShown] = useState(() => moment(keepWithin(selection.from ?? new Date(), bounds)));
  const page = pageOf(shown, unit);

  // On the way to a day, tapping 2012 shows the months of 2012, and tapping February there shows
  // its days.
  function press(date: DateValue) {
    if (unit === picks) return onPick(date.toDate());
    setShown(date);
    setUnit(unit === 'year' ? 'month' : 'day');
  }

  // Gets the cell just beyond the page's edge. If that one is out of bounds there is no handler,
  // and the button is disabled: with a `minDate` of 20 August, 31 July ends the way back. Callers
  // clone first, because `add` and `subtract` change the date that the grid also draws.
  const turnTo = (date: DateValue) => (isAllowed(date, unit, bounds) ? () => setShown(date) : undefined);

  return (
    <View>
      <View style={styles.header}>
        <AppTouchable
          aria-expanded={unit === 'year'}
          style={styles.title}
          onPress={() => setUnit(unit === 'year' ? picks : 'year')}
        >
          <AppText aria-live="polite" type={TextType.MBOLD} style={styles.titleText}>
            {titles[unit](page)}
          </AppText>
          <Glyph name={unit === 'year' ? AppImages.upArrowSVG : AppImages.downArrowSVG} size={18} />
        </AppTouchable>
        <PageButton
          glyph={AppImages.backiOSSVG}
          label={texts().common.previous}
          onPress={turnTo(page.first.clone().subtract(1, unit))}
        />
        <PageButton
          glyph={AppImages.rightArrowSVG}
          label={texts().common.next}
          onPress={turnTo(page.last.clone().add(1, unit))}
        />
      </View>
      <View style={{ minHeight: GRID_HEIGHT[picks] }}>
        <CalendarGrid page={page} unit={unit} selection={selection} bounds={bounds} onPress={press} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center' },
  title: {
    flexShrink: 1,
    minHeight: TOUCH_TARGET,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    marginEnd: 'auto',
    paddingHorizontal: 12,
    borderRadius: 4,
  },
  titleText: { flexShrink: 1 },
});
