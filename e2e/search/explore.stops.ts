import { SEEN, withOnly } from '../home/dashboardSteps';
import type { Sandbox } from '../../sandbox/makeSandbox';
import type { Stop } from '../stops/Stop';

/** Brings the two widgets to the top of home, the recommendations opening on that category. */
const openOn = (defaultCategory: number) => (sandbox: Sandbox) => {
  withOnly('recommended', 'trending')(sandbox);
  sandbox.orders.changeEntitlements({ dashboardConfig: { recommended: { defaultCategory } } });
};

const route = 'MaxedSingleWidgetView';

export const stops: Stop[] = [
  {
    name: 'recommended and trending',
    arrange: openOn(2),
    steps: [SEEN],
    shows: ['Recommended for You', 'Topics you like', 'Trending Modules'],
  },
  {
    name: 'all categories, and the skill filters',
    arrange: openOn(4),
    steps: [SEEN, { press: 'Show More' }, { press: 'Role Based' }],
    shows: ['Peer Learning', 'Interest Based'],
  },
  { name: 'nothing searched yet', arrange: openOn(1), steps: [SEEN], shows: ['Get Started'] },
  {
    name: 'skill gap, locked',
    arrange: openOn(8),
    steps: [SEEN],
    shows: ['Unlock this section by taking skill assessments'],
  },
  {
    name: 'all recommendations',
    route,
    params: { key: 4, title: 'Recommended Modules' },
    shows: ['Topics you like', 'module-card-123'],
  },
  { name: 'all trending', route, params: { key: 5, title: 'Trending Modules' } },
  {
    name: "a pupil's explore tab",
    user: 'leo',
    route: 'ExplorerTabItem',
    steps: [SEEN],
    shows: ['Learning Partners', 'Recommended Modules'],
  },
];
