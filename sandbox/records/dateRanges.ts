/** Its days are counted from today, both ends included. */
type Range = [id: number, name: string, firstDay: number, lastDay: number];

const RANGES: Record<'enrolledDate' | 'dueDate', Range[]> = {
  enrolledDate: [
    [1, 'Yesterday', -1, -1],
    [2, 'Today', 0, 0],
    [4, 'Last 7 days', -7, 0],
    [5, 'Last 30 days', -30, 0],
    [6, 'Last 90 days', -90, 0],
    [7, 'Last 180 days', -180, 0],
    [8, 'Last 365 days', -365, 0],
    [9, '> 365 days ago', -Infinity, -366],
  ],
  dueDate: [
    [-1, 'Past Due Date', -Infinity, -1],
    [2, 'Today', 0, 0],
    [3, 'Tomorrow', 1, 1],
    [10, 'Next 7 days', 0, 7],
    [11, 'Next 30 days', 0, 30],
    [12, 'Next 90 days', 0, 90],
    [13, 'Next 180 days', 0, 180],
    [14, 'Next 365 days', 0, 365],
    [15, '> 365 days', 366, Infinity],
  ],
};

const DAY = 24 * 60 * 60 * 1000;
/**
 * setHours changes the date it is given and returns the milliseconds, so callers pass a new Date.
 */
const midnightOf = (date: Date) => date.setHours(0, 0, 0, 0);

/** The ranges of a filter section in which a date lies. */
export function rangesOf(section: keyof typeof RANGES, date?: string): [id: number, name: string][] {
  if (!date) return [];
  // Rounded because a day on which the clocks change has 23 or 25 hours: 23 / 24 must still count
  // as one day.
  const day = Math.round((midnightOf(new Date(date)) - midnightOf(new Date())) / DAY);
  // Ranges overlap, so one date can lie in several: enrolled five days ago gives 4, 5, 6, 7 and 8.
  return RANGES[section]
    .filter(([, , firstDay, lastDay]) => firstDay <= day && day <= lastDay)
    .map(([id, name]) => [id, name]);
}
