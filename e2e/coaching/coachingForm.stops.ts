import type { Stop } from '../stops/Stop';

const REPORTEE = { userId: 1001, userName: 'Asha Rao', userImageUrl: '' };
const METRICS = [
  { metricId: 41, metricName: 'First-Time Fix' },
  { metricId: 44, metricName: 'Spare Parts Returned Within Two Working Days' },
];

export const stops: Stop[] = [
  {
    name: 'a new coaching',
    user: 'mateo',
    route: 'CoachingCreationView',
    params: {
      reporteeItem: REPORTEE,
      kpiMetricSummaryItem: { metricScore: 53.6 },
      primaryMetricName: 'First-Time Fix',
      metricType: METRICS,
      mappingId: 1,
    },
    picks: { name: 'Pressure test.jpg', mimeType: 'image/jpeg', size: 20_000 },
    steps: [
      { type: 'Finds the leak before the customer has finished.', into: "Learner's Strength" },
      { press: 'Any attachment' },
      { wait: 500 },
      { press: 'Upload' },
    ],
    shows: ['View coaching set (2)', 'Pressure_test.jpg'],
  },
  {
    name: 'a saved coaching',
    user: 'mateo',
    route: 'CoachingCreationView',
    params: { reporteeItem: REPORTEE, coachingId: 81, userDetail: { coachingId: 81 } },
    shows: ['Flushing_the_Filters.mp4', 'Calming_a_Conversation.pdf'],
  },
  {
    name: 'by skills',
    user: 'mateo',
    route: 'Gallery',
    params: { page: 'PerformanceCoaching' },
    steps: [{ press: 'Opportunities' }, { press: 'Working Safely' }, { wait: 500 }],
    shows: ['Recommended learning experiences'],
  },
];
