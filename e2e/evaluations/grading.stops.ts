import type { Stop } from '../stops/Stop';

const REPORT = 59001;

export const stops: Stop[] = [
  {
    name: 'to grade',
    user: 'mateo',
    route: 'PendingAssessmentFeedbacks',
    steps: [{ press: 'Site Report: Hotel Meridian' }],
    shows: ['Reportees attempted', 'History'],
  },
  {
    name: 'one assessment',
    user: 'mateo',
    route: 'AssessmentEvaluationTabView',
    params: { assessment: { assessmentId: REPORT }, title: 'Site Report: Hotel Meridian' },
    shows: ['By users', 'By questions'],
  },
  {
    name: 'score sheet',
    user: 'mateo',
    route: 'AssessmentScoresheet',
    params: { assessmentId: REPORT },
    steps: [{ press: 'Wei Chen' }],
    shows: ['Evaluate, 02. What did you do, and in which order?'],
  },
  {
    name: 'rubrics',
    user: 'mateo',
    route: 'AssessmentFeedbackWebView',
    params: {
      assessmentId: REPORT,
      title: 'By users',
      userDetails: { userId: 2005, userName: 'Lucie Marchand' },
    },
    steps: [
      {
        pageSays: { type: 'open_rubrics_grading', message: { questionId: 90011, rubricsGrade: [] } },
        afterPress: 'Grade by rubrics',
      },
    ],
    shows: ['Names all three, with their distance', 'Proceed'],
  },
];
