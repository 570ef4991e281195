import { objectsIn } from '@/core/base/json';
import type { Activity, ActivityJson } from '@/models/activity/Activity';
import type { LearnerModule, LearnerModuleJson } from '@/models/module/LearnerModule';

/** The stored record with what the learner has opened and completed. No mark is ever taken away. */
export function withProgressMarks(stored: LearnerModuleJson, module: LearnerModule): LearnerModuleJson {
  // The displayed activity and its variant are two records, and either may carry a mark.
  const marked = [...module.activities, ...module.activitiesVariants.flat()];
  const activities = objectsIn(stored.activities).map((activity) =>
    marked.filter(({ activityId }) => activityId === activity.activityId).reduce(withMarksOf, activity),
  );
  return { ...stored, activities };
}

const withMarksOf = (stored: ActivityJson, { isInProgress, isCompleted, lastAccessedDate }: Activity) => ({
  ...stored,
  ...(isInProgress && { isInProgress, lastAccessedDate: lastAccessedDate ?? stored.lastAccessedDate }),
  ...(isCompleted && { isCompleted, isConsumed: true }),
});
