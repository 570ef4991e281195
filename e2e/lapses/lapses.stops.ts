import type { Stop } from '../stops/Stop';

export const stops: Stop[] = [
  {
    name: 'a defect',
    route: 'LapseHistory',
    steps: [{ press: 'You have not updated the scan in Nozivin app at doorstep of customer location' }],
    shows: ['Defect Description'],
  },
  {
    name: 'the alert at home',
    arrange: ({ records }) => void (records.organisation.dbPointer = 'RupalerIndia2022'),
    steps: [{ wait: 1500 }],
    shows: ['Defect Alert', 'History'],
  },
];
