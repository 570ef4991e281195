import { texts } from '@/language/texts';

export interface FilterOption<Value = unknown> {
  label?: string | null;
  /** What the list is compared with, or what is sent to the server. */
  value?: Value;
  isSelected?: boolean;
  isDisabled?: boolean;
  /** A disabled option explains that it can't be changed. */
  showInfoIfDisabled?: boolean;
  /** `LEADERBOARD_CUSTOM_RANGE` makes it a range of months that the user picks. */
  type?: string;
  id?: string | number;
}

/** One group of the filter sheet. Fields that a screen adds come back from the sheet as they went in. */
export interface FilterCategory<Option extends FilterOption = FilterOption> {
  key?: string;
  /** The name that the user reads. */
  fieldName: string;
  value?: number;
  options: Option[];
  /** The options keep their order instead of being sorted by label. */
  canSkipSort?: boolean;
  /** The name by which the sheet's `unsortedOptions` knows the category. */
  label?: string;
  fieldType?: string;
  isHidden?: boolean;
  /** One option at a time. */
  isGroupLevelMultiSelectionDisabled?: boolean;
  /** No option can be changed by a tap. */
  isNotAlowedToDeselect?: boolean;
  canShowGroupTitle?: boolean;
  filterGroupTitle?: string;
  filterGroupTitleInfo?: string;
}

/** For a screen that has none yet. */
export const NO_FILTER_CATEGORIES: never[] = [];

/** The value of a custom-range option. Months count from 1. */
export interface MonthRange {
  fromMonth?: number;
  fromYear?: number;
  toMonth?: number;
  toYear?: number;
}

export const leaderboardFilterValues = { LEADERBOARD_CUSTOM_RANGE: 'LEADERBOARD_CUSTOM_RANGE' } as const;

export const LEADERBOARD_FILTER_TYPES = {
  get TIME_PERIOD() {
    return texts().leaderBoard.timePeriod;
  },
};
