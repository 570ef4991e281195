import type { Stop } from '../stops/Stop';

const route = 'CalendarView';

export const stops: Stop[] = [
  { name: 'the month', route, shows: ['Handling Difficult Conversations'] },
  { name: 'the week', route, steps: [{ press: 'Show as calendar' }], shows: ['Next'] },
  { name: 'the list', route, steps: [{ press: 'Show as list' }], shows: ['Other Upcoming Modules'] },
];
