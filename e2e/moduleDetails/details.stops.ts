import type { Records } from '../../sandbox/records/makeRecords';
import { moduleFor } from '../../sandbox/records/moduleAnswers';
import { recordOf } from '../stops/params';
import type { Stop } from '../stops/Stop';

const route = 'ModuleDetailsView';

/** As a list opens it: with the whole record, which isn't loaded again. */
const listed =
  (moduleId: number, options: object = {}, user?: string) =>
  (records: Records) => ({
    moduleData: recordOf('LearnerModule', moduleFor(records, moduleId, user)),
    ...options,
  });

const notified = (moduleId: number) => ({ moduleData: { moduleId }, isFromNotification: true });

export const stops: Stop[] = [
  { name: 'not enrolled', route, params: listed(118), shows: ['Enroll Now'] },
  { name: 'enrolled, from a notification', route, params: notified(101), shows: ['Completed', 'Learn Now'] },
  {
    name: 'a rich description',
    route,
    params: listed(101),
    steps: [{ press: 'DescriptionTabItem' }],
    shows: ['Learn Now'],
  },
  { name: 'attributes', route, params: listed(118), steps: [{ press: 'AttributesTabItem' }] },
  { name: 'three languages', route, params: listed(119), shows: ['Available in 3 languages'] },
  { name: 'learners', route, params: listed(103), steps: [{ press: 'UsersTabView' }], shows: ['Users'] },
  {
    name: 'no learners',
    arrange: ({ orders }) => orders.answerWith('getLearnerModuleAnalytics', []),
    route,
    params: listed(118),
    steps: [{ press: 'UsersTabView' }],
    shows: ['No Learners yet. Be the first to enrol.'],
  },
  {
    name: 'no activities',
    arrange: ({ orders }) => orders.answerWith('getActivitiesUnderModuleForLearner/101', []),
    route,
    params: listed(101),
    shows: ['This Module have no activities!'],
  },
  {
    name: 'a classroom module',
    route,
    params: listed(105, { isFromPondrel: true }),
    shows: ['Training Materials'],
  },
  {
    name: 'its batches',
    route,
    params: listed(127),
    steps: [{ press: 'Enroll Now' }],
    shows: ['Seats available: 1', 'Register yourself'],
  },
  {
    name: 'a partner course with a price and a fee',
    arrange({ orders }) {
      orders.openWallet();
      orders.changeModule(117, { metaInformation: { isCertificateTrack: true } });
    },
    route,
    params: listed(117),
    shows: ['A fee applies to the certificate track of this course'],
  },
  { name: 'a live module', route, params: notified(114) },
  {
    name: 'a manager',
    user: 'mateo',
    route,
    params: listed(130, {}, 'mateo'),
    shows: ['Enroll My Reportees', 'Enroll Now'],
  },
  { name: 'the author', user: 'tara', route, params: listed(118, {}, 'tara') },
  {
    name: 'an older version',
    arrange: ({ orders }) => orders.publishVersions(134),
    route,
    params: listed(134, { isFromSearch: true }),
    steps: [{ press: 'version-picker' }, { press: '2025 edition' }, { wait: 600 }],
    shows: ['version-picker'],
  },
  {
    name: 'not for this learner',
    arrange: ({ orders }) => orders.withdrawModule(118),
    route,
    params: notified(118),
    shows: ['Try Again'],
  },
  { name: 'sharing', route, params: listed(118), steps: [{ press: 'Share' }], shows: ['Share External'] },
];
