import type { FilterCategory, FilterOption } from '@/components/filters/FilterCategory';
import type { SortOption } from '@/components/filters/SortOption';
import { DateFilterOptions } from '@/components/views/modules/todo/DateFilterOptions';
import { texts } from '@/language/texts';
import type { BuzzFilterValues } from '@/models/buzz/buzzFeed';
import { RelevanceFilters, ShareTypes } from '@/models/codes/buzzCodes';
import { BUZZ_SORT_OPTION_KEYS, SORT_ORDER_TYPES, type SortOrder } from '@/models/codes/sortKeys';

export interface BuzzFilterCategory extends FilterCategory<FilterOption<number>> {
  value: number;
  /** What its options stand for, where they are skills or teams. */
  shareType?: number;
}

export const BuzzFilterValue = { SKILLS: 0, TEAMS: 1, POSTED_ON: 2, RELEVANCE: 3 } as const;

const { STATUS, RECENTLY_UPDATED, RECENTLY_POSTED, MOST_VIEWED, MOST_COMMENTED } = BUZZ_SORT_OPTION_KEYS;
const { DESCENDING } = SORT_ORDER_TYPES;

function getSortOptions(): SortOption<number>[] {
  const { statusText, recentlyUpdated, recentlyPosted, mostViewed, mostCommentedOn } = texts().filter;
  return [
    { key: STATUS, display: statusText },
    { key: RECENTLY_UPDATED, display: recentlyUpdated, order: DESCENDING },
    { key: RECENTLY_POSTED, display: recentlyPosted, order: DESCENDING },
    { key: MOST_VIEWED, display: mostViewed, order: DESCENDING },
    { key: MOST_COMMENTED, display: mostCommentedOn, order: DESCENDING },
  ];
}

/** The sort as the server numbers it: each reverse comes right before its sort. */
const getSelectedSortOption = (key: number, order?: SortOrder) =>
  key === STATUS || order === DESCENDING ? key : key - 1;

function getRelevanceFilterOptionLabel(value: number) {
  const { postedByMe, postedByOthers, commentedByMe } = texts().filter;
  const labels: Record<number, string> = {
    [RelevanceFilters.POSTED_BY_ME]: postedByMe,
    [RelevanceFilters.POSTED_BY_OTHERS]: postedByOthers,
    [RelevanceFilters.COMMENTED_BY_ME]: commentedByMe,
  };
  return labels[value];
}

/** What the server offers to filter by, in the order of the sheet. A category without options is left out. */
function getFilterCategories(values: BuzzFilterValues): BuzzFilterCategory[] {
  const { common, team, filter } = texts();
  const { dateType, getDateFilterOptionLabel } = DateFilterOptions;
  const option = (value: number, label = '') => ({ value, label, isSelected: false });

  const categories: BuzzFilterCategory[] = [
    {
      value: BuzzFilterValue.SKILLS,
      fieldName: common.conditionalSkill,
      shareType: ShareTypes.SPECIFIC_CONTEXT,
      options: (values.skills ?? []).map(({ skillId, skillName }) => option(skillId, skillName)),
    },
    {
      value: BuzzFilterValue.TEAMS,
      fieldName: team.teamsText,
      shareType: ShareTypes.SPECIFIC_TEAM,
      options: (values.teams ?? []).map(({ teamId, teamName }) => option(teamId, teamName)),
    },
    {
      value: BuzzFilterValue.POSTED_ON,
      fieldName: filter.postedOn,
      canSkipSort: true,
      options: (values.dateFilters ?? []).map(({ filterValueId }) =>
        option(filterValueId, getDateFilterOptionLabel(filterValueId, dateType)),
      ),
    },
    {
      value: BuzzFilterValue.RELEVANCE,
      fieldName: filter.relevanceFilter,
      options: (values.relevanceFilters ?? []).map(({ filterValueId }) =>
        option(filterValueId, getRelevanceFilterOptionLabel(filterValueId)),
      ),
    },
  ];
  return categories.filter(({ options }) => options.length > 0);
}

export const BuzzFilterOptions = {
  getSortOptions,
  getSelectedSortOption,
  getFilterCategories,
  getRelevanceFilterOptionLabel,
};
