import type { FilterCategory } from '@/components/filters/FilterCategory';
import { selectedOptions } from '@/components/filters/filterSelection';
import { holdsText } from '@/core/base/holdsText';
import { texts } from '@/language/texts';
import { JourneyFilterOptions, JourneyFilterValues } from '@/models/codes/journeyCodes';
import { JourneyCompletionStatus } from '@/models/codes/journeyStatus';
import { SORT_ORDER_TYPES } from '@/models/codes/sortKeys';
import { Journey } from '@/models/journey/Journey';
import type { JourneySortOption } from '@/models/journey/journeyLists';

type JourneyCategory = FilterCategory & { key: 'journeyStatus' | 'duration' };

const { IN_PROGRESS, NOT_STARTED, COMPLETED } = JourneyCompletionStatus;
const STATUS_ORDER: number[] = [IN_PROGRESS, NOT_STARTED, COMPLETED];
/** The days from which to which, or from which on. */
const [SHORT, MEDIUM, LONG] = [[1, 2], [3, 7], [8]];

export const searchJourneys = (journeys: Journey[], searchText: string) =>
  journeys.filter(({ name }) => holdsText(name, searchText));

/** What these journeys can be filtered by. One status alone is no choice. */
export function journeyFilterOptions(journeys: Journey[]): JourneyCategory[] {
  const { filter } = texts();
  const statuses = [...new Set(journeys.map(({ journeyStatus }) => journeyStatus))].sort(
    (a, b) => STATUS_ORDER.indexOf(a) - STATUS_ORDER.indexOf(b),
  );
  const category = (
    key: JourneyCategory['key'],
    value: number,
    title: string,
    options: [label: string, value: unknown][],
  ): JourneyCategory => ({
    key,
    value,
    fieldName: title,
    filterGroupTitle: title,
    canSkipSort: true,
    options: options.map(([label, option]) => ({ label, value: option, isSelected: false })),
  });
  return [
    category(
      JourneyFilterOptions.JOURNEY_STATUS,
      JourneyFilterValues.JOURNEY_STATUS,
      filter.status,
      statuses.map((status) => [Journey.getMobileJourneyStatusText(status), status]),
    ),
    category(JourneyFilterOptions.DURATION, JourneyFilterValues.DURATION, filter.duration, [
      [filter.Short0To2DaysText, SHORT],
      [filter.Medium3To7DaysText, MEDIUM],
      [filter.LongMoreThan7DaysText, LONG],
    ]),
  ].filter(({ options }) => options.length > 1);
}

const fits = (own: number, wanted: unknown) => {
  if (!Array.isArray(wanted)) return own === wanted;
  const [from, to = Infinity] = wanted as number[];
  return own >= from! && own <= to;
};

export function shownJourneys(journeys: Journey[], categories: JourneyCategory[], sort: JourneySortOption) {
  const chosen = categories
    .map((category) => ({ key: category.key, values: selectedOptions(category).map(({ value }) => value) }))
    .filter(({ values }) => values.length > 0);
  const direction = sort.order === SORT_ORDER_TYPES.ASCENDING ? 1 : -1;
  return journeys
    .filter((journey) => chosen.every(({ key, values }) => values.some((value) => fits(journey[key], value))))
    .sort((a, b) => direction * inOrder(a[sort.sortBy], b[sort.sortBy]));
}

/** By character code, as the server sorts. What is missing comes last. */
function inOrder(one: string | number | null, other: string | number | null) {
  if (one === other) return 0;
  if (one === null || other === null) return one === null ? 1 : -1;
  return one < other ? -1 : 1;
}
