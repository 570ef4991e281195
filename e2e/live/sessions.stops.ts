import { sandboxAddress } from '../../sandbox/edition';
import { moduleFor } from '../../sandbox/records/moduleAnswers';
import { Providers } from '../../sandbox/records/partners';
import { SEEN } from '../home/dashboardSteps';
import { recordOf } from '../stops/params';
import type { Step, Stop } from '../stops/Stop';

const JOIN = [SEEN, SEEN, { press: 'Join' }];

/** By its own script in the browser, which doesn't run on the simulated phones. */
const says = (type: string, message: object): Step[] => [
  { pageSays: { type, message } },
  { order: ({ orders }) => orders.sayOnLivePage({ type, message }) },
];

/** Home's widget for live modules hears of a classroom's session too, and stays folded. */
const accepts = ['in LiveNowCard'];

const LIVE_PAGES = `${sandboxAddress.origin}/pages/live/`;
const guestLink = (session: object) => `tovrin://live/?q=${btoa(JSON.stringify(session))}`;

export const stops: Stop[] = [
  {
    name: 'a live module',
    arrange: ({ orders }) => orders.startLiveSession(104),
    steps: JOIN,
    shows: ['embedded-page'],
  },
  {
    name: 'a floating session',
    arrange: ({ orders }) => orders.startLiveSession(139),
    steps: JOIN,
    shows: ['embedded-page'],
    accepts,
  },
  {
    name: 'a minimised session with captions',
    arrange: ({ orders }) => orders.startLiveSession(139),
    route: 'JoinSessionRouteView',
    params: { providerSessionId: 'batch-1391-1' },
    steps: [
      { wait: 3000 },
      ...says('pondrel_joinsession', { avEnabled: true, micStatus: true }),
      ...says('pondrel_minimize', { isTranslationEnabled: true }),
      ...says('speechTranslation', {
        conversation: [{ displayName: 'Tara Okafor', isInstructor: true, content: 'Welcome' }],
      }),
    ],
    shows: ['live-session-pill', 'Facilitator'],
    accepts,
  },
  {
    name: 'a live module out of another one',
    arrange({ orders }) {
      orders.changeModule(132, { metaInformation: { moduleCourseType: Providers.LIVE_V2 } });
      orders.startLiveSession(104);
    },
    steps: [
      ...JOIN,
      { wait: 3000 },
      { order: ({ orders }) => orders.startLiveSession(132) },
      ...says('ACTIVITYLAUNCH', { moduleId: 132 }),
      { press: 'Ok' },
      { wait: 1000 },
      { press: 'Learn Now' },
    ],
    shows: ['embedded-page'],
  },
  {
    name: 'no way into a live module',
    arrange({ orders }) {
      orders.startLiveSession(104);
      orders.fail('getLiveSessionUrl', 500);
    },
    steps: JOIN,
    shows: ['Try Again', 'Back'],
  },
  {
    name: 'leaving a class whose whiteboard is silent',
    arrange({ orders }) {
      orders.silenceWhiteboard();
      orders.startLiveSession(132);
    },
    steps: [...JOIN, { wait: 2000 }, { press: 'Leave' }, { wait: 2500 }],
    shows: ['You are leaving the session. Are you sure?'],
  },
  {
    name: 'a class that was recorded',
    route: 'LiveModuleView',
    params: (records) => ({ selectedModule: recordOf('LearnerModule', moduleFor(records, 114)) }),
    shows: ['Click here to open in browser.'],
  },
  {
    name: 'a guest in a class',
    user: null,
    link: guestLink({ liveSessionId: 1320, userId: 1001 }),
    settings: {
      ISSPECIFIC: 'true',
      CALMORIAURL: `${sandboxAddress.origin}/calmoria/`,
      CALMORIAWEBURL: LIVE_PAGES,
    },
    arrange: ({ orders }) => orders.startLiveSession(132),
    steps: [{ wait: 2000 }, { pageSays: { type: 'tovrin_live_init_complete' } }, { wait: 1000 }],
    shows: ['By: Tara Okafor'],
  },
  {
    name: 'a guest whose edition knows no live server',
    user: null,
    link: guestLink({ liveSessionId: 1320 }),
    shows: ['Back'],
  },
];
