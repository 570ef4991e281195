import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { CalendarGrid } from '@/components/dates/CalendarGrid';
import { pageOf, weekOf } from '@/components/dates/calendarRules';
import { PageButton } from '@/components/dates/PageButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { type DateValue, moment } from '@/core/base/dates';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { useSwipes } from './useSwipes';

interface Props {
  /** It turns to this day whenever it changes. */
  day: string;
  hasModules: (date: DateValue) => boolean;
  /** Turning a page chooses a day there, so that the list below is always of the month above it. */
  onChoose: (date: DateValue) => void;
}

/** Below this height of the window a month would leave no room for the days. */
const LOWEST_FOR_MONTH = 520;

/** A month that folds up to one week. */
export function FoldingCalendar({ day, hasModules, onChoose }: Props) {
  const hasRoom = useWindowDimensions().height >= LOWEST_FOR_MONTH;
  const [isUnfolded, setIsUnfolded] = useState(true);
  const shown = moment(day);
  const isOpen = isUnfolded && hasRoom;
  const pageWith = (date: DateValue) => (isOpen ? pageOf(date, 'day') : weekOf(date));
  const page = pageWith(shown);

  function turn(pages: number) {
    const next = pageWith(shown.clone().add(pages, isOpen ? 'months' : 'weeks'));
    const dates = next.rows.flat().filter((date) => date !== undefined);
    const today = dates.find((date) => date.isSame(moment(), 'day'));
    onChoose(today ?? dates.find(hasModules) ?? next.first);
  }
  const swipes = useSwipes({
    onForward: () => turn(1),
    onBack: () => turn(-1),
    onUp: () => setIsUnfolded(false),
    onDown: () => setIsUnfolded(true),
  });
  const { common, header } = texts();

  return (
    <View style={[CommonStyles.shadowView, styles.panel]} {...swipes}>
      <View style={styles.calendar}>
        <View style={styles.title}>
          <PageButton glyph={AppImages.backiOSSVG} label={common.previous} onPress={() => turn(-1)} />
          <AppText aria-live="polite" type={TextType.MBOLD} numberOfLines={1} style={styles.month}>
            {shown.format('MMMM YYYY')}
          </AppText>
          <PageButton glyph={AppImages.rightArrowSVG} label={common.next} onPress={() => turn(1)} />
        </View>
        <CalendarGrid
          page={{ ...page, rows: page.rows.filter((dates) => dates.some(Boolean)) }}
          unit="day"
          selection={{ from: shown.toDate() }}
          bounds={{}}
          hasDot={hasModules}
          onPress={onChoose}
        />
      </View>
      {hasRoom && (
        <AppTouchable
          touchableNeutral
          aria-label={header.showAsCalendar}
          aria-expanded={isOpen}
          hitSlop={{ bottom: 12 }}
          style={styles.strip}
          onPress={() => setIsUnfolded(!isUnfolded)}
        >
          <View style={styles.knob} />
        </AppTouchable>
      )}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  panel: { zIndex: 1, backgroundColor: Theme.WHITE },
  calendar: { ...CommonStyles.readingColumn, paddingHorizontal: 8 },
  title: { flexDirection: 'row', alignItems: 'center' },
  month: { flex: 1, textAlign: 'center', color: brandOn(Theme.WHITE) },
  strip: { height: 32, alignItems: 'center', justifyContent: 'center' },
  knob: { width: 64, height: 5, borderRadius: 3, backgroundColor: Theme.KNOB_COLOR },
});
