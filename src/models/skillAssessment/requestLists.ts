import { type DateInput, moment } from '@/core/base/dates';
import { texts } from '@/language/texts';
import {
  SkillAssessmentProviderType as Providers,
  SkillAssessmentStatus,
} from '@/models/codes/skillAssessmentCodes';
import { SORT_ORDER_TYPES, type SortOrder } from '@/models/codes/sortKeys';

export interface AssessmentSortOption {
  sortOption: string;
  isSelected: boolean;
  key: SortOrder;
}

export const SkillAssessmentSortLabels = {
  get EARLIEST() {
    return texts().mySkills.earliestFirst;
  },
  get RECENT() {
    return texts().mySkills.mostRecentFirst;
  },
};

const OUTSIDE_PROVIDERS: unknown[] = [
  Providers.IMOCHA,
  Providers.HACKEREARTH,
  Providers.MERCER_METTL,
  Providers.CODERBYTE,
];

const STATUS_ORDER: unknown[] = [
  SkillAssessmentStatus.IN_PROGRESS,
  SkillAssessmentStatus.NOT_STARTED,
  SkillAssessmentStatus.COMPLETED,
];

/** All self-ratings as one first entry, then the other assessments from last to first. */
export function getGroupedAssessmentItemData<Item extends { assessmentType?: string | null }>(
  items: Item[],
): (Item | { selfRatingSkills: Item[] })[] {
  const isSelfRating = (item: Item) => item.assessmentType === Providers.GROWTH_SIMPLE_SKILL_ASSESSMENT;
  const selfRatingSkills = items.filter(isSelfRating);
  const others = items.filter((item) => !isSelfRating(item)).reverse();
  return selfRatingSkills.length ? [{ selfRatingSkills }, ...others] : others;
}

/** True for the assessments that the app can't open: the screen then says so. */
export const openAssessmentNotAvailablePopup = (providerType?: string | null) =>
  OUTSIDE_PROVIDERS.includes(providerType);

export const getDefaultSortingData = (): AssessmentSortOption[] => [
  { sortOption: SkillAssessmentSortLabels.EARLIEST, isSelected: false, key: SORT_ORDER_TYPES.ASCENDING },
  { sortOption: SkillAssessmentSortLabels.RECENT, isSelected: false, key: SORT_ORDER_TYPES.DESCENDING },
];

/** At most one option is selected, and choosing it again selects none. */
export const toggleSortSelection = (chosen: AssessmentSortOption, options: AssessmentSortOption[]) =>
  options.map((option) => ({
    ...option,
    isSelected: option.sortOption === chosen.sortOption && !option.isSelected,
  }));

/** Sorts in place. An unknown status comes first. */
export const defaultSortPendingRequest = <Item extends { status?: string | null }>(
  requests?: Item[] | null,
) => requests?.sort((a, b) => STATUS_ORDER.indexOf(a.status) - STATUS_ORDER.indexOf(b.status));

export function getAssessmentRequestDate(date: DateInput) {
  const day = moment(date).local();
  const { todayText, yesterdayText } = texts().filter;
  if (day.isSame(moment(), 'day')) return { date: todayText, isRecent: true };
  if (day.isSame(moment().subtract(1, 'day'), 'day')) return { date: yesterdayText, isRecent: true };
  return { date: day.format('MMM, DD YYYY'), isRecent: false };
}
