import type { Stop } from '../stops/Stop';

const ranks = { steps: [{ press: 'Leaderboard' }] };
const NOBODY = { allUsers: [], currentUserData: null };

export const stops: Stop[] = [
  { name: 'the ranks', ...ranks, shows: ['Asha Rao'] },
  {
    name: 'the periods',
    steps: [...ranks.steps, { press: 'period' }],
    shows: ['Lifetime', 'Custom range'],
  },
  {
    name: 'a range without its months',
    steps: [...ranks.steps, { press: 'period' }, { press: 'Custom range' }],
    shows: ['From period', 'Apply'],
  },
  {
    name: 'nobody matches',
    ...ranks,
    arrange: ({ orders }) => orders.answerWith('getLeaderboardDetails', NOBODY, { times: Infinity }),
    shows: ["Sorry! Criteria doesn't match anyone."],
  },
  {
    name: 'points to redeem',
    ...ranks,
    arrange: ({ orders }) => orders.openRewards(),
    shows: ['25 pts', 'Redeem Now !'],
  },
  {
    name: 'no points to redeem',
    ...ranks,
    arrange: ({ orders }) => orders.openRewards(0),
    shows: ['You do not have enough points to redeem'],
  },
];
