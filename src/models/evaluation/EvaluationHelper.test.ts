import { applyDefaultTerms } from '@/language/defaultTerms';
import { EvaluationTypes as Types } from '@/models/codes/evaluationCodes';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme, type ThemeKey } from '@/theme/CurrentTheme';

import { EvaluationHelper as Helper } from './EvaluationHelper';

beforeAll(() => applyDefaultTerms());

interface Kind {
  type: number;
  category?: number;
  ojtRole?: string;
  isAssessment?: boolean;
}

test.each<[Kind, string, string, ThemeKey, string]>([
  [
    { type: Types.MODULE_FEEDBACK, category: 2 },
    'Module Survey',
    'moduleSurvey',
    'MODULE_SURVEY_COLOR',
    'Take Survey',
  ],
  [
    { type: Types.FEEDBACK_360_DEGREE, category: 2 },
    'Peer Feedback',
    'peerFeedback',
    'PEER_COLOR',
    'Provide Feedback',
  ],
  [
    { type: Types.FEEDBACK_360_DEGREE, category: 0 },
    'Standalone Survey',
    'standaloneSurvey',
    'STANDALONE_SURVEY_COLOR',
    'Provide Feedback',
  ],
  [
    { type: Types.OJT_EVALUATION, ojtRole: 'CONDUCT' },
    'On-the-job Trainings to conduct',
    'ojtWithBg',
    'OJT_COLOR',
    'Start On-the-job Training',
  ],
  [
    { type: Types.GENERAL_FEEDBACK, isAssessment: true },
    'Assessments',
    'assessmentFeedback',
    'ASSESSMENT_FEEDBACK',
    'Evaluate',
  ],
  [
    { type: Types.APPROVAL_LEARNER },
    'Learning Requests',
    'learnerApprovalRequestsIcon',
    'APPROVAL_WORKFLOW_COLOR',
    'See all',
  ],
  [
    { type: Types.APPROVAL_APPROVER },
    'Requests to Approve',
    'approvalApproverIcon',
    'APPROVAL_WORKFLOW_COLOR',
    'Take action',
  ],
  [
    { type: Types.APPROVAL_APPROVER, ojtRole: 'TAKE' },
    'On-the-job Trainings to attend',
    'approvalApproverIcon',
    'APPROVAL_WORKFLOW_COLOR',
    'View On-the-job Training ',
  ],
])('%j is shown as "%s"', ({ type, category, ojtRole, isAssessment }, title, drawing, color, button) => {
  const isOjt = !!ojtRole;
  expect([
    Helper.getEvaluationCategoryText(category, type, isOjt, ojtRole, isAssessment),
    Helper.getEvaluationCategoryIcon(category, type, isOjt, isAssessment),
    Helper.getEvaluationCategoryIconColor(category, type, isOjt, isAssessment),
    Helper.getButtonText(type === Types.FEEDBACK_360_DEGREE, isOjt, ojtRole, isAssessment, type),
  ]).toEqual([title, drawing, CurrentTheme.Theme[color], button]);
});

test('only 360-degree feedback has sides', () => {
  expect([4, 5].map(Helper.getEvaluationCategoryShortText)).toEqual(['Manager', undefined]);
  expect(Helper.getEvaluationCategoryWithoutBgIcon(4, Types.FEEDBACK_360_DEGREE)).toBe(
    AppImages.managerWithoutBg,
  );
  expect(Helper.getEvaluationCategoryWithoutBgIcon(4, Types.MODULE_FEEDBACK)).toBe(
    AppImages.standaloneSurveyWithoutBg,
  );
});

test("avatar colours don't wrap round", () => {
  const { AVATAR_COLOR_1, AVATAR_COLOR_8, PRIMARYCOLOR } = CurrentTheme.Theme;
  expect([0, 7, 8].map(Helper.getAvatarColor)).toEqual([AVATAR_COLOR_1, AVATAR_COLOR_8, PRIMARYCOLOR]);
});

test('event data is left to parse only when it is the text of an object, a list or null', () => {
  expect(['{}', '[]', 'null', '42', 'abc', '', {}].filter(Helper.isEventDataJSONOrNot)).toEqual([
    '{}',
    '[]',
    'null',
  ]);
});

test('the sort sheets offer their options in order', () => {
  expect([true, false].map((isPending) => Helper.sortOptions(isPending)[2])).toEqual([
    { key: 'dueDate', display: 'Due Date' },
    { key: 'completionDate', display: 'Completion Date' },
  ]);
  expect(Helper.sortOptionsMySkillLearning().map(({ display }) => display)).toEqual([
    'Skill Name (A-Z)',
    'Skill Name (Z-A)',
    'Enrollment Date (Ascending)',
    'Enrollment Date (Descending)',
    'Due Date (Descending)',
    'Due Date (Ascending)',
  ]);
});

describe('sorting', () => {
  const surveys = () => [
    { id: 'b', evaluationName: 'b', evaluationEndDate: '2026-03-09', completedOn: '2026-02-03' },
    { id: 'a', evaluationName: 'a', evaluationEndDate: null, completedOn: '2026-02-02' },
    { id: 'C', evaluationName: 'C', evaluationEndDate: '2026-03-01', completedOn: '2026-02-01' },
    { id: '?', evaluationStatus: 1 },
  ];
  const skills = () => [
    { id: '?' },
    { id: 'a', name: 'a', publishDate: '2026-01-02', moduleDueDate: '2026-03-01' },
    { id: 'B', name: 'B', publishDate: '2026-01-01', moduleDueDate: '2026-03-09' },
    { id: 'c', name: 'c', publishDate: '2026-01-03', moduleDueDate: '2026-03-05', isSkillPinned: true },
  ];
  const order = (list?: { id: string }[]) => list?.map(({ id }) => id).join('');

  test.each([
    ['aToZ', true, '?abC'],
    ['zToA', true, 'Cba?'],
    ['dueDate', true, 'bCa?'],
    ['completionDate', false, '?Cab'],
  ])('surveys by %s', (key, isPending, expected) => {
    expect(order(Helper.sortSurveys(key, surveys(), isPending))).toBe(expected);
  });

  test('surveys of both states: completed first, then the latest due', () => {
    const list = surveys().reverse();
    Helper.sortSurveyByDueDate(list);
    expect(order(list)).toBe('?bCa');
  });

  test.each([
    ['aToZ', 'c?Ba', '?aBc'],
    ['zToA', 'caB?', 'cBa?'],
    ['enrollmentDateAscending', undefined, 'Bac?'],
    ['enrollmentDateDescending', undefined, 'caB?'],
    ['dueDateAscending', undefined, 'acB?'],
    ['dueDateDescending', undefined, 'Bca?'],
    ['unknown', undefined, undefined],
  ])('skills and their learning by %s', (key, ofSkills, ofLearning) => {
    expect(order(Helper.sortSkillListView(key, skills()))).toBe(ofSkills);
    expect(order(Helper.sortMySkillLearning(key, skills()))).toBe(ofLearning);
  });
});
