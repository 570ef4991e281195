/*
 * Supplies the filter options that are the same for every list: statuses and windows of days
 * around today. Each set is a function, so a call returns new unselected objects with labels in
 * the current language, and marking one as selected can't affect another list.
 */
import { texts } from '@/language/texts';
import { ModuleStatus } from '@/models/codes/moduleStates';

import type { FilterOption } from './FilterCategory';

/** Whole days from today, both ends included. */
export interface DateWindowOption extends FilterOption<number> {
  /**
   * May be negative: a due date three days past is day -3 and falls in the overdue window, from
   * -70000 to 0.
   */
  startDate: number;
  endDate: number;
}

export const toOption = <Value>(label: string, value: Value): FilterOption<Value> => ({
  label,
  value,
  isSelected: false,
});

/**
 * `value` identifies the choice and the two bounds do the matching. Filtering passes on only the
 * values of selected options, so no two windows of one list may share a value.
 */
const dateWindow = (label: string, value: number, startDate: number, endDate: number): DateWindowOption => ({
  ...toOption(label, value),
  startDate,
  endDate,
});

const inProgress = () => toOption(texts().filter.inProgressText, ModuleStatus.STARTED_BUT_NOT_COMPLETED);
const notStarted = () => toOption(texts().filter.notStarted, ModuleStatus.NOT_STARTED);
const completed = () => toOption(texts().common.completedText, ModuleStatus.COMPLETED);
const locked = () => toOption(texts().filter.lockedModules, ModuleStatus.LOCKED);

/** The options that don't depend on the list, made anew in the current language. */
export const ModuleFilterOptions = {
  STATUS_OPTIONS: () => [inProgress(), notStarted()],
  MODULE_STATUS_OPTIONS: () => [inProgress(), completed(), notStarted(), locked()],
  // Has no "not started", as these items are either completed or in progress.
  ARTEFACT_STATUS_OPTIONS: () => [completed(), inProgress()],

  /** Counted forward. What is due today is also overdue. */
  DUE_DATE_OPTIONS() {
    // The windows overlap on purpose of matching: a date 7 days ahead is in the week, the month
    // and all due dates. Day 30 ends one month window and starts the next.
    const { filter } = texts();
    return [
      dateWindow(filter.overdue, -70000, -70000, 0),
      dateWindow(filter.allDueDates, 70000, 0, 70000),
      dateWindow(filter.dueToday, 0, 0, 0),
      dateWindow(filter.dueTomorrow, 1, 1, 1),
      dateWindow(filter.dueIn2Days, 2, 2, 2),
      dateWindow(filter.dueInOneWeek, 7, 0, 7),
      dateWindow(filter.dueInOneMonth, 30, 0, 30),
      dateWindow(filter.dueAfterOneMonth, 69970, 30, 69970),
    ];
  },

  /** Counted back. */
  ENROLLMENT_DATE_OPTIONS() {
    // Both month windows touch day 30, so the open-ended one takes -30 as its value to stay
    // distinct from the 30 of "within one month".
    const { filter } = texts();
    return [
      dateWindow(filter.enrolledToday, 0, 0, 0),
      dateWindow(filter.enrolledYesterday, 1, 1, 1),
      dateWindow(filter.enrolledTwoDaysBack, 2, 2, 2),
      dateWindow(filter.enrolledWithinOneWeek, 7, 0, 7),
      dateWindow(filter.enrolledWithinOneMonth, 30, 0, 30),
      dateWindow(filter.enrolledMoreThanOneMonth, -30, 30, 7000),
    ];
  },
};
