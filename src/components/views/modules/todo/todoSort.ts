import type { SortOption } from '@/components/filters/SortOption';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { texts } from '@/language/texts';
import { MODULE_SORT_OPTION_KEYS, SORT_ORDER_TYPES } from '@/models/codes/sortKeys';

const { IMPORTANCE, DUE_DATE, ENROLLMENT_DATE, RECENTLY_ACCESSED } = MODULE_SORT_OPTION_KEYS;
const { ASCENDING } = SORT_ORDER_TYPES;

export const defaultSort = () => ({
  sortBy: ApplicationConfiguration.getDefaultMyTodoSortBy,
  orderBy: ApplicationConfiguration.getDefaultMyTodoSortOrder,
});

/** Importance can be an organisation's default, but the learner can't choose it. */
export const getSortOptions = (): SortOption<string>[] => [
  { key: DUE_DATE, display: texts().filter.dueDate, order: ASCENDING },
  { key: ENROLLMENT_DATE, display: texts().filter.enrollmentDate, order: ASCENDING },
  { key: RECENTLY_ACCESSED, display: texts().filter.recentlyAccessed },
];

export const sortLabelOf = (sortBy: string) =>
  getSortOptions().find(({ key }) => key === sortBy)?.display ?? sortBy;

/** Null for importance: the server sorts so when it is sent the text "null". */
export function getSortByValueForApi(sortBy: string, order?: string) {
  if (sortBy === IMPORTANCE) return null;
  if (!sortBy || sortBy === RECENTLY_ACCESSED || order === ASCENDING) return sortBy;
  return `${sortBy}Desc`;
}
