import { coachingHistoryItem } from '../../sandbox/records/coachings';
import type { Stop } from '../stops/Stop';

export const stops: Stop[] = [
  {
    name: 'the coachings of a reportee',
    user: 'mateo',
    route: 'CoachingHistoryView',
    params: { reporteeItem: { userId: 1001, userName: 'Asha Rao' } },
    shows: ['By Mateo Lindqvist'],
  },
  {
    name: 'a coaching in full',
    user: 'mateo',
    route: 'CoachingHistoryDetailedView',
    params: (records) => ({
      coachingData: coachingHistoryItem(
        records,
        records.coachings.find(({ coachingId }) => coachingId === 81)!,
      ),
    }),
    shows: ['Reason: Ride-along', 'Play Video', 'Open File'],
  },
];
