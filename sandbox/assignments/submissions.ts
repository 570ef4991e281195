/*
 * Defines a learner's work on an assignment, provides the first graded examples, and holds the
 * lookups through which work is read and changed. submissionOf finds or creates the submission and
 * answerOf does the same for an answer within it, so both can alter the records even when a caller
 * means to read. The remaining helpers judge status and average grades without changing anything.
 */
import { inDays } from '../records/dates';
import type { Records } from '../records/makeRecords';
import { UserIds } from '../records/users';
import { richText } from './richText';

/**
 * The order of the numbers matters: isHandedIn and isGraded compare with "at least", so a new
 * status has to fit into the scale.
 */
export const Statuses = {
  NOT_STARTED: 0,
  IN_PROGRESS: 1,
  SUBMITTED: 2,
  GRADED: 4,
  GRADED_BY_MANAGER: 7,
} as const;

export interface Evaluation {
  gradedByUserId: number;
  /**
   * Null when the grader left a comment without a grade; averageOf passes over it.
   */
  grade: number | null;
  comment: string | null;
  /** One for each element of the rubric. */
  scores: (number | null)[];
  attachmentIds?: number[];
}

export interface Answer {
  /**
   * The JSON text that richText makes, or the empty text while nothing is written.
   */
  responseObject: string;
  attachmentIds: number[];
  /**
   * gradeWork keeps one for each grader, the latest at the end.
   */
  evaluations: Evaluation[];
}

/** One learner's work on one assignment. */
export interface Submission {
  userId: number;
  activityId: number;
  status: number;
  reattemptCount: number;
  /** By question id. */
  answers: Record<number, Answer>;
  /**
   * Set by gradeWork at each evaluation, even while other questions are still open.
   */
  evaluatedOn?: string;
}

/**
 * Question ids follow from the activity's: the two answers for activity 1233 belong to questions
 * 12331 and 12332. A negative number of days lies in the past.
 */
const graded = (
  userId: number,
  activityId: number,
  days: number,
  ...answers: [string, ...Evaluation[]][]
): Submission => ({
  userId,
  activityId,
  status: Statuses.GRADED,
  reattemptCount: 0,
  evaluatedOn: inDays(days),
  answers: Object.fromEntries(
    answers.map(([text, ...evaluations], index) => [
      activityId * 10 + index + 1,
      { responseObject: richText(text), attachmentIds: [], evaluations },
    ]),
  ),
});

const { asha, mateo, tara } = UserIds;

export const makeSubmissions = () => [
  graded(asha, 1113, -30, [
    "Good morning, I'm **Asha Rao** from Acme, and here is my badge.\nYou called about the slow tap. May I come in and have a look? It shouldn't take long.",
    {
      gradedByUserId: tara,
      grade: 8,
      scores: [10, 8, 6],
      attachmentIds: [18],
      comment:
        'Warm and clear, and the badge comes first. Give a time in minutes: people plan their morning around it.',
    },
    {
      gradedByUserId: mateo,
      grade: 7,
      scores: [10, 7, 4],
      comment: 'A good start. Say that the water will be off for a while.',
    },
  ]),
  graded(asha, 1253, -4, [
    'I understand. I could ask my manager for ten per cent off if you decide today.',
    {
      gradedByUserId: tara,
      grade: 4,
      scores: [5, 3],
      comment: 'Friendly, but the discount came first. Ask what the other offer includes, then try again.',
    },
  ]),
  graded(
    mateo,
    1233,
    -44,
    [
      'The two hotels, the clinic and both schools: their plans all run out this quarter.',
      {
        gradedByUserId: tara,
        grade: null,
        scores: [],
        comment: 'Good reasons. The schools are ten minutes apart: see them on one morning.',
      },
    ],
    [
      'The three kiosks by the ring road. A call each month is enough.',
      { gradedByUserId: tara, grade: null, scores: [], comment: 'Agreed.' },
    ],
  ),
];

/** Begun when it is first asked for. */
export function submissionOf({ submissions }: Records, userId: number, activityId: number) {
  const known = submissions.find((each) => each.userId === userId && each.activityId === activityId);
  if (known) return known;
  const submission: Submission = {
    userId,
    activityId,
    status: Statuses.NOT_STARTED,
    reattemptCount: 0,
    answers: {},
  };
  // Stored at once, so the next call finds this same object and changes to it are kept.
  submissions.push(submission);
  return submission;
}

/**
 * The assignment writes the empty answer into the submission, so callers may change what they get.
 */
export const answerOf = ({ answers }: Submission, questionId: number) =>
  (answers[questionId] ??= { responseObject: '', attachmentIds: [], evaluations: [] });

export const isHandedIn = ({ status }: Submission) => status >= Statuses.SUBMITTED;

export const isGraded = ({ status }: Submission) => status >= Statuses.GRADED;

export function averageOf({ evaluations }: Answer) {
  // An empty list in place of null vanishes when flattened, while a grade of 0 stays. Grades 8 and
  // 7 give 7.5.
  const grades = evaluations.flatMap(({ grade }) => grade ?? []);
  // Without a start value, reduce would throw on an empty list, hence the test first.
  return grades.length ? grades.reduce((sum, grade) => sum + grade) / grades.length : null;
}
