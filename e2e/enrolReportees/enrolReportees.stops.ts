import { moduleFor } from '../../sandbox/records/moduleAnswers';
import { recordOf } from '../stops/params';
import type { Stop } from '../stops/Stop';

const ONLY_THE_WEST = { isSelfEnrollmentAllowed: true, udfValues: [{ fieldId: 3, listItemId: 2 }] };

const people = {
  user: 'mateo',
  route: 'EnrollReporteesToModule',
  arrange({ orders }) {
    orders.changeModule(101, { discoverabilityData: ONLY_THE_WEST });
  },
  params: (records) => ({ moduleData: recordOf('LearnerModule', moduleFor(records, 101, 'mateo')) }),
} satisfies Partial<Stop>;

export const stops: Stop[] = [
  { name: 'my people', ...people, shows: ['This Learner is already enrolled in this Module'] },
  { name: 'by region', ...people, steps: [{ press: 'Filter' }], shows: ['North', 'Apply'] },
];
