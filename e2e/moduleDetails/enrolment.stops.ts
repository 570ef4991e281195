import { moduleFor } from '../../sandbox/records/moduleAnswers';
import { recordOf } from '../stops/params';
import type { Stop } from '../stops/Stop';

const details = (moduleId: number, user = 'asha'): Partial<Stop> => ({
  user,
  route: 'ModuleDetailsView',
  params: (records) => ({ moduleData: recordOf('LearnerModule', moduleFor(records, moduleId, user)) }),
});
const priced = (user: string): Partial<Stop> => ({
  ...details(135, user),
  arrange: ({ orders }) => orders.openWallet(),
});

const ENROL = { press: 'Enroll Now' };
const recharge = (amount: string) => [
  ENROL,
  { press: 'Recharge' },
  { type: amount, into: 'Recharge Amount' },
];

export const stops: Stop[] = [
  { name: 'enrolled', ...details(118), steps: [ENROL], shows: ['Learn Now'] },
  {
    name: 'enrolled, with a new skill',
    ...details(130, 'mateo'),
    steps: [ENROL],
    shows: ['A Fridge in Reverse'],
  },
  { name: 'approval asked for', ...details(117), steps: [{ press: 'Go to Udemy' }], shows: ['Okay'] },
  { name: 'the cost', ...priced('mateo'), steps: [ENROL], shows: ['Balance after enrolment'] },
  {
    name: 'paid',
    ...priced('mateo'),
    steps: [ENROL, { press: 'Enroll' }],
    shows: ['Volts, Ohms and Continuity'],
  },
  { name: 'too little in the wallet', ...priced('asha'), steps: [ENROL], shows: ['Insufficient'] },
  { name: 'the amount of a recharge', ...priced('asha'), steps: recharge('50'), shows: ['Proceed'] },
  {
    name: 'a recharge is refused',
    ...priced('asha'),
    steps: [...recharge('9000'), { press: 'Proceed' }],
    shows: ['Enter an amount from 1 to 5000.'],
  },
  {
    name: 'the payment page',
    ...priced('asha'),
    steps: [...recharge('50'), { press: 'Proceed' }],
    shows: ['embedded-page'],
  },
];
