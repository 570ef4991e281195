import {
  type FilterOption,
  leaderboardFilterValues,
  type MonthRange,
} from '@/components/filters/FilterCategory';
import { DateUtils } from '@/core/base/DateUtils';
import { texts } from '@/language/texts';

export interface TimePeriodOption extends FilterOption {
  id: number;
  label: string;
  /** Missing while a custom range isn't chosen. */
  value?: MonthRange;
}

const THIS_QUARTER = 2;
export const CUSTOM_RANGE = 9;

/**
 * The periods of the leaderboard as they are today, "This quarter" chosen. In the filter sheet the dates stand on a
 * line of their own.
 */
export function buildTimePeriodOptions(multiline: boolean): TimePeriodOption[] {
  const { filter, common } = texts();
  const now = new Date();
  const [year, month] = [now.getFullYear(), now.getMonth()];
  const quarter = month - (month % 3);
  const halfYear = month - (month % 6);
  const separator = multiline ? '\n' : ' ';

  /** From one month to another, both counted from this January. */
  const months = (from: number, to: number) => [new Date(year, from), new Date(year, to)] as const;
  const running = (name: string, from: number, to: number) => {
    const [first, last] = months(from, to);
    return period(name, first, last, `${DateUtils.formatDate(first, 'DD MMM')} - ${common.todayText}`);
  };
  const over = (name: string, from: number, to = from) => {
    const [first, last] = months(from, to);
    const ends = from === to ? [first] : [first, last];
    return period(name, first, last, ends.map((end) => DateUtils.formatDate(end, 'MMM YY')).join(' - '));
  };
  const period = (name: string, first: Date, last: Date, dates: string) => ({
    label: `${name}${separator}(${dates})`,
    value: {
      fromYear: first.getFullYear(),
      fromMonth: first.getMonth() + 1,
      toYear: last.getFullYear(),
      toMonth: last.getMonth() + 1,
    },
  });

  const options: Pick<TimePeriodOption, 'label' | 'value' | 'type'>[] = [
    { label: filter.lifetime, value: { fromYear: 0, fromMonth: 0, toYear: 0, toMonth: 0 } },
    running(filter.thisMonthFilter, month, month),
    running(filter.thisQuarter, quarter, quarter + 2),
    running(filter.thisHalfYear, halfYear, halfYear + 5),
    running(filter.thisYear, 0, 11),
    over(filter.previousMonth, month - 1),
    over(filter.previousQuarter, quarter - 3, quarter - 1),
    over(filter.previousHalfYear, halfYear - 6, halfYear - 1),
    over(filter.previousYear, -12, -1),
    { label: filter.customRange, type: leaderboardFilterValues.LEADERBOARD_CUSTOM_RANGE },
  ];
  return options.map((option, id) => ({ ...option, id, isSelected: id === THIS_QUARTER }));
}

/** On one line; a custom range says which months it spans. */
export function periodLabel({ id, label, value }: TimePeriodOption) {
  const name = label.replace('\n', ' ');
  if (id !== CUSTOM_RANGE || !value?.fromYear || !value.toYear) return name;
  const ends = [
    new Date(value.fromYear, (value.fromMonth ?? 1) - 1),
    new Date(value.toYear, (value.toMonth ?? 1) - 1),
  ];
  return `${name} (${ends.map((end) => DateUtils.formatDate(end, 'MMM YYYY')).join(' - ')})`;
}
