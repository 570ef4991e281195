import { withOnly } from '../home/dashboardSteps';
import type { Step, Stop } from '../stops/Stop';

const ended = (name: string, shows: string, ...steps: Step[]): Stop => ({
  name,
  route: 'Gallery',
  params: { page: 'Attendance' },
  steps: [...steps, { wait: 500 }],
  shows: [shows],
});

export const stops: Stop[] = [
  {
    name: 'the scanner',
    arrange: ({ orders }) => orders.addClassrooms(),
    route: 'ClassroomModuleView',
    params: { selectedModule: { moduleId: 172, moduleType: 4 } },
    steps: [{ press: 'Scan QR Code' }, { wait: 500 }],
    shows: ['Close'],
  },
  {
    name: "home's scanner",
    // Behind it nobody scrolls, and a widget waits until it has been seen.
    arrange: withOnly(),
    steps: [{ press: 'Scan QR Code' }, { wait: 500 }],
    shows: ['Close'],
  },
  ended('counted', 'Session 1', { press: 'counted' }),
  ended('at the wrong place', 'Scan Again', { press: 'wrongPlace' }),
];
