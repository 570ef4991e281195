import type { Records } from '../../../../sandbox/records/makeRecords';
import { ParticipantStatus } from '../../../../sandbox/records/quizAttempts';
import type { Learner } from '../Storm';

export interface QuizKind {
  quizzes: Record<Learner, number[]>;
  start: string;
  /** Where the number of the open question stands. */
  position: RegExp;
  /** "Submit" asks first. */
  mustConfirm: boolean;
  result: RegExp;
  passed: RegExp;
  /** What the server holds of submitted quizzes. */
  submissions(records: Records): { userId: number; quizId: number; answers: number[][] }[];
}

const quizKinds: QuizKind[] = [
  {
    quizzes: { asha: [1015, 1611, 1612, 1614, 1615, 1616, 1617, 1621, 1624], mateo: [1197] },
    start: 'Start Now',
    position: /Question (\d+) of/,
    mustConfirm: true,
    result: /PASSED|FAILED|Thank you/,
    passed: /PASSED/,
    submissions: ({ quizAttempts }) =>
      quizAttempts.filter(({ participantStatus }) => participantStatus === ParticipantStatus.SUBMITTED),
  },
  {
    quizzes: { asha: [1153, 1637], mateo: [] },
    start: 'Start Quiz',
    position: /Question (\d+)\/\d/,
    mustConfirm: false,
    result: /Congratulations|did not pass/,
    passed: /Congratulations/,
    submissions: ({ serviceAttempts }) =>
      serviceAttempts
        .filter(({ isSubmitted }) => isSubmitted)
        .map(({ userId, activityId, answers }) => ({ userId, quizId: activityId, answers })),
  },
];

export const quizzesOf = (who: Learner) => quizKinds.flatMap(({ quizzes }) => quizzes[who]);

export const kindOf = (quizId: number) =>
  quizKinds.find(({ quizzes }) => [...quizzes.asha, ...quizzes.mateo].includes(quizId))!;
