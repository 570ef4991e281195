/*
 * Drops these people's usages, submissions and attempts at a module's activities from the records,
 * then sets their enrolments back to zero.
 */
import type { Records } from './makeRecords';
import { newestIdOf, type Module } from './modules';

/** Takes back all that these people have done in a module. They stay enrolled. */
export function resetProgress(records: Records, module: Module, userIds: number[]) {
  const activityIds = new Set(
    records.activities
      .filter(({ moduleId }) => moduleId === module.moduleId)
      .map(({ activityId }) => activityId),
  );
  const isTheirs = (userId: number, activityId: number) =>
    userIds.includes(userId) && activityIds.has(activityId);
  // Each filter puts a new array into the records, so a list taken from them before the call still
  // holds the old entries.
  records.usages = records.usages.filter((each) => !isTheirs(each.userId, each.activityId));
  records.submissions = records.submissions.filter((each) => !isTheirs(each.userId, each.activityId));
  // A classic quiz attempt names its activity by quizId.
  records.quizAttempts = records.quizAttempts.filter((each) => !isTheirs(each.userId, each.quizId));
  records.serviceAttempts = records.serviceAttempts.filter((each) => !isTheirs(each.userId, each.activityId));
  // Enrolments are matched by the module's newest id, the activities above by its own.
  for (const enrolment of records.enrolments)
    if (userIds.includes(enrolment.userId) && enrolment.moduleId === newestIdOf(module))
      Object.assign(enrolment, {
        completionPercentage: 0,
        completedOn: undefined,
        lastAccessedOn: undefined,
      });
}
