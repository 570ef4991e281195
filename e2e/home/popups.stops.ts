import { storageKeys } from '@/core/tables/storageKeys';

import type { Stop } from '../stops/Stop';
import { withOnly } from './dashboardSteps';

const OPENING = { wait: 1500 };
const IN_GALLERY = { user: null, route: 'Gallery', params: { page: 'HomePopUps' } } as const;
const WHITE_LABEL = { APP_ID: 'com.client.app', IOS_APP_ID: 'com.client.app' };

/** Of the notification that starts the app: as the system shows it, or as the app does, which wraps it. */
const newReportees = { eventType: '76', eventData: JSON.stringify({ mappedOn: new Date().toISOString() }) };
const body = '60 new colleagues now report to you.';

const popUps: Stop[] = [
  {
    name: 'first language picker',
    arrange: ({ orders }) => orders.askForLanguage(),
    steps: [OPENING],
    shows: ['Preferred Language', 'Save'],
  },
  {
    name: 'language picker, searched',
    arrange: ({ orders }) => orders.askForLanguage(),
    steps: [OPENING, { type: 'ENG', into: 'Search' }],
    shows: ['Preferred Language'],
  },
  {
    name: 'feedback survey',
    arrange: ({ orders }) => orders.askForFeedback(),
    steps: [OPENING],
    shows: ['Later'],
  },
  {
    name: "a pupil's feedback survey",
    user: 'leo',
    arrange: ({ orders }) => orders.askForFeedback(1, 'leo'),
    steps: [OPENING],
    shows: ['Later'],
  },
  {
    name: 'mandatory surveys',
    arrange: ({ orders }) => orders.requireSurveys(),
    steps: [OPENING],
    shows: ['Resume', 'Remind Me Later'],
  },
  {
    name: 'contest',
    arrange: ({ orders }) => orders.announceContests(),
    steps: [OPENING, { wait: 500 }],
    shows: ['Close'],
  },
  {
    name: 'QR coach mark',
    stored: { [storageKeys.keyQrCoachMark]: null },
    steps: [OPENING],
    shows: ['qr-coach-mark'],
  },
  {
    name: 'the first minute, with one hint after the other',
    stored: { [storageKeys.keyQrCoachMark]: null, [storageKeys.isJourneyTooltipDisplayed]: null },
    arrange(sandbox) {
      withOnly('journey')(sandbox);
      // On a busy machine either hint may be the first.
      sandbox.orders.delay('journeys', 5000);
    },
    steps: [OPENING, { press: 'Close' }, OPENING],
    shows: ['Copy link to share the Journey'],
  },
  {
    name: 'new reportees',
    user: 'mateo',
    notification: { body, my_custom_data: newReportees },
    arrange: ({ orders }) => void orders.enrolReportees(),
    steps: [OPENING],
    shows: [body, 'User Name'],
  },
  {
    name: 'new reportees, none left',
    user: 'mateo',
    notification: { body, ...newReportees },
    steps: [OPENING],
    shows: ['Close'],
  },
  {
    name: 'app switch',
    settings: WHITE_LABEL,
    arrange: ({ orders }) => orders.planAppSwitch(),
    steps: [OPENING],
    shows: ['Remind Me Later', 'Download App'],
  },
  {
    name: 'classroom link, too early',
    stored: { [storageKeys.keyClassroomLiveSessionId]: '13911' },
    steps: [OPENING],
    shows: ['This session has not started yet. Please try again later.'],
  },
  {
    name: 'invalid notification',
    ...IN_GALLERY,
    steps: [{ press: 'Invalid notification' }],
    shows: ['This notification is no longer valid'],
  },
  { name: 'lapse alert', ...IN_GALLERY, steps: [{ press: 'Lapse' }], shows: ['Defect Alert'] },
];

// Home can't be scrolled behind a pop-up, so the widgets that nobody has seen yet keep their skeletons.
export const stops = popUps.map((stop): Stop => ({
  ...stop,
  accepts: ['DashboardWidget › WidgetFrame › WidgetPlaceholder'],
}));
