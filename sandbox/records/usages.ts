import { progressThrough, type Activity, type Usage } from './activities';
import { inDays } from './dates';
import type { Records } from './makeRecords';
import type { User } from './users';

export const findUsage = ({ usages }: Records, { userId }: User, { activityId }: Activity) =>
  usages.find((usage) => usage.userId === userId && usage.activityId === activityId);

/** Begun when it is first asked for. */
export function usageOf(records: Records, user: User, activity: Activity) {
  const known = findUsage(records, user, activity);
  if (known) return known;
  const analyticsId = records.usages.reduce((last, usage) => Math.max(last, usage.analyticsId), 0) + 1;
  const usage: Usage = {
    analyticsId,
    userId: user.userId,
    activityId: activity.activityId,
    isCompleted: false,
  };
  records.usages.push(usage);
  return usage;
}

/** Notes that the learner has worked on an activity, and moves its module on. Nothing is ever uncompleted. */
export function recordProgress(records: Records, user: User, activity: Activity, isCompleted: boolean) {
  const now = inDays(0);
  const usage = usageOf(records, user, activity);
  usage.lastAccessedDate = now;
  usage.isCompleted ||= isCompleted;
  if (isCompleted) usage.completionDate ??= now;

  // An older version has no enrolment of its own, and counts for nothing.
  const enrolment = records.enrolments.find(
    ({ userId, moduleId }) => userId === user.userId && moduleId === activity.moduleId,
  );
  if (!enrolment) return;
  const done = records.usages.filter((each) => each.userId === user.userId && each.isCompleted);
  enrolment.lastAccessedOn = now;
  enrolment.completionPercentage = progressThrough(
    records.activities.filter(({ moduleId }) => moduleId === activity.moduleId),
    done.map(({ activityId }) => activityId),
  );
  // A classroom module is completed by attending it.
  if (enrolment.completionPercentage === 100 && !enrolment.batchId) enrolment.completedOn ??= now;
}
