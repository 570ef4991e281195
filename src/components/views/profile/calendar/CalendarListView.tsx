import { useCallback, useMemo } from 'react';
import { View } from 'react-native';

import { EmptyView } from '@/components/lists/EmptyView';
import { PagedList } from '@/components/lists/PagedList';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { moment } from '@/core/base/dates';
import { DateUtils } from '@/core/base/DateUtils';
import type { Navigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import { quietOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { type DayEntry, dayKey, type DayMap, daysFrom } from './calendarDays';
import { CalendarModuleItem } from './CalendarModuleItem';

interface Props {
  modules: DayMap;
  navigation: Navigator;
}

type Row = { day: string } | { heading: string } | { entry: DayEntry };

/** The days from today on, each with the learner's own modules first. */
export function CalendarListView({ modules, navigation }: Props) {
  const rows = useMemo(() => getListViewModules(modules), [modules]);
  const renderRow = useCallback(
    (row: Row) => {
      if ('entry' in row)
        return (
          <View style={styles.module}>
            <CalendarModuleItem entry={row.entry} navigation={navigation} />
          </View>
        );
      if ('heading' in row)
        return (
          <AppText role="heading" type={TextType.SBOLD} style={styles.heading}>
            {row.heading}
          </AppText>
        );
      return (
        <AppText role="heading" type={TextType.BOLD} style={styles.day}>
          {DateUtils.formatDate(row.day, 'Do MMMM YYYY')}
        </AppText>
      );
    },
    [navigation],
  );

  if (!rows.length)
    return (
      <EmptyView isSVG icon={IllustrationNames.moduleEmptyVIEW} text={texts().calendar.emptyView.emptyText} />
    );
  return (
    <PagedList
      data={rows}
      renderItem={renderRow}
      getItemType={(row) => Object.keys(row)[0]}
      contentContainerStyle={styles.list}
    />
  );
}

function getListViewModules(modules: DayMap): Row[] {
  const { myEnrolledModules, otherUpcomingModules } = texts().calendar;
  const group = (title: string, entries: DayEntry[]): Row[] =>
    entries.length ? [{ heading: title }, ...entries.map((entry) => ({ entry }))] : [];

  return daysFrom(modules, dayKey(moment())).flatMap((day) => {
    const entries = modules[day] ?? [];
    return [
      { day },
      ...group(
        myEnrolledModules,
        entries.filter((entry) => !entry.isUpcomingModule),
      ),
      ...group(
        otherUpcomingModules,
        entries.filter((entry) => entry.isUpcomingModule),
      ),
    ];
  });
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  list: { paddingBottom: 24 },
  day: { paddingHorizontal: 16, paddingVertical: 8, backgroundColor: Theme.BORDER2 },
  heading: { paddingHorizontal: 16, paddingTop: 12, color: quietOn(Theme.BACKGROUNDCOLOR) },
  module: { paddingHorizontal: 16, paddingVertical: 8 },
});
