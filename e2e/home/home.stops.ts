import { SEEN, withOnly } from './dashboardSteps';
import type { Stop } from '../stops/Stop';

export const stops: Stop[] = [
  { name: 'home', steps: [SEEN], shows: ['home-tab', 'View All'] },
  {
    name: 'new learner',
    arrange: ({ orders }) => orders.makeNewLearner(),
    steps: [SEEN, SEEN],
    shows: ['You have no pending Modules'],
  },
  {
    name: 'large catalogue',
    arrange: ({ orders }) => orders.multiplyCatalogue(),
    steps: [SEEN],
    shows: ['View All'],
  },
  { name: 'manager', user: 'mateo', steps: [SEEN], shows: ['home-tab'] },
  {
    name: 'skills and programmes',
    arrange: withOnly('skills', 'program'),
    steps: [SEEN],
    shows: ['Customer Service'],
  },
  {
    name: 'in progress, and teams',
    arrange: withOnly('continueLearning', 'myTeams'),
    steps: [SEEN],
    shows: ['Continue Learning', 'View All'],
  },
  {
    name: 'a class has started',
    arrange: ({ orders }) => orders.startLiveSession(132),
    steps: [SEEN, SEEN],
    shows: ['Join Now'],
  },
  {
    name: 'a class is running',
    arrange: ({ orders }) => orders.startLiveSession(132),
    steps: [SEEN, SEEN, { press: 'Cancel' }],
    shows: ['Live Now'],
  },
  {
    name: 'every header button',
    arrange: ({ orders }) =>
      orders.changeEntitlements({
        showAllModules: true,
        requestCallBackUrl: 'https://acme.example/call',
        buyNowUrl: 'https://acme.example/buy',
        vibeURL: 'https://acme.example/vibe',
      }),
    steps: [SEEN],
    shows: ['ENROLL NOW'],
  },
  {
    name: 'search bar',
    arrange: ({ orders }) => orders.changeEntitlements({ fullSearchBarEnabled: true }),
    steps: [SEEN],
    shows: ['What would you like to learn today?'],
  },
  {
    name: 'pupil',
    user: 'leo',
    arrange: ({ orders }) => orders.showSkillTabs(),
    shows: ['home-tab', 'Working Safely'],
  },
  { name: "pupil's modules", user: 'leo', route: 'ModuleTabItem', steps: [SEEN], shows: ['home-tab'] },
  {
    name: "pupil's live tab",
    user: 'leo',
    route: 'LiveModulesTabItem',
    steps: [{ wait: 5500 }],
    shows: ['No Live Module scheduled at the moment!'],
  },
  { name: 'side menu', steps: [{ press: 'Menu' }], shows: ['Log out'] },
];
