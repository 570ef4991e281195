import type { Sandbox } from '../../sandbox/makeSandbox';
import type { Stop } from '../stops/Stop';

/** A widget loads once it has been in view for half a second. */
const SEEN = { wait: 1200 };

/** Puts these widgets right under the banner. */
const only =
  (...keys: string[]) =>
  ({ orders }: Sandbox) => {
    orders.addWidgets(keys);
    const above = ['learningProgress', 'todo', 'skills', 'program', 'myTeams'].filter(
      (key) => !keys.includes(key),
    );
    orders.changeEntitlements({
      dashboardConfig: Object.fromEntries(above.map((key) => [key, { enabled: false }])),
    });
  };

const TOOLTIP =
  'The sum of Estimated Durations of all Modules and Artifacts. This is not based on the actual time spent by the learner on these Modules and Artifacts';

export const stops: Stop[] = [
  { name: 'banner and progress', steps: [SEEN], shows: ['Content Consumed'] },
  { name: 'content consumed, explained', steps: [SEEN, { press: 'Info' }], shows: [TOOLTIP] },
  {
    name: 'every progress tile',
    arrange: ({ orders }) => orders.showEveryProgressTile('v2'),
    steps: [SEEN],
    shows: ['Role score'],
  },
  {
    name: 'analytics are down',
    arrange(sandbox) {
      only('learningProgress', 'skills')(sandbox);
      sandbox.orders.fail(/analytics\/get\w+ForLearner/, 500, { times: Infinity });
    },
    steps: [SEEN],
    shows: ['Try Again'],
  },
  {
    name: 'partners',
    arrange: only('learningPartners'),
    steps: [SEEN],
    shows: ['Video courses on tools and business'],
  },
  {
    name: "an edition's partners",
    settings: { ENV: 'negacox' },
    arrange: only('learningPartners'),
    steps: [SEEN],
    shows: ['safety'],
  },
  { name: 'collections', arrange: only('hodalexLearning'), steps: [SEEN], shows: ['All Collections (4)'] },
  {
    name: 'collection filter',
    arrange: only('hodalexLearning'),
    steps: [SEEN, { press: 'All Collections (4)' }],
    shows: ['Curated for me (1)'],
  },
];
