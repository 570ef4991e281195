import type { Sandbox } from '../../sandbox/makeSandbox';
import { elsewhere } from '../../sandbox/records/addresses';
import { SettingIds } from '../../sandbox/records/settings';
import type { Stop } from '../stops/Stop';

const MENU = { press: 'Menu' };
// With single sign-on, this edition sends everybody to its host app first.
const QUOTIENT = {
  settings: { ENV: 'gatohax', ALLOW_SSO: 'false' },
  steps: [MENU, { press: 'Learning Quotient' }],
};

const introOf =
  (...introScreenConfig: string[]) =>
  ({ orders }: Sandbox) =>
    orders.changeEntitlements({ showIntroScreenEnabled: true, introScreenConfig });

export const stops: Stop[] = [
  {
    name: 'outside the geofence',
    user: null,
    route: 'GeoFencingView',
    params: { errorCode: 6 },
    shows: ['Not accessible in this location', 'Retry'],
  },
  { name: 'no access to the location', user: null, route: 'GeoFencingView', params: { errorCode: 1 } },
  {
    name: 'a retry that lets the user go on',
    route: 'GeoFencingView',
    steps: [{ press: 'Retry' }],
    shows: ['home-tab'],
  },
  {
    name: 'intro before sign-in',
    user: null,
    settings: { SHOW_LOGIN_INTRO_SCREEN: 'true' },
    shows: ['Skip'],
  },
  {
    name: 'intro with a video',
    arrange: introOf(`${elsewhere('Welcome to Acme')}&host=youtube`),
    shows: ['Done'],
  },
  { name: 'intro without slides', arrange: introOf(), shows: ['Skip'] },
  { name: 'learning summary', ...QUOTIENT, shows: ['Learning Summary', 'Overall LQ Score'] },
  {
    name: 'no learning summary',
    ...QUOTIENT,
    arrange: ({ records }) => void delete records.advisoryScores.asha,
  },
  {
    name: 'helmet adherence',
    settings: { ENV: 'rupaler' },
    steps: [MENU, { press: 'Helmet Adherence' }],
    shows: ['helmet-adherence'],
  },
  {
    name: 'helmet adherence, where the leaderboard fields are no list',
    settings: { ENV: 'rupaler' },
    arrange: ({ orders }) =>
      orders.changeSetting(SettingIds.LEADERBOARD_CONFIGURATION, { leaderboardFields: {} }),
    route: 'AwtView',
    shows: ['helmet-adherence'],
  },
];
