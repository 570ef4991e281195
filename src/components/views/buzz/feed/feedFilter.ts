import { selectedOptions } from '@/components/filters/filterSelection';
import type { BuzzPost } from '@/models/buzz/BuzzPost';
import { ShareTypes } from '@/models/codes/buzzCodes';

import { type BuzzFilterCategory, BuzzFilterValue } from './BuzzFilterOptions';

/** What a feed is narrowed to. */
export interface FeedFilter {
  /** Skills, or teams. */
  contextIds: number[];
  /** Their names. */
  name: string;
  /** What they are; without any, the feed's own. */
  shareType?: number;
  dateFilterType?: number;
  relevanceFilters?: number[];
  /** How many options are chosen in the sheet. */
  count: number;
  /** It was set by a tap on a post's tag, and can be cleared above the posts. */
  isFromTag?: boolean;
}

export const NO_FILTER: FeedFilter = { contextIds: [], name: '', relevanceFilters: [], count: 0 };

/** A cleared filter says nothing of time and relevance. */
export const CLEARED_FILTER: FeedFilter = { ...NO_FILTER, relevanceFilters: undefined };

/** Skills and teams are never combined: with a skill chosen, the teams don't count. */
export function filterFromSheet(categories: readonly BuzzFilterCategory[]): FeedFilter {
  const chosenIn = (wanted: number) => {
    const category = categories.find(({ value }) => value === wanted);
    return category ? selectedOptions(category) : [];
  };
  const valuesIn = (wanted: number) => chosenIn(wanted).map(({ value = 0 }) => value);

  const skills = chosenIn(BuzzFilterValue.SKILLS);
  const contexts = skills.length > 0 ? skills : chosenIn(BuzzFilterValue.TEAMS);
  const dates = valuesIn(BuzzFilterValue.POSTED_ON);
  const relevanceFilters = valuesIn(BuzzFilterValue.RELEVANCE);
  const { SPECIFIC_CONTEXT, SPECIFIC_TEAM } = ShareTypes;

  return {
    contextIds: contexts.map(({ value = 0 }) => value),
    name: contexts.map(({ label }) => label).join(','),
    shareType: contexts.length === 0 ? undefined : skills.length > 0 ? SPECIFIC_CONTEXT : SPECIFIC_TEAM,
    dateFilterType: Math.max(0, ...dates),
    relevanceFilters,
    count: contexts.length + dates.length + relevanceFilters.length,
  };
}

export const hasContextTag = ({ buzzPostShareType }: BuzzPost) =>
  buzzPostShareType === ShareTypes.SPECIFIC_CONTEXT || buzzPostShareType === ShareTypes.SPECIFIC_TEAM;

/** Only the posts of this one's skill or team. Time and relevance stay. */
export const filterByTag = (filter: FeedFilter, post: BuzzPost): FeedFilter => ({
  ...filter,
  contextIds: [post.buzzPostContextId],
  name: post.contextName,
  shareType: post.buzzPostShareType,
  isFromTag: true,
});

/** The sheet's categories with that skill or team ticked, where they have it. */
export function tickTag(categories: readonly BuzzFilterCategory[], post: BuzzPost): BuzzFilterCategory[] {
  return categories.map((category) =>
    category.shareType === post.buzzPostShareType
      ? {
          ...category,
          options: category.options.map((option) =>
            option.value === post.buzzPostContextId ? { ...option, isSelected: true } : option,
          ),
        }
      : category,
  );
}
