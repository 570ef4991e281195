import type { Activity } from '@/models/activity/Activity';
import type { LearnerModule } from '@/models/module/LearnerModule';

/** All language versions of the activity at a position of the list. A module without any has just the entry. */
export function versionsAt(module: LearnerModule, index: number): Activity[] {
  const entry = module.activities[index];
  return module.getVariantInfoOfAnActivity(index) ?? (entry ? [entry] : []);
}

/** By any of its language versions: the list may show another one than the id names. -1 when there is none. */
export const positionOfActivity = (module: LearnerModule, activityId: number | undefined) =>
  module.activities.findIndex((_, index) =>
    versionsAt(module, index).some((version) => version.activityId === Number(activityId)),
  );

const DONE = { isConsumed: true, isCompleted: true };

/** Only the newest completion counts as a first one, which a theme celebrates. */
export function markConsumed(module: LearnerModule, index: number, languageActivityId: number) {
  const entry = module.activities[index];
  if (!entry) return;
  if (!entry.isConsumed && !entry.isCompleted) {
    Object.assign(entry, DONE, { isFirstTimeCompletion: true });
    const played = module.getActivityFromAVariantByIndexAndId(index, languageActivityId);
    if (played) Object.assign(played, DONE);
  }
  for (const other of module.activities) {
    if (other !== entry) other.isFirstTimeCompletion = false;
  }
}

/** The version that was played last is the one that opens next time. */
export function markAccessed(module: LearnerModule, index: number, activityId: number) {
  const version = module.getActivityFromAVariantByIndexAndId(index, activityId);
  if (version) version.lastAccessedDate = new Date().toISOString().replace(/\.\d+Z$/, 'Z');
}
