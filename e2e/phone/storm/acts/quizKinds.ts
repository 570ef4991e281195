import type { Records } from '../../../../sandbox/records/makeRecords';
import { ParticipantStatus } from '../../../../sandbox/records/quizAttempts';

interface QuizKind {
  /** Those that are taken at leisure. */
  quizzes: number[];
  start: string;
  /** What leads back to an earlier question, where the quiz has it. */
  back: string[];
  /** Where the number of the open question stands. */
  position: RegExp;
  /** "Submit" asks first. */
  mustConfirm: boolean;
  result: RegExp;
  passed: RegExp;
  /** What the server holds of submitted quizzes. */
  submissions(records: Records): { userId: number; quizId: number; answers: number[][] }[];
}

const classic: QuizKind = {
  quizzes: [1612, 1614, 1615, 1616, 1617, 1621],
  start: 'Start Now',
  back: ['Question list', 'Question 1'],
  position: /Question (\d+) of/,
  mustConfirm: true,
  result: /PASSED|FAILED|Thank you/,
  passed: /PASSED/,
  submissions: ({ quizAttempts }) =>
    quizAttempts.filter(({ participantStatus }) => participantStatus === ParticipantStatus.SUBMITTED),
};

const ofService: QuizKind = {
  quizzes: [1631, 1632, 1633, 1634],
  start: 'Start Quiz',
  back: ['Prev'],
  position: /Question (\d+)\/\d/,
  mustConfirm: false,
  result: /Congratulations|did not pass/,
  passed: /Congratulations/,
  submissions: ({ serviceAttempts }) =>
    serviceAttempts
      .filter(({ isSubmitted }) => isSubmitted)
      .map(({ userId, activityId, answers }) => ({ userId, quizId: activityId, answers })),
};

export const quizKinds = [classic, ofService];

export const QUIZZES = quizKinds.flatMap(({ quizzes }) => quizzes);

/** All of one module. */
export const isServiceQuiz = (activityId = 0) => Math.floor(activityId / 10) === 163;

export const kindOf = (quizId: number) => (isServiceQuiz(quizId) ? ofService : classic);
