import { withOnly } from '../home/dashboardSteps';
import type { Stop } from '../stops/Stop';

const MENU = { press: 'Menu' };

const at = (url: string) => ({ androidUrl: url, iosUrl: url });
const extraLinks = [
  { optionId: 1, text: 'Payslips', ...at('https://hr.acme.example/pay?user={1}'), applyStandardParams: true },
  {
    optionId: 2,
    text: 'Code of Conduct and Whistle-blowing Policy for Field Service Staff',
    ...at('https://acme.example/conduct'),
    openInIFrame: true,
  },
];

const NO_TABS = {
  leaderboardEnabled: false,
  buzzEnabled: false,
  multiTypeBuzzEnabled: false,
  teamsEnabled: false,
  adaptiveJourneyEnabled: false,
  chatEnabled: false,
  myModulesTabEnabled: false,
};

export const stops: Stop[] = [
  { name: "a learner's menu", steps: [MENU], shows: ['My Profile', 'Learning Requests', 'Log out'] },
  {
    name: "a manager's menu with help and extra links",
    user: 'mateo',
    arrange({ orders }) {
      orders.changeEntitlements({ intercomEnabled: true });
      orders.changeSetting(22, true);
      orders.changeSetting(24, extraLinks);
    },
    steps: [MENU],
    shows: ['My People Analytics', 'Payslips'],
  },
  { name: "a pupil's menu", user: 'leo', steps: [MENU], shows: ['Completed Modules'] },
  {
    name: 'changing the language',
    // Widgets further down load when they are scrolled to, which nobody can do under the picker.
    arrange: withOnly('banner', 'learningProgress', 'todo'),
    steps: [MENU, { press: 'dashboard-drawer-home-item-1706004626084-touchable' }],
    shows: ['Save'],
  },
  { name: 'up to date', steps: [MENU, { press: 'menu-version' }], shows: ['App up to date.'] },
  {
    name: 'four tabs',
    arrange({ orders }) {
      orders.changeEntitlements({
        ...NO_TABS,
        leaderboardEnabled: true,
        chatEnabled: true,
        myModulesTabEnabled: true,
      });
      for (const language of ['en', 'ar']) orders.changeTerm('term_module', 'Course', 'Courses', language);
    },
    shows: ['Leaderboard', 'Chats'],
  },
  {
    name: 'all seven tabs',
    arrange: ({ orders }) =>
      orders.changeEntitlements(Object.fromEntries(Object.keys(NO_TABS).map((name) => [name, true]))),
    steps: [{ press: 'Chats' }],
  },
  { name: 'no tab bar', arrange: ({ orders }) => orders.changeEntitlements(NO_TABS), shows: ['home-tab'] },
];
