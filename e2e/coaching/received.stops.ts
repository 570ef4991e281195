import { coachingHistoryItem } from '../../sandbox/records/coachings';
import type { Stop } from '../stops/Stop';

const list = {
  route: 'CoachingListView',
  arrange: ({ orders }) => orders.coachTwice(),
} satisfies Partial<Stop>;

export const stops: Stop[] = [
  { name: 'my coachings', ...list, shows: ['Mandatory Coaching list', 'Begin now', 'Proceed'] },
  {
    name: 'a coaching',
    route: 'CoachingDetailsView',
    arrange: ({ orders }) => orders.coachTwice(),
    params: (records) => ({
      coachingData: coachingHistoryItem(records, records.coachings[0]!),
      coachingStatus: 1,
    }),
    shows: ['Feedback given by Mateo Lindqvist', 'Continue', 'Start Learning', 'Proceed'],
  },
];
