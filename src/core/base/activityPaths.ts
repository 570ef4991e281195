import { ACTIVITY_KINDS, type ActivityKind, GENERAL } from '@/core/tables/activityKinds';
import type { ActivityType } from '@/core/tables/activityTypes';

/** A newer server may send a kind that this build doesn't know. */
export const activityKindOf = (activityType: number): ActivityKind =>
  ACTIVITY_KINDS[activityType as ActivityType] ?? GENERAL;

/**
 * Where a learner's details of an activity are read, under the API address. Stored answers are found by their exact
 * address: whoever opens or downloads an activity builds it here.
 */
export function activityPath(
  activityType: number,
  activityId: number,
  { isReattempt, isHostedModule = false, moduleId = 0 }: ActivityPlace = {},
) {
  const path = withId(activityKindOf(activityType).path, activityId);
  const attempt = isReattempt === undefined ? '' : `isReattempt=${isReattempt}&`;
  return (
    `${path}${path.includes('?') ? '&' : '?'}${attempt}` +
    `isHostedModule=${isHostedModule}&moduleId=${encodeURIComponent(moduleId)}`
  );
}

interface ActivityPlace {
  /** Quizzes only. */
  isReattempt?: boolean;
  isHostedModule?: boolean;
  moduleId?: number | string;
}

/** The same for whoever doesn't know the module. */
export const detailsPath = (activityType: number, activityId: number) =>
  withId(activityKindOf(activityType).path, activityId);

/** For the queue of offline work. */
export function getApiMethodByActivityType(activityType: number, activityId: number) {
  const { path, pathForQueue = path } = activityKindOf(activityType);
  return withId(pathForQueue, activityId);
}

/**
 * The server takes whoever reads the details for somebody who opens the activity, and counts what is saved next as another
 * visit. These headers are for whoever only looks how it stands, or downloads it.
 */
export const WITHOUT_OPENING = [{ name: 'For-Offline-Use', value: 'true' }];

const withId = (path: string, activityId: number) => path.replace('#', encodeURIComponent(activityId));
