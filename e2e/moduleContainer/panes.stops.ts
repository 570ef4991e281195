import type { Sandbox } from '../../sandbox/makeSandbox';
import type { Stop } from '../stops/Stop';

const inModule = (moduleId: number) =>
  ({ route: 'ActivitiesView', params: { selectedModule: { moduleId, moduleType: 1 } } }) as const;

const WITH_VERSIONS = { ...inModule(134), arrange: ({ orders }: Sandbox) => orders.publishVersions(134) };
const CERTIFICATE_ROW = 'Certificate for this Module is available';

export const stops: Stop[] = [
  { name: 'list: under way', ...inModule(101), shows: ['activity-row-1011', 'Completed', 'Next Activity'] },
  { name: 'list: in order, with locks', ...inModule(119), shows: ['activity-row-1197'] },
  {
    name: 'list: why it is locked',
    ...inModule(119),
    steps: [{ press: 'activity-row-1197' }],
    shows: ['This activity is locked. Please complete the previous activities first.'],
  },
  {
    name: 'list: no picture, long names, an optional activity',
    ...inModule(141),
    arrange({ orders }) {
      orders.changeModule(141, {
        name: 'Working Safely with Hazardous Substances in Warehouses, Laboratories and in Transit',
        moduleImageUrl: undefined,
      });
      orders.changeActivity(1411, {
        name: 'Reading a safety data sheet: the sixteen sections, and which of them matter in an emergency',
        isMandatory: false,
      });
    },
    shows: ['Optional'],
  },
  { name: 'list: attributes', ...inModule(101), steps: [{ press: 'Attributes' }] },
  { name: 'list: certificate', ...inModule(106), shows: [CERTIFICATE_ROW] },
  {
    name: 'list: survey',
    ...inModule(129),
    shows: ['Post-Module Survey is available for this Module'],
  },
  {
    name: 'launch pane',
    ...inModule(141),
    arrange: ({ orders }) => orders.giveTheme(141),
    steps: [{ wait: 600 }],
    shows: ['module-launch', 'Launch'],
  },
  {
    name: 'versions: the choice',
    ...WITH_VERSIONS,
    steps: [{ press: 'version-picker' }],
    shows: ['2024 edition'],
  },
  {
    name: 'versions: an older one',
    ...WITH_VERSIONS,
    steps: [{ press: 'version-picker' }, { press: '2025 edition' }],
    shows: ['You are viewing an older version. A newer version is available.'],
  },
  { name: 'sharing', ...inModule(101), steps: [{ press: 'Share' }], shows: ['Share External'] },
  {
    name: 'sharing: or leaving',
    ...inModule(134),
    arrange: ({ orders }) => orders.changeEnrolment(134, { enrollmentType: 2 }),
    steps: [{ press: 'More Options' }],
    shows: ['Un-Enroll'],
  },
  {
    name: "left: a partner's course",
    route: 'MaxedSingleWidgetView',
    params: { key: 2, title: 'My Modules' },
    arrange: ({ orders }) => orders.changeEnrolment(124, { enrollmentType: 2 }),
    steps: [
      { press: 'MOOC_MODULE_TAB' },
      { wait: 500 },
      { press: 'module-card-124' },
      { wait: 500 },
      { press: 'More Options' },
      { press: 'Un-Enroll' },
      { press: 'Yes' },
    ],
    shows: ['Un-Enrolled successfully', 'todo-list'],
  },
];
