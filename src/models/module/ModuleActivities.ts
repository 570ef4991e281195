import { LanguageKey } from '@/language/LanguageKey';
import type { Activity } from '@/models/activity/Activity';

import * as rules from './activityRules';
import * as variants from './activityVariants';
import { ModuleFields } from './ModuleFields';
import type { ModuleJson } from './ModuleJson';

/** What a `Module` answers about its activities. An `index` is a position in `activities`: one language group. */
export abstract class ModuleActivities<Json extends ModuleJson> extends ModuleFields<Json> {
  static readonly onGroupVariantsOfActivities = variants.onGroupVariantsOfActivities;
  static readonly isMandatoryActivitiesCompleted = rules.isMandatoryActivitiesCompleted;
  static readonly isThisTheLastActivityToComplete = rules.isThisTheLastActivityToComplete;

  static completedActivitiesCount(module: { activityCount: number; completionPercentage: number }) {
    return Math.round((module.activityCount * module.completionPercentage) / 100);
  }

  /** In minutes. */
  get estimatedDurationForAllActivities() {
    return this.activities.reduce((sum, activity) => sum + activity.getAssessedDuration(), 0);
  }

  // Language versions

  getActivitiesVariantsInfo() {
    return this.activitiesVariants;
  }

  getUniqueLanguageForActivities() {
    return this.uniqueLanguagesForActivities;
  }

  getVariantInfoOfAnActivity(index: number) {
    return this.activitiesVariants[index];
  }

  getActivityFromAVariantByIndexAndId(
    index: number,
    activityId: Activity['activityId'],
  ): Activity | undefined {
    if (!this.activitiesVariants.length) return this.activities[index];
    return this.activitiesVariants[index]?.find((variant) => variant.activityId === activityId);
  }

  /** Despite its name, the whole English version, else the first. */
  getDisplayedActivityIdByIndex(index: number) {
    const group = this.activitiesVariants[index];
    return group?.find((variant) => variant.contentLanguage === LanguageKey.ENGLISH) ?? group?.[0];
  }

  getPreferredActivityFromAVariant(group: variants.ActivityVariant[]) {
    return variants.getPreferredActivityFromAVariant(group);
  }

  getLastAccessedUserLanguagePreferredActivity(group: variants.ActivityVariant[]) {
    return variants.getLastAccessedUserLanguagePreferredActivity(group);
  }

  getUserLanguagePreferredActivityFromAVariant(group: variants.ActivityVariant[]) {
    return variants.getUserLanguagePreferredActivityFromAVariant(group);
  }

  // Progress

  isAnyActivityOfAVariantIsCompleted(index: number) {
    return !!this.activitiesVariants[index]?.some((variant) => variant.isCompleted);
  }

  isAnyActivityOfAVariantIsInProgress(index: number) {
    return !!this.activitiesVariants[index]?.some((variant) => variant.isInProgress);
  }

  areAllActivitiesNotStarted() {
    return !this.activities.some((activity) => activity.isInProgress);
  }

  setActivityIsInProgress(index: number, activityId: Activity['activityId']) {
    this.mark(index, activityId, { isInProgress: true });
  }

  setActivityIsInProgressOnQuizReset(index: number, activityId: Activity['activityId']) {
    this.mark(index, activityId, { isInProgress: true, isCompleted: false, isConsumed: false });
  }

  /** The displayed activity stands for whichever version is played. */
  private mark(index: number, activityId: Activity['activityId'], flags: Partial<Activity>) {
    const played = this.getActivityFromAVariantByIndexAndId(index, activityId);
    for (const activity of [this.activities[index], played]) {
      if (activity) Object.assign(activity, flags);
    }
  }

  // The sequence

  canLearnerAccessActivity(index: number, _activity?: Activity, activities = this.activities) {
    return !this.isOrdered() || rules.isOpenInSequence(activities, this.activitiesVariants, index);
  }

  isNextActivityMandatoryAndRigidFlow(index: number, activities = this.activities) {
    return this.isOrdered() && !!activities[index + 1]?.isMandatory;
  }

  /** True when moving on from this activity waits for its completion. */
  canAccessNextActivityWithRespectToRigidFlow(index: number, activities = this.activities) {
    return this.isOrdered() && rules.waitsForCompletion(activities, index);
  }

  private isOrdered() {
    return !!this.getMetaInformation().maintainSequence;
  }
}
