import { OWN_ADDRESS } from '../../sandbox/server/ownAddress';
import type { Stop } from '../stops/Stop';

export const stops: Stop[] = [
  {
    name: 'the badges',
    route: 'ContestView',
    arrange: ({ orders }) => orders.openContests(),
    shows: ['Leaderboard', 'Badges'],
  },
  {
    name: 'a further page',
    route: 'ContestView',
    arrange: ({ orders }) => orders.openContests(),
    params: {
      url: `${OWN_ADDRESS}/pages/contests/#/rules`,
      headerTitle: 'How it works',
      headerTransparent: false,
    },
    shows: ['How it works'],
  },
];
