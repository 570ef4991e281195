import type { Sandbox } from '../../sandbox/makeSandbox';
import { SEEN } from '../home/dashboardSteps';
import type { Step, Stop } from '../stops/Stop';

/** What Tara does while the learner is in her class. */
const tara = (act: (orders: Sandbox['orders']) => void): Step[] => [
  { order: ({ orders }) => act(orders) },
  { wait: 1500 },
];

const inClass = (...steps: Step[]): Pick<Stop, 'arrange' | 'steps'> => ({
  arrange: ({ orders }) => orders.startLiveSession(132),
  steps: [
    SEEN,
    SEEN,
    { press: 'Join' },
    { wait: 1000 },
    { pageSays: { type: 'tovrin_live_init_complete' } },
    { wait: 1000 },
    ...steps,
  ],
});

export const stops: Stop[] = [
  {
    name: 'her picture, and the learner speaking',
    ...inClass(
      ...tara((orders) => orders.broadcast()),
      ...tara((orders) => orders.broadcast()),
      { wait: 1000 },
      ...tara((orders) => orders.switchMicrophone()),
    ),
    shows: ['Microphone', 'Reconnect', 'Tap to turn off video...'],
    // The video service's own library reports each session to its maker.
    accepts: ['XMLHttpRequest is simulated for forms only'],
  },
  {
    name: 'a chat that the instructor has closed',
    ...inClass(
      ...tara((orders) => orders.writeInClass('The price list is on the last page of your handout.')),
      ...tara((orders) => orders.blockClassChat()),
      { press: 'Fine' },
      { wait: 500 },
      { press: 'Message' },
      { wait: 1500 },
    ),
    shows: ['Instructor has blocked you from sending messages here'],
  },
  {
    name: 'whom she can write to',
    ...inClass({ press: 'Messages' }, { wait: 500 }, { press: 'Private Chat' }, { wait: 1500 }),
    shows: ['Search User', 'Tara Okafor'],
  },
  {
    name: 'a private conversation',
    ...inClass(
      ...tara((orders) => orders.writeInClass('Do you have the new price list?', { to: 'asha' })),
      { type: 'Not yet, could you send it once more?', into: 'Write a message' },
      { press: 'Send' },
      { wait: 500 },
    ),
    shows: ['Do you have the new price list?'],
  },
];
