import { texts } from '@/language/texts';
import { JourneyTypes } from '@/models/codes/journeyCodes';
import { JourneyCompletionStatus } from '@/models/codes/journeyStatus';
import { SORT_ORDER_TYPES, type SortOrder } from '@/models/codes/sortKeys';
import { CurrentTheme, type ThemeKey } from '@/theme/CurrentTheme';

import type { Journey } from './Journey';

const { NOT_STARTED, IN_PROGRESS, COMPLETED } = JourneyCompletionStatus;

const COLORS: Record<number, { status: ThemeKey; tag: ThemeKey; text: ThemeKey }> = {
  [NOT_STARTED]: { status: 'ALERT', tag: 'NOT_STARTED_TAG', text: 'BLACK' },
  [IN_PROGRESS]: { status: 'WARNING', tag: 'IN_PROGRESS_TAG', text: 'IN_PROGRESS_TEXT' },
  [COMPLETED]: { status: 'SUCCESS', tag: 'COMPLETED_TAG', text: 'COMPLETED_TEXT' },
};

export function getJourneyStatusColor(status: number) {
  const colors = COLORS[status];
  return colors && CurrentTheme.Theme[colors.status];
}

export function getJourneyTagColor(status: number) {
  const colors = COLORS[status];
  const { Theme } = CurrentTheme;
  return colors && { backgroundColor: Theme[colors.tag], textColor: Theme[colors.text] };
}

/** Their ids count from 0, the statuses from 1. */
export function getJourneyStatusDropDownOptions() {
  const { notStartedText, inProgressText, completedText } = texts().common;
  return [notStartedText, inProgressText, completedText].map((label, id) => ({ id, label }));
}

/** The standard ones, then all others. */
export function splitJourneyByType(journeys: Journey[]): [standard: Journey[], adaptive: Journey[]] {
  const isStandard = ({ journeyType }: Journey) => journeyType === JourneyTypes.STANDARD;
  return [journeys.filter(isStandard), journeys.filter((journey) => !isStandard(journey))];
}

export interface JourneySortOption {
  key: number;
  display: string;
  order: SortOrder;
  sortBy: 'publishedOn' | 'duration' | 'name';
}

export function standardJourneySortOptions(): JourneySortOption[] {
  const { recentlyAssigned, duration, name, ascending, descending } = texts().filter;
  const { ASCENDING, DESCENDING } = SORT_ORDER_TYPES;
  return [
    { key: 1, display: recentlyAssigned, order: DESCENDING, sortBy: 'publishedOn' },
    { key: 2, display: `${duration} - ${ascending}`, order: ASCENDING, sortBy: 'duration' },
    { key: 3, display: `${duration} - ${descending}`, order: DESCENDING, sortBy: 'duration' },
    { key: 4, display: `${name} - ${ascending}`, order: ASCENDING, sortBy: 'name' },
    { key: 5, display: `${name} - ${descending}`, order: DESCENDING, sortBy: 'name' },
  ];
}
