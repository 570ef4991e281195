import type { Stop } from '../stops/Stop';

const route = 'ClassroomModuleView';
const module = (moduleId: number) => ({ selectedModule: { moduleId, moduleType: 4 } });

const LONG = 'Brandschutzhelferausbildung für Niederlassungsleiterinnen und Niederlassungsleiter, Gruppe Süd';

export const stops: Stop[] = [
  { name: 'online sessions to come', route, params: module(139), shows: ['Join Now', 'Un-Enroll'] },
  {
    name: 'today',
    arrange({ orders }) {
      orders.moveBatch(1051, -1);
    },
    route,
    params: module(105),
    steps: [{ press: 'Trainer' }],
    shows: ['Scan QR Code'],
  },
  {
    name: 'today, without sessions',
    arrange: ({ orders }) => orders.addClassrooms(),
    route,
    params: module(172),
    shows: ['Scan QR Code', 'Unmarked'],
  },
  {
    name: 'over, with a survey',
    arrange: ({ orders }) => orders.addEvaluation(110),
    route,
    params: module(110),
    shows: ['Take Survey', 'Session Ended'],
  },
  {
    name: 'long names, with a map',
    settings: { GOOGLE_MAPS_ANDROID_KEY: 'a-key', GOOGLE_MAPS_IOS_KEY: 'a-key' },
    arrange: ({ orders }) =>
      orders.changeBatch(1051, { batchName: LONG, meta: { venue: `${LONG}, https://maps.example/r2` } }),
    route,
    params: module(105),
  },
  {
    name: 'training materials',
    route,
    params: module(110),
    steps: [{ press: 'ActivitiesTabItem' }],
    shows: ['Post-Reads'],
  },
  {
    name: 'learners',
    route,
    params: module(139),
    steps: [{ press: 'UsersTabView' }],
  },
  {
    name: 'attachments',
    route,
    params: module(105),
    steps: [{ press: 'View Attachments' }],
    shows: ['Attachments:'],
  },
  {
    name: 'withdrawn',
    arrange: ({ orders }) => orders.withdrawModule(105),
    route,
    params: module(105),
    shows: ['Go back'],
  },
];
