import { quizTexts, SERVICE_SAVE } from '../../sandbox/quizzes/quizTexts';
import { takingQuiz } from '../quiz/takingQuiz';
import type { Step, Stop } from '../stops/Stop';

const INBOX = 1153;
const TIMED = 1631;
const REVEALING = 1632;
const BOTH_SETTINGS_OFF = 1634;
const THREE_LANGUAGES = 1635;

const START = { press: 'Start Quiz' };
const MOVED = { wait: 700 };

const answeringWithExplanations = (quizId: number): Step[] =>
  quizTexts(quizId).flatMap(({ right }, index, all) => [
    { press: right },
    { press: 'Submit' },
    { press: 'See Explanation' },
    { press: index < all.length - 1 ? 'Next' : 'Submit' },
    MOVED,
  ]);

export const stops: Stop[] = [
  { name: 'instructions', ...takingQuiz(INBOX), shows: ['Are you ready', 'Instructions'] },
  {
    name: 'all instructions, dark',
    ...takingQuiz(REVEALING, ({ orders }) =>
      orders.changeQuiz(REVEALING, {
        customInstructions:
          '<p>Answer <b>on your own</b>. The installation manual may stay open beside you.</p>',
      }),
    ),
    steps: [{ press: 'Dark Mode' }],
    shows: ['Instructions'],
  },
  {
    name: "the quiz doesn't come",
    ...takingQuiz(INBOX, ({ orders }) => orders.fail('processing-status')),
    shows: ['Try Again'],
  },
  {
    name: "the instructions don't come",
    ...takingQuiz(INBOX, ({ orders }) => orders.fail('instruction')),
    shows: ['Try Again', 'Start Quiz'],
  },
  { name: 'languages', ...takingQuiz(THREE_LANGUAGES), shows: ['Choose your language', 'Français'] },
  {
    name: 'on another device',
    ...takingQuiz(INBOX, ({ orders }) => orders.beginQuiz(INBOX, { isElsewhere: true })),
    shows: ['Okay'],
  },
  { name: 'a timed quiz begins', ...takingQuiz(TIMED), steps: [START], shows: ['Submit Quiz', 'Next'] },
  {
    name: 'resumed at the third question',
    ...takingQuiz(INBOX, ({ orders }) => orders.beginQuiz(INBOX)),
    shows: [quizTexts(INBOX)[2]!.question, 'Prev'],
  },
  {
    name: 'a save by Next fails',
    ...takingQuiz(INBOX, ({ orders }) => orders.fail(SERVICE_SAVE)),
    steps: [START, { press: quizTexts(INBOX)[0]!.right }, { press: 'Next' }],
    shows: [quizTexts(INBOX)[0]!.question],
  },
  {
    name: 'every answer final, taken to its end',
    ...takingQuiz(BOTH_SETTINGS_OFF),
    steps: [START, ...answeringWithExplanations(BOTH_SETTINGS_OFF)],
    shows: ['Your Score'],
  },
  {
    name: 'the questions without their player',
    route: 'NewObjectiveQuizQuestionView',
    shows: ['Not available'],
  },
];
