/*
 * Builds, for each person, the modules they learn with dates, completion level and quiz results.
 * Where an enrolment exists, the figures come from the records: its progress, quiz attempts and
 * usages. Where none exists, people outside UserIds may get invented training, drawn from their id
 * and the module's, so that repeated reports show the same progress. Quizzes and enrolments are
 * grouped by module once per call, before the loop over people and modules.
 */
import { hasPassed, percentageOf } from '../quizzes/classicQuiz';
import { questionsOf } from '../quizzes/questionsOf';
import { sampleAnswers } from '../quizzes/sampleAnswers';
import { serviceAttemptsOf } from '../quizzes/serviceQuiz';
import { ActivityTypes, type Activity } from '../records/activities';
import { inDays } from '../records/dates';
import type { Enrolment } from '../records/enrolments';
import type { Records } from '../records/makeRecords';
import { newestIdOf, type Module } from '../records/modules';
import { ParticipantStatus } from '../records/quizAttempts';
import { findUsage } from '../records/usages';
import { UserIds, type User } from '../records/users';
import { lot } from './lot';

/** Not scored yet. */
const UNSCORED = -1;

export interface Assessment {
  activityName: string;
  /** Null until it has been taken. */
  assessmentDetail: string | null;
  userScorePercentage: number;
  result: 'Pass' | 'Fail' | '';
}

/** What somebody has achieved in one module. */
export interface Learning {
  module: Module;
  enrolledOn: string;
  completedOn?: string;
  completionLevel: number;
  assessments: Assessment[];
}

const isQuiz = ({ activityType }: Activity) =>
  activityType === ActivityTypes.QUIZ || activityType === ActivityTypes.SERVICE_QUIZ;

const open = ({ name }: Activity): Assessment => ({
  activityName: name,
  assessmentDetail: null,
  userScorePercentage: UNSCORED,
  result: '',
});

const scored = ({ name }: Activity, percentage: number, hasPassed: boolean): Assessment => ({
  activityName: name,
  assessmentDetail: `${percentage}%`,
  userScorePercentage: percentage,
  result: hasPassed ? 'Pass' : 'Fail',
});

/**
 * Looks for answers in a fixed order: a submitted classic attempt, then the last submitted service
 * attempt, then sample answers if the quiz is merely marked as completed. Without any of these the
 * quiz stays open.
 */
function assessmentOf(records: Records, user: User, quiz: Activity): Assessment {
  const classic = records.quizAttempts.find(
    (each) =>
      each.userId === user.userId &&
      each.quizId === quiz.activityId &&
      each.participantStatus === ParticipantStatus.SUBMITTED,
  );
  const submitted =
    classic ?? serviceAttemptsOf(records, user, quiz).findLast(({ isSubmitted }) => isSubmitted);
  const isDone = findUsage(records, user, quiz)?.isCompleted;
  const answers = submitted?.answers ?? (isDone ? sampleAnswers.passed(questionsOf(quiz)) : undefined);
  // A negative percentage is raised to 0, as a score below zero is the mark of a quiz not taken.
  return answers
    ? scored(quiz, Math.max(0, percentageOf(quiz, answers)), hasPassed(quiz, answers))
    : open(quiz);
}

/**
 * Colleagues who never sign in have learned, too. Their training isn't among the enrolments, where it would earn
 * points and fill the lists of learners.
 */
function usualTraining({ userId }: User, module: Module, quizzes: Activity[]): Learning | undefined {
  // Each salt gives an independent-looking draw from 0 to 99 for the same person and module.
  // Changing a salt changes the invented history.
  const draw = (salt: number) => lot(userId, module.moduleId, salt);
  if (draw(1) >= (module.completedLearnersCount ? 45 : 15)) return undefined;
  const steps = Math.max(1, module.activityCount);
  // 40 in 100 finish. For the others, draw(3) is at most 99, so the rounding down keeps them below
  // all steps: with 4 steps and a draw of 60, 2 are done and the level is 50.
  const done = draw(2) < 40 ? steps : Math.floor((draw(3) * steps) / 100);
  const since = 5 + draw(4);
  const isComplete = done === steps;
  // The completion lies half as far back as the enrolment: 11 days since enrolling puts it 5 days
  // ago, so it can't come first.
  return {
    module,
    enrolledOn: inDays(-since),
    completionLevel: Math.round((100 * done) / steps),
    ...(isComplete && { completedOn: inDays(-Math.floor(since / 2)) }),
    assessments: quizzes.map((quiz, index) => {
      // Scores range from 30 to 99. A draw of 42 gives 30 + 29 = 59 and fails, 43 gives 60 and
      // passes.
      const percentage = 30 + Math.round(0.7 * draw(5 + index));
      return isComplete ? scored(quiz, percentage, percentage >= 60) : open(quiz);
    }),
  };
}

const byModule = <Item extends { moduleId: number }>(items: Item[]) => {
  const found = new Map<number, Item[]>();
  for (const item of items) {
    const known = found.get(item.moduleId);
    if (known) known.push(item);
    else found.set(item.moduleId, [item]);
  }
  return found;
};

/** What these people learn, each with all of their modules. */
export function learningOf(records: Records, people: User[]) {
  // A module for which newestIdOf names another id is left out, together with any enrolments in
  // it.
  const modules = records.modules.filter((module) => newestIdOf(module) === module.moduleId);
  const quizzes = byModule(records.activities.filter(isQuiz));
  const enrolments = byModule(records.enrolments);
  // These users' lack of an enrolment is taken literally, while for anybody else it leads to
  // usualTraining.
  const signsIn = new Set<number>(Object.values(UserIds));

  const learningIn = (user: User, module: Module): Learning[] => {
    const own = enrolments.get(module.moduleId)?.find(({ userId }) => userId === user.userId);
    const tests = quizzes.get(module.moduleId) ?? [];
    if (!own) return signsIn.has(user.userId) ? [] : [usualTraining(user, module, tests) ?? []].flat();
    return [
      { module, ...progressOf(own), assessments: tests.map((test) => assessmentOf(records, user, test)) },
    ];
  };
  // People without any learning stay in the result, with an empty list.
  return people.map((user) => ({ user, learning: modules.flatMap((module) => learningIn(user, module)) }));
}

export type Learner = ReturnType<typeof learningOf>[number];

/**
 * A completion date outweighs the stored percentage, whatever that says.
 */
const progressOf = ({ enrolledOn, completedOn, completionPercentage }: Enrolment) => ({
  enrolledOn,
  completedOn,
  completionLevel: completedOn ? 100 : completionPercentage,
});
