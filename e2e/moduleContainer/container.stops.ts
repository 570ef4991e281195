import type { Sandbox } from '../../sandbox/makeSandbox';
import type { Stop } from '../stops/Stop';

const inModule = (moduleId: number, more: object = {}) =>
  ({ route: 'ActivitiesView', params: { selectedModule: { moduleId, moduleType: 1, ...more } } }) as const;

/** Module 121 has only its web link left, which is completed by being opened. */
const finishing = (arrange?: (sandbox: Sandbox) => void) => ({
  ...inModule(121, { activityIdToTrigger: 1212 }),
  arrange(sandbox: Sandbox) {
    sandbox.orders.completeActivities([1211]);
    arrange?.(sandbox);
  },
  steps: [{ wait: 600 }, { press: 'Back' }, { wait: 600 }],
});

const WITH_BOTH_OFFERS = finishing(({ orders }) => {
  orders.addSurvey(121);
  orders.changeModule(121, { metaInformation: { isCertificateAvailable: true, isSurveyEnabled: false } });
});

export const stops: Stop[] = [
  { name: 'refused: not enrolled', ...inModule(118), shows: ['Enroll Now'] },
  {
    name: 'refused: no permission',
    ...inModule(101),
    arrange: ({ orders }) => orders.withdrawModule(101),
    shows: ['Go back'],
  },
  { name: 'refused: a prerequisite', ...inModule(120), shows: ['Pre-requisite', 'Take now'] },
  {
    name: 'the prerequisite in its place',
    ...inModule(120),
    steps: [{ press: 'Take now' }],
    shows: ['activity-row-1197'],
  },
  { name: 'refused: on the waiting list', ...inModule(138), shows: ['Waitlisted', 'Go back'] },
  {
    name: 'refused: overdue',
    ...inModule(112),
    arrange: ({ orders }) => orders.lockModule(112),
    shows: ['Ok'],
  },
  {
    name: 'for desktops only',
    ...inModule(101),
    arrange: ({ orders }) => orders.changeModule(101, { metaInformation: { mobileCompatability: false } }),
    shows: ['Go back'],
  },
  { name: 'deleted', ...inModule(9999), shows: ['This Module is no longer available'] },
  { name: 'completed, with points', ...finishing(), shows: ['module-completion'] },
  {
    name: 'completed, with certificate and survey',
    ...WITH_BOTH_OFFERS,
    shows: ['Download Certificate', 'Take Survey'],
  },
  {
    name: 'completed, on to the survey',
    ...WITH_BOTH_OFFERS,
    steps: [...WITH_BOTH_OFFERS.steps, { press: 'Take Survey' }, { wait: 600 }],
    shows: ['embedded-page'],
  },
  {
    name: 'completed, sharing',
    ...finishing(),
    steps: [...finishing().steps, { press: 'Share with others' }],
    shows: ['Share External'],
  },
];
