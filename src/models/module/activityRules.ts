import type { Activity } from '@/models/activity/Activity';

/** Beside each displayed activity, its language versions. Empty where the module has none. */
type Variants = Activity[][];

/** An activity is done when any language version of it is. */
function progressOf(activities: Activity[], variants: Variants) {
  return activities.map((activity, index) => ({
    isMandatory: activity.isMandatory,
    isDone: (variants[index] ?? [activity]).some((version) => version.isCompleted),
  }));
}

const nearestMandatoryBefore = <Step extends { isMandatory: boolean }>(steps: Step[], index: number) =>
  steps.slice(0, Math.max(index, 0)).findLast((step) => step.isMandatory);

/** In an ordered module, an activity opens once the nearest mandatory one before it is done. */
export const isOpenInSequence = (activities: Activity[], variants: Variants, index: number) =>
  nearestMandatoryBefore(progressOf(activities, variants), index)?.isDone ?? true;

/** In an ordered module, whether the next activity is offered only after this one is completed. */
export function waitsForCompletion(activities: Activity[], index: number) {
  if (!activities[index + 1]?.isMandatory) return false;
  return activities[index]?.isMandatory || (nearestMandatoryBefore(activities, index)?.isConsumed ?? false);
}

/** Done when all mandatory activities are; with none mandatory, when all are. */
export function isMandatoryActivitiesCompleted(activities: Activity[], variants: Variants = []) {
  const steps = progressOf(activities, variants);
  const mandatory = steps.filter((step) => step.isMandatory);
  return (mandatory.length ? mandatory : steps).every((step) => step.isDone);
}

/** Whether one activity is left and the one at `index` could be it. It doesn't check that it is. */
export function isThisTheLastActivityToComplete(
  activities: Activity[],
  variants: Variants = [],
  index: number,
  count: number,
) {
  const steps = progressOf(activities, variants);
  const mandatory = steps.filter((step) => step.isMandatory);
  if (!mandatory.length) return steps.filter((step) => step.isDone).length === count - 1;
  return mandatory.filter((step) => !step.isDone).length === 1 && !!steps[index]?.isMandatory;
}
