import { moduleFor } from '../../sandbox/records/moduleAnswers';
import { recordOf } from '../stops/params';
import type { Stop } from '../stops/Stop';

const batchesOf = (moduleId: number, user = 'asha'): Partial<Stop> => ({
  user,
  route: 'ModuleDetailsView',
  params: (records) => ({ moduleData: recordOf('LearnerModule', moduleFor(records, moduleId, user)) }),
  steps: [{ press: 'BatchesTabView' }],
});

const change: Partial<Stop> = {
  arrange: ({ orders }) => orders.changeEnrolment(105, { enrollmentType: 2 }),
  route: 'ChangeBatchView',
  params: (records) => ({ moduleData: recordOf('LearnerModule', moduleFor(records, 105)) }),
};

export const stops: Stop[] = [
  {
    name: "a manager's choice",
    ...batchesOf(105, 'mateo'),
    shows: ['Seats available: 4', 'Enroll My Reportees'],
  },
  {
    name: 'the batches of every kind',
    arrange: ({ orders }) => orders.addClassrooms(),
    ...batchesOf(171),
    shows: ['Surat, Full Day'],
  },
  {
    name: 'the special ones',
    arrange: ({ orders }) => orders.addClassrooms(),
    ...batchesOf(171),
    steps: [
      { press: 'BatchesTabView' },
      { wait: 500 },
      { press: 'Sort' },
      { press: 'Oldest First' },
      { wait: 500 },
    ],
    shows: ['Registrations Closed'],
  },
  {
    name: 'enrolled, with its sessions',
    ...batchesOf(139),
    steps: [{ press: 'BatchesTabView' }, { wait: 1000 }, { press: 'View Sessions' }],
    shows: ['Learn Now', 'Join Now'],
  },
  { name: 'full, with a waiting list', ...batchesOf(138, 'tara'), shows: ['Waitlist yourself!'] },
  { name: 'a change of batch', ...change, shows: ['Seats available: 9', 'Learn Now', 'Enroll Now'] },
  {
    name: 'changed',
    ...change,
    steps: [{ press: 'Enroll Now' }, { wait: 500 }],
    shows: ['Seats available: 8', 'Seats available: 5'],
  },
  {
    name: 'a conflict',
    arrange({ orders }) {
      orders.changeEnrolment(105, { enrollmentType: 2 });
      orders.giveSeat(1271);
      orders.moveBatch(1271, 12 * 24);
      orders.moveBatch(1052, 12 * 24);
    },
    route: change.route,
    params: change.params,
    steps: [{ press: 'Enroll Now' }, { wait: 500 }],
    shows: ['Confirmation'],
  },
  {
    name: 'nothing found',
    ...batchesOf(105),
    steps: [{ press: 'BatchesTabView' }, { wait: 1000 }, { type: 'Goa', into: 'Search' }, { wait: 3000 }],
    shows: ['No result found'],
  },
];
