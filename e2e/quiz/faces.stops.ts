import type { Sandbox } from '../../sandbox/makeSandbox';
import { quizTexts } from '../../sandbox/quizzes/quizTexts';
import type { Records } from '../../sandbox/records/makeRecords';
import { moduleWithActivitiesFor } from '../../sandbox/records/moduleAnswers';
import { recordOf } from '../stops/params';
import type { Step, Stop } from '../stops/Stop';
import { takingQuiz } from './takingQuiz';

const PLAIN = 1015;
const THREE_LANGUAGES = 1077;
const PICTURES = 1611;
const SELF_REVEALING = 1613;
const THREE_ATTEMPTS = 1617;
const PROCTORED = 1619;
const WITHOUT_POINTS = 1621;
const BEAT_SCORE = 1624;
const HIDDEN_RESULTS = 1625;

const after = (quizId: number, order: (orders: Sandbox['orders'], quizId: number) => unknown) =>
  takingQuiz(quizId, ({ orders }) => void order(orders, quizId));
const passed = (quizId: number) => after(quizId, (orders) => orders.passQuiz(quizId));
const failed = (quizId: number) => after(quizId, (orders) => orders.failQuiz(quizId));
const begun = (quizId: number, answers: number[][]) =>
  after(quizId, (orders) => orders.beginQuiz(quizId, { answers }));

const inThreeLanguages = {
  ...takingQuiz(THREE_LANGUAGES),
  params(records: Records) {
    const { activities } = moduleWithActivitiesFor(records, 107);
    const activity = activities.find(({ activityId }) => activityId === THREE_LANGUAGES)!;
    const activityVariantsInfo = ['en', 'fr', 'in-hi'].map((contentLanguage, index) => ({
      activityId: THREE_LANGUAGES + index,
      contentLanguage,
    }));
    return { activity: recordOf('Activity', activity), moduleId: 107, activityVariantsInfo };
  },
};

const choose = (quizId: number, question: number, which: 'right' | 'wrong'): Step => ({
  press: quizTexts(quizId)[question]![which],
});

export const stops: Stop[] = [
  { name: 'instructions', ...takingQuiz(PLAIN), shows: ['Quiz Instructions', 'Unlimited', 'Start Now'] },
  {
    name: 'instructions with rules',
    ...takingQuiz(SELF_REVEALING),
    shows: ['This is a self-revealing quiz.'],
  },
  { name: 'instructions with languages', ...inThreeLanguages, shows: ['Choose your language'] },
  { name: 'the languages', ...inThreeLanguages, steps: [{ press: 'quizLanguage' }] },
  {
    name: 'a start that fails',
    ...after(PLAIN, (orders) => orders.fail(/startParticipantQuiz/, 500)),
    steps: [{ press: 'Start Now' }],
    shows: ['Something went wrong'],
  },

  { name: 'an option chosen', ...begun(PLAIN, []), steps: [choose(PLAIN, 0, 'right')], shows: ['Next'] },
  { name: 'a question with a picture', ...begun(PICTURES, []), shows: ['Next'] },
  {
    name: 'options with pictures',
    ...begun(PICTURES, [[2]]),
    steps: [{ press: 'optionA' }],
    shows: ['Next'],
  },
  {
    name: 'a picture in full',
    ...begun(PICTURES, []),
    steps: [{ press: 'Full screen' }],
    shows: ['zoomableImage'],
  },
  { name: 'several right answers', ...begun(SELF_REVEALING, [[2]]), shows: ['Submit Answer'] },
  {
    name: 'a right answer revealed',
    ...begun(SELF_REVEALING, []),
    steps: [choose(SELF_REVEALING, 0, 'right'), { press: 'Submit Answer' }],
    shows: ['Spot On! Your answer is correct.'],
  },
  {
    name: 'a wrong answer revealed',
    ...begun(SELF_REVEALING, [[2]]),
    steps: [{ press: 'optionA' }, { press: 'optionC' }, { press: 'Submit Answer' }],
    shows: ['View Explanation'],
  },
  {
    name: 'an explanation',
    ...begun(SELF_REVEALING, []),
    steps: [choose(SELF_REVEALING, 0, 'wrong'), { press: 'Submit Answer' }, { press: 'View Explanation' }],
    shows: ['Explanation'],
  },

  { name: 'passed', ...passed(PLAIN), shows: ['Your (%) Score', '4 / 5', 'Review One-by-One'] },
  { name: 'failed', ...failed(THREE_ATTEMPTS), shows: ['Wrong'] },
  {
    name: 'marking scheme and breakup',
    ...passed(BEAT_SCORE),
    steps: [{ press: 'Marking scheme' }, { press: 'Score Breakup' }],
    shows: ['Beat Score'],
  },
  {
    name: 'what beating the score means',
    ...passed(BEAT_SCORE),
    steps: [{ press: 'beatScoreInfo' }],
    shows: ['Close'],
  },
  {
    name: 'before another attempt',
    ...failed(BEAT_SCORE),
    steps: [{ press: 'Reattempt' }],
    shows: ['Proceed'],
  },
  { name: 'without points', ...passed(WITHOUT_POINTS), shows: ['Thank you for submitting your response'] },
  {
    name: 'results hidden',
    ...passed(HIDDEN_RESULTS),
    shows: ['Thank you for submitting the Quiz / Assessment.'],
  },

  { name: 'the rules of a proctored quiz', ...takingQuiz(PROCTORED), shows: ['Proctored Quiz', 'Next'] },
  {
    name: 'no face registered',
    ...after(PROCTORED, (orders) => orders.setFaceStatus(1)),
    shows: ['Verification Required', 'Begin'],
  },
  { name: 'watched', ...begun(PROCTORED, []), steps: [{ wait: 1000 }], shows: ['cameraBadge'] },
  {
    name: 'warned',
    ...begun(PROCTORED, []),
    steps: [
      { order: ({ orders }) => orders.showToCamera({ book: true, faceMatched: false }) },
      { wait: 6500 },
    ],
    shows: ['cameraBadge'],
  },
  {
    name: 'the identity result',
    ...begun(PROCTORED, [[2], [1], [3]]),
    steps: [{ wait: 1500 }, { press: 'Submit' }, { press: 'Yes' }],
    shows: ['Marking scheme'],
  },
];
