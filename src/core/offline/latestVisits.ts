import { guidGenerator } from '@/core/base/guidGenerator';
import { session } from '@/core/state/session';

import type { Owner, QueuedAnalytics } from './keptWork';

/**
 * Loading an activity's details begins a visit on the server, which files each save under the one that began last. This
 * is the one, by learner and activity, with the id that it got if it had to begin anew.
 */
const latest = new Map<string, { visit?: string; analyticsId?: number }>();

const keyOf = ({ dbPointer, userName }: Owner, activityId: number) =>
  [dbPointer, userName, activityId].join(' ');

/** For whoever has just loaded the details. Without a network they came from the device, and began nothing. */
export function beginVisit(activityId: number) {
  const visit = guidGenerator();
  const { user, isOnline } = session;
  const key = user && keyOf(user, activityId);
  if (key && (isOnline || !latest.has(key))) latest.set(key, isOnline ? { visit } : {});
  return visit;
}

/** The latest visit, if this save belongs to it. One that has waited since an earlier run of the app never does. */
export function visitOnServer(work: QueuedAnalytics, hasWaited = false) {
  const known = latest.get(keyOf(work, work.activityId));
  if (!known) return hasWaited ? undefined : {};
  return known.visit && known.visit === work.visit ? known : undefined;
}

export const noteVisit = (work: QueuedAnalytics, analyticsId?: number) =>
  void latest.set(keyOf(work, work.activityId), { visit: work.visit, analyticsId });
