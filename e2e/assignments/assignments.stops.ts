import { playerParams } from '../activities/playerParams';
import type { Sandbox } from '../../sandbox/makeSandbox';
import type { Records } from '../../sandbox/records/makeRecords';
import { SettingIds } from '../../sandbox/records/settings';
import type { Step, Stop } from '../stops/Stop';

const TEXT_ONLY = 1122;
const THREE_QUESTIONS = 1024;
const GRADED = 1113;
const FAILED = 1253;
const FILES_ONLY = 1345;

const NOTE =
  'Dear Mr Okafor,\n\nI replaced both filters today and flushed the tank. The water is safe to drink.';

const assignment = (activityId: number, user = 'asha'): Pick<Stop, 'user' | 'route' | 'params'> => ({
  user,
  route: 'RevampActivityView',
  params: (records: Records) => playerParams(records, activityId, user),
});

const textOnly = { ...assignment(TEXT_ONLY), arrange: ({ orders }: Sandbox) => orders.extendDueDate(112) };
const press = (...names: string[]): Step[] => names.flatMap((name) => [{ press: name }, { wait: 600 }]);
/** An assignment that is still to be graded opens with its criteria. */
const begin = press('Close');
const write: Step[] = [...begin, { type: NOTE, into: 'Response' }];
const toLastQuestion = [...begin, ...press('nextQuestion-1', 'nextQuestion-2')];

const withPrivacyControl = ({ orders }: Sandbox) =>
  orders.changeSetting(SettingIds.SECURITY_SETTINGS, { enablePrivacyControl: true });

export const stops: Stop[] = [
  { name: 'nothing written yet', ...textOnly, steps: begin, shows: ['Response', 'Save'] },
  { name: 'saved', ...textOnly, steps: [...write, ...press('Save')], shows: ['Saved'] },
  { name: 'handed in', ...textOnly, steps: [...write, ...press('Submit')], shows: ['assignmentSubmitted'] },
  { name: 'the grading criteria', ...assignment(THREE_QUESTIONS), shows: ['rubricElement-1'] },
  {
    name: "grading criteria that don't come",
    ...assignment(THREE_QUESTIONS),
    arrange: ({ orders }) => orders.fail('getAssignmentQuestionRubrics'),
    shows: ['Try Again'],
  },
  {
    name: 'the first of three',
    ...assignment(THREE_QUESTIONS),
    steps: begin,
    shows: ['Question Attachments'],
  },
  { name: 'a file is mandatory', ...assignment(THREE_QUESTIONS), steps: toLastQuestion, shows: ['Submit'] },
  {
    name: 'a file is uploaded',
    ...assignment(THREE_QUESTIONS),
    picks: { name: 'IMG_2041.jpg', mimeType: 'image/jpeg', size: 2048 },
    steps: [...toLastQuestion, ...press('addAttachment', 'Camera'), { wait: 1000 }, ...press('Upload')],
    shows: ['File uploaded successfully!'],
  },
  {
    name: 'the personal-data notice',
    ...assignment(FILES_ONLY),
    arrange: withPrivacyControl,
    steps: begin,
    shows: ['Do not disseminate Personally Identifiable Information'],
  },
  {
    name: 'more about personal data',
    ...assignment(FILES_ONLY),
    arrange: withPrivacyControl,
    steps: [...begin, ...press('Protection of PII')],
    shows: ['Okay'],
  },
  { name: 'passed', ...assignment(GRADED), shows: ['Score Card'] },
  { name: 'a graded answer', ...assignment(GRADED), steps: press('Questions'), shows: ['viewFeedback-1'] },
  {
    name: 'two evaluations',
    ...assignment(GRADED),
    steps: press('Questions', 'viewFeedback-1'),
    shows: ['evaluation-2'],
  },
  {
    name: "an evaluator's grades",
    ...assignment(GRADED),
    steps: press('Questions', 'viewFeedback-1', 'viewGrades-1'),
    shows: ['scoreMarker'],
  },
  { name: 'failed', ...assignment(FAILED), shows: ['reattempt'] },
  { name: 'another attempt?', ...assignment(FAILED), steps: press('reattempt'), shows: ['Yes'] },
  {
    name: 'another attempt',
    ...assignment(FAILED),
    steps: [...press('reattempt', 'Yes'), ...begin],
    shows: ['Save'],
  },
  {
    name: 'comments without grades',
    ...assignment(1233, 'mateo'),
    steps: press('viewFeedback-1'),
    shows: ['evaluation-1'],
  },
  {
    name: 'points without a total',
    ...assignment(1271, 'kenji'),
    arrange({ orders }) {
      orders.changeUser('kenji', { hasSecondFactor: false });
      orders.gradeAnswer(12711, 7, { userName: 'kenji' });
    },
    shows: ['Your scorecard'],
  },
];
