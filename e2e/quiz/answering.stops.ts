import type { Sandbox } from '../../sandbox/makeSandbox';
import { quizTexts } from '../../sandbox/quizzes/quizTexts';
import type { Step, Stop } from '../stops/Stop';
import { takingQuiz } from './takingQuiz';

type Progress = Parameters<Sandbox['orders']['beginQuiz']>[1];

const PLAIN = 1015;
const TEN_MINUTES = 1344;
const ONE_MINUTE = 1612;
const SELF_REVEALING = 1613;
const FORWARD_ONLY = 1614;
const NO_PARTIAL_SUBMISSION = 1616;
const TWO_HUNDRED = 1622;
const MIXED = 1626;
const SUBMISSION = 'submitQuizResponsesForParticipant';

/** Asha comes back to an attempt that she has begun. */
const resuming = (quizId: number, progress?: Progress, alsoArrange?: Stop['arrange']) =>
  takingQuiz(quizId, (sandbox) => {
    sandbox.orders.beginQuiz(quizId, progress);
    alsoArrange?.(sandbox);
  });

const failSubmission = ({ orders }: Sandbox) => orders.fail(SUBMISSION, 409);
const ALL_BUT_THE_LAST = { answers: [[2], [1], [3], [2], []] };
const SUBMIT: Step[] = [{ press: 'Submit' }, { press: 'Yes' }];

export const stops: Stop[] = [
  { name: 'the first question', ...takingQuiz(PLAIN), steps: [{ press: 'Start Now' }], shows: ['optionA'] },
  { name: 'the clock', ...resuming(TEN_MINUTES, { secondsLeft: 315 }), shows: ['Countdown time:'] },
  {
    name: 'the clock without the header',
    ...resuming(TEN_MINUTES),
    steps: [{ wait: 3500 }],
    shows: ['Countdown time:'],
  },
  { name: 'forward only', ...resuming(FORWARD_ONLY, { answers: [[2]] }), shows: ['Submit and Next'] },
  {
    name: 'the list of two hundred questions',
    ...resuming(TWO_HUNDRED),
    steps: [{ press: 'Question list' }],
    shows: ['Close'],
  },
  {
    name: 'the list of a self-revealing quiz',
    ...resuming(SELF_REVEALING, { answers: [[2]] }),
    steps: [{ press: 'Question list' }],
    shows: ['Close'],
  },
  {
    name: 'the confirmation',
    ...resuming(PLAIN, ALL_BUT_THE_LAST),
    steps: [{ press: 'Submit' }],
    shows: ['Yes'],
  },
  {
    name: 'every question must be answered',
    ...resuming(NO_PARTIAL_SUBMISSION),
    steps: [{ press: 'Submit' }],
    shows: ['Show'],
  },
  {
    name: 'a mixed quiz, where it was',
    ...resuming(MIXED, { answers: [[2]] }),
    shows: [quizTexts(MIXED)[1]!.question, 'Question 2 of 4'],
  },
  {
    name: 'a question without options, when all must be answered',
    ...resuming(MIXED, { answers: [[2], [1, 2], [1, 3, 4]] }),
    steps: SUBMIT,
    shows: ['Result'],
  },
  { name: 'submitted', ...resuming(PLAIN, ALL_BUT_THE_LAST), steps: SUBMIT, shows: ['Result'] },
  {
    name: 'a submission that fails',
    ...resuming(PLAIN, ALL_BUT_THE_LAST, failSubmission),
    steps: SUBMIT,
    shows: ['Something went wrong'],
  },
  {
    name: 'time up, and the submission fails',
    ...resuming(ONE_MINUTE, { secondsLeft: 1 }, failSubmission),
    steps: [{ wait: 2000 }],
    shows: ['Time Up', 'Try Again'],
  },
  {
    name: 'handed in offline, and refused later',
    ...resuming(PLAIN, { answers: [[2], [1], [3], [2], [1]] }),
    steps: [
      { isConnected: false },
      ...SUBMIT,
      // Refused once, it is tried again.
      {
        order: ({ orders }) =>
          orders.fail(SUBMISSION, 400, { message: 'The due date has passed.', times: 2 }),
      },
      { isConnected: true },
    ],
    shows: ['Cannot submit quiz', 'Check What You Know The due date has passed.'],
  },
  {
    name: 'the last answer revealed',
    ...resuming(SELF_REVEALING, { answers: [[2], [1, 2], [1, 3]] }),
    steps: [{ press: 'Submit' }],
    shows: ['Show Report'],
  },
];
