import { SEEN, withOnly } from './dashboardSteps';
import type { Sandbox } from '../../sandbox/makeSandbox';
import { makeBanners } from '../../sandbox/records/banners';
import { SettingIds } from '../../sandbox/records/settings';
import type { Stop } from '../stops/Stop';

/** Puts these widgets right under the banner. */
const only =
  (...keys: string[]) =>
  (sandbox: Sandbox) => {
    sandbox.orders.addWidgets(keys);
    withOnly('banner', ...keys)(sandbox);
  };

const TOOLTIP =
  'The sum of Estimated Durations of all Modules and Artifacts. This is not based on the actual time spent by the learner on these Modules and Artifacts';

export const stops: Stop[] = [
  { name: 'banner and progress', steps: [SEEN], shows: ['Content Consumed'] },
  {
    name: 'banner with a rich caption',
    arrange({ orders }) {
      const mobileText = '<h3>Safety week</h3><p>Five short lessons, <b>one each day</b>. Start today.</p>';
      const banners = [{ ...makeBanners()[0], localeSettings: {}, mobileText }];
      orders.changeSetting(SettingIds.LANDING_PAGE_WIDGET_CONFIGURATION, {
        learnerLandingPage: { default: { banners } },
      });
    },
    steps: [SEEN],
    shows: ['Safety week'],
  },
  { name: 'free skills', arrange: only('freeSkills'), steps: [SEEN], shows: ['Skills', 'View All'] },
  { name: 'content consumed, explained', steps: [SEEN, { press: 'Info' }], shows: [TOOLTIP] },
  {
    name: 'every progress tile',
    arrange: ({ orders }) => orders.showEveryProgressTile('v2'),
    steps: [SEEN],
    shows: ['Role score'],
  },
  {
    name: 'unreadable analytics',
    arrange(sandbox) {
      only('learningProgress', 'skills')(sandbox);
      sandbox.orders.changeSetting(SettingIds.SKILL_SCORE_CONFIGURATION, { skillCategoryIds: [] });
      sandbox.orders.changeEntitlements({ canShowMetrics: false });
      sandbox.orders.breakJson(/analytics\/get\w+ForLearner/, { times: Infinity });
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
  { name: 'collections', arrange: only('hodalexLearning'), steps: [SEEN], shows: ['collection-filter'] },
  {
    name: 'collection filter',
    arrange: only('hodalexLearning'),
    steps: [SEEN, { press: 'collection-filter' }],
    shows: ['modalBackdrop'],
  },
];
