import type { Sandbox } from '../../sandbox/makeSandbox';
import { quizTexts } from '../../sandbox/quizzes/quizTexts';
import { takingQuiz } from '../quiz/takingQuiz';
import type { Step, Stop } from '../stops/Stop';

type Progress = Parameters<Sandbox['orders']['beginQuiz']>[1];

const TEN_MINUTES = 1034;
const TWO_SECTIONS = 1153;
const TWO_MINUTES = 1631;
const EXPLAINED = 1632;
const HIDDEN_RESULTS = 1636;
const PASS_NEEDED = 1637;
const HUNDRED = 1638;
const PICTURE_OPTIONS = 1639;

const resuming = (quizId: number, progress?: Progress) =>
  takingQuiz(quizId, ({ orders }) => orders.beginQuiz(quizId, progress));

const DARK: Step[] = [{ press: 'Instructions' }, { press: 'Dark Mode' }, { press: 'Close' }, { wait: 600 }];
const PALETTE: Step = { press: 'touchable-palette' };
const SUBMIT: Step[] = [{ press: 'Submit Quiz' }, { press: 'Yes' }];
const WRONG_ANSWER: Step[] = [{ press: quizTexts(EXPLAINED)[1]!.wrong }, { press: 'Submit' }];

const inBothThemes = (stop: Stop): Stop[] => [
  stop,
  { ...stop, name: `${stop.name}, dark`, steps: [...DARK, ...(stop.steps ?? [])] },
];

const themed: Stop[] = [
  {
    name: 'a chosen option',
    ...resuming(TWO_SECTIONS),
    steps: [{ press: quizTexts(TWO_SECTIONS)[2]!.right }],
    shows: ['Safety'],
  },
  {
    name: 'a wrong answer',
    ...resuming(EXPLAINED, { answers: [[2]] }),
    steps: WRONG_ANSWER,
    shows: ['See Explanation'],
  },
  {
    name: 'its explanation',
    ...resuming(EXPLAINED, { answers: [[2]] }),
    steps: [...WRONG_ANSWER, { press: 'See Explanation' }],
    shows: ['Next'],
  },
  { name: 'the palette', ...resuming(TWO_SECTIONS), steps: [PALETTE], shows: ['Basics', 'Unattempted'] },
  {
    name: 'the question before the submission',
    ...resuming(TEN_MINUTES, { secondsLeft: 400 }),
    steps: [{ press: 'Submit Quiz' }],
    shows: ['Cancel'],
  },
  {
    name: 'the information sheet',
    ...resuming(TWO_SECTIONS),
    steps: [{ press: 'Instructions' }],
    shows: ['instruction-text'],
  },
  {
    name: 'passed',
    ...resuming(TWO_SECTIONS, { answers: [[2], [1], [3], [1], [1], [1]] }),
    steps: SUBMIT,
    shows: ['Your Score', 'Review Questions'],
  },
];

export const stops: Stop[] = [
  ...themed.flatMap(inBothThemes),
  {
    name: 'passed, after a notification',
    platform: 'android',
    ...resuming(TWO_SECTIONS, { answers: [[2], [1], [3], [1], [1], [1]] }),
    steps: [...SUBMIT, { open: 'CalendarView' }, { back: true }],
    shows: ['Your Score'],
  },
  { name: 'a question with a picture', ...resuming(HUNDRED), shows: ['touchable-palette'] },
  { name: 'the clock', ...resuming(TEN_MINUTES, { secondsLeft: 400 }), shows: ['quizTimer'] },
  { name: 'pictures as options', ...resuming(PICTURE_OPTIONS, { answers: [[2]] }), shows: ['Submit'] },
  {
    name: 'several right options',
    ...resuming(HIDDEN_RESULTS, { answers: [[2]] }),
    shows: ['There are more than 1 correct options'],
  },
  {
    name: 'a question without options, when all must be answered',
    ...resuming(HIDDEN_RESULTS, { answers: [[2], [1, 2], [1, 3, 4]] }),
    shows: ['Question 4/4', 'Submit'],
  },
  {
    name: 'a quiz that ends with it',
    ...resuming(HIDDEN_RESULTS, { answers: [[2], [1, 2], [1, 3, 4]] }),
    steps: [{ press: 'Submit' }],
    shows: ['scoreCardTick'],
  },
  {
    name: 'the palette with verdicts',
    ...resuming(EXPLAINED, { answers: [[2], [2]] }),
    steps: [PALETTE],
    shows: ['Unattempted'],
  },
  {
    name: 'the palette of a hundred questions',
    ...resuming(HUNDRED, { answers: Array.from({ length: 61 }, () => [1]) }),
    steps: [PALETTE],
    shows: ['currentQuestionCircle'],
  },
  {
    name: 'the time is up and the submission fails',
    ...resuming(TWO_MINUTES, { secondsLeft: 0 }),
    steps: [{ order: ({ orders }) => orders.fail('submit-all', 500) }, { press: 'Okay' }],
    shows: ['Leave'],
  },
  {
    name: 'failed twice, with the details',
    ...takingQuiz(PASS_NEEDED, ({ orders }) => {
      orders.failQuiz(PASS_NEEDED);
      orders.failQuiz(PASS_NEEDED);
    }),
    steps: [{ press: 'See All Details' }, { wait: 500 }],
    shows: ['Percentage'],
  },
  {
    name: 'failed, with review and re-attempt',
    ...takingQuiz(TWO_SECTIONS, ({ orders }) => orders.failQuiz(TWO_SECTIONS)),
    shows: ['Unfortunately, you did not pass the quiz', 'Review Questions'],
  },
  {
    name: 'a result that is not published',
    ...takingQuiz(HIDDEN_RESULTS, ({ orders }) => orders.passQuiz(HIDDEN_RESULTS)),
    shows: ['scoreCardTick'],
  },
];
