import { LearnerModule } from '@/models/module/LearnerModule';
import type { Activity } from '@/models/activity/Activity';

import { isMandatoryWorkDone } from './moduleEndRules';

/** What a player is told about `entry`, the activity at `index` of the module's list. */
export function activityFacts(module: LearnerModule, index: number, entry: Activity) {
  const { activities } = module;
  const group = module.getVariantInfoOfAnActivity(index) ?? null;
  const preferred = group && group.length > 1 ? module.getPreferredActivityFromAVariant(group) : undefined;
  const activity = preferred ?? entry;

  return {
    activity,
    activityVolume: activity.volume,
    activityVariantsInfo: group,
    hasUserAccessedAnyVariantOfActivity: !!preferred,
    displayedActivityId: (module.getDisplayedActivityIdByIndex(index) ?? entry).activityId,
    currentActivityIndex: index,
    totalNoOfActivities: activities.length,
    isNextActivityMandatory: module.isNextActivityMandatoryAndRigidFlow(index),
    canAccessNextActivityWithRespectToRigidFlow: module.canAccessNextActivityWithRespectToRigidFlow(index),
    isThisTheLastActivityToComplete: LearnerModule.isThisTheLastActivityToComplete(
      activities,
      module.getActivitiesVariantsInfo(),
      index,
      activities.length,
    ),
    isGoOneModule: module.isGoOneModule(),
  };
}

/** What a theme's celebration shows after the activity at `index`. */
export function celebrationFacts(module: LearnerModule, index: number) {
  const nextActivity = module.activities[index + 1] ?? null;
  return {
    isModuleCompleted: isMandatoryWorkDone(module),
    nextActivity,
    hasNextActivity: !!nextActivity,
    canLearnerAccessNextActivity: !!nextActivity && module.canLearnerAccessActivity(index + 1),
    canShowDoneButton: !nextActivity,
    videoUrl: nextActivity ? module.getActivityCompletionUrl(index + 1) : module.getModuleCompletionUrl(),
  };
}
