import { SEEN, withOnly } from '../home/dashboardSteps';
import type { Stop } from '../stops/Stop';

export const stops: Stop[] = [
  {
    name: 'home: what waits',
    arrange: withOnly('peopleEvaluations'),
    steps: [SEEN],
    shows: ['Standalone Survey'],
  },
  {
    name: 'full screen: what waits',
    route: 'MaxedSingleWidgetView',
    params: { key: 14, title: 'Evaluation & Surveys' },
    shows: ['Standalone Survey'],
  },
  {
    name: 'surveys: pending',
    route: 'StandaloneSurveyListView',
    shows: ['Take Now'],
  },
  {
    name: 'feedback',
    route: 'FeedbackView',
    params: {
      evaluation: { evaluationType: 2, evaluationCategory: 2 },
      evaluationGroups: [1, 2, 3].map((evaluationCategory) => ({ evaluationType: 2, evaluationCategory })),
    },
    shows: ['& 2 More'],
  },
  {
    name: 'surveys: completed',
    route: 'StandaloneSurveyListView',
    steps: [{ press: 'Completed' }],
  },
];
