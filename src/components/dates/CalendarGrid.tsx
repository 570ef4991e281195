/*
 * Draws the rows of a calendar page as they are given, and keeps no state of its own. A date
 * becomes a `Cell`; a gap becomes an empty view of the same width, so that the columns stay in
 * line. All settings but the page go on to each cell, which works out its own marks by comparing
 * its date with the selection, the bounds and today. The page may have any number of rows, so a
 * single week works as well as a month.
 */
import { StyleSheet, View } from 'react-native';

import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { DateValue } from '@/core/base/dates';
import { addAlphaToColor, brandOn, readableOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import {
  type CalendarPage,
  type CalendarUnit,
  type DateBounds,
  isAllowed,
  type Selection,
} from './calendarRules';

interface CellSettings {
  unit: CalendarUnit;
  selection: Selection;
  bounds: DateBounds;
  /** Puts a dot under a day. */
  hasDot?: (date: DateValue) => boolean;
  /**
   * Gets the page's own date object. On a page from `pageOf` it is the start of the unit, while
   * `weekOf` keeps the time of day it was given.
   */
  onPress: (date: DateValue) => void;
}

/**
 * A bare "9" says little to someone who can't see the page, so a day is read out as "Monday, 9
 * June 2025".
 */
const patterns: Record<CalendarUnit, { shown: string; spoken: string }> = {
  day: { shown: 'D', spoken: 'dddd, D MMMM YYYY' },
  month: { shown: 'MMM', spoken: 'MMMM YYYY' },
  year: { shown: 'YYYY', spoken: 'YYYY' },
};

export function CalendarGrid({ page, ...settings }: CellSettings & { page: CalendarPage }) {
  // `weekday` counts from the locale's first day of the week, as the gaps in `pageOf` do, so names
  // and columns agree. The names are hidden from screen readers because each day's label already
  // says its weekday.
  return (
    <>
      {settings.unit === 'day' && (
        <View aria-hidden style={styles.weekdays}>
          {[0, 1, 2, 3, 4, 5, 6].map((weekday) => (
            <AppText
              key={weekday}
              type={TextType.SSEMIBOLD}
              numberOfLines={1}
              maxFontSizeMultiplier={1.5}
              style={styles.weekday}
            >
              {page.first.clone().weekday(weekday).format('dd')}
            </AppText>
          ))}
        </View>
      )}
      {page.rows.map((dates, row) => (
        <View key={row} style={styles.row}>
          {dates.map((date, column) =>
            date ? (
              <Cell key={column} date={date} {...settings} />
            ) : (
              <View key={column} style={styles.cell} />
            ),
          )}
        </View>
      ))}
    </>
  );
}

function Cell({ date, unit, selection, bounds, hasDot, onPress }: CellSettings & { date: DateValue }) {
  const { from, to } = selection;
  // Compares at the size of the cell: 31 January 2025 also marks "Jan" among the months and "2025"
  // among the years. A missing end matches nothing.
  const is = (other?: Date) => other !== undefined && date.isSame(other, unit);
  const isChosen = is(from) || is(to);
  // `[]` counts both ends, so 5 to 9 bands five days. Pages of months and years mark only the two
  // ends.
  const isInRange = unit === 'day' && from && to ? date.isBetween(from, to, unit, '[]') : false;
  const isDisabled = !isAllowed(date, unit, bounds);

  // A full range checks several cells at once, which radio buttons can't express, hence the
  // checkboxes. The band is drawn before the mark, to lie beneath it. At either end it covers half
  // a cell, and for a range of one day the halves cut each other down to nothing, leaving just the
  // mark.
  return (
    <AppTouchable
      touchableNeutral
      role={to ? 'checkbox' : 'radio'}
      aria-label={date.format(patterns[unit].spoken)}
      aria-checked={isChosen || isInRange}
      disabled={isDisabled}
      style={styles.cell}
      onPress={() => onPress(date)}
    >
      {isInRange && <View style={[styles.band, is(from) && styles.bandStart, is(to) && styles.bandEnd]} />}
      <View
        style={[
          styles.mark,
          unit !== 'day' && styles.wideMark,
          is(new Date()) && styles.now,
          isChosen && styles.chosen,
        ]}
      >
        <AppText
          type={isChosen ? TextType.BOLD : TextType.NORMAL}
          numberOfLines={1}
          maxFontSizeMultiplier={1.5}
          style={[isDisabled && styles.disabledText, isChosen && styles.chosenText]}
        >
          {date.format(patterns[unit].shown)}
        </AppText>
        {hasDot?.(date) && <View style={[styles.dot, isChosen && styles.chosenDot]} />}
      </View>
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;
/**
 * The band and the mark share this height, and half of it as the radius makes a day's mark round.
 */
const MARK = 38;

const styles = StyleSheet.create({
  weekdays: { minHeight: 32, flexDirection: 'row', alignItems: 'center' },
  weekday: { flex: 1, textAlign: 'center', color: Theme.NEUTRALCOLOR },
  row: { flexGrow: 1, minHeight: TOUCH_TARGET, flexDirection: 'row' },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  mark: {
    minWidth: MARK,
    height: MARK,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: MARK / 2,
  },
  wideMark: { minWidth: '80%' },
  now: { borderWidth: 1, borderColor: brandOn(Theme.WHITE) },
  chosen: { backgroundColor: Theme.PRIMARYCOLOR },
  chosenText: { color: readableOn(Theme.PRIMARYCOLOR) },
  dot: {
    position: 'absolute',
    bottom: 4,
    width: 4,
    height: 4,
    borderRadius: 2,
    backgroundColor: brandOn(Theme.WHITE),
  },
  chosenDot: { backgroundColor: readableOn(Theme.PRIMARYCOLOR) },
  disabledText: { color: Theme.GREY12 },
  band: {
    position: 'absolute',
    start: 0,
    end: 0,
    height: MARK,
    backgroundColor: addAlphaToColor(Theme.PRIMARYCOLOR, 0.12),
  },
  bandStart: { start: '50%' },
  bandEnd: { end: '50%' },
});
