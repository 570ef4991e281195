/*
 * Decides whether a caller may enrol a selected learner. `isOneId` narrows the body's list to
 * exactly one whole number, so that `requireOwnLearner` can take it apart unchecked and hand the
 * id back once the caller's right is established.
 */
import type { Context } from 'hono';

import { is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';
import { reporteesOf } from '../../server/lookUps';
import type { SandboxEnv } from '../../server/routeGroup';

/**
 * Holds for the caller's own id alone; a coach gains nothing by it.
 */
const isCoachedIn = ({ var: { records, user } }: Context<SandboxEnv>, userId: number, moduleId: number) =>
  userId === user.userId &&
  records.coachings.some(
    ({ coacheeUserId, moduleMapping }) =>
      coacheeUserId === userId && moduleMapping.some((mapping) => mapping.moduleId === moduleId),
  );

export const isOneId = (value: unknown): value is [number] =>
  is.list(value) && value.length === 1 && is.whole(value[0]);

/** Whom the request may enrol: a reportee, or the learner herself in a module that she is coached with. */
export function requireOwnLearner(c: Context<SandboxEnv>, [userId]: [number], moduleId: number) {
  const isReportee = reporteesOf(c).some((reportee) => reportee.userId === userId);
  if (!isReportee && !isCoachedIn(c, userId, moduleId)) refuse(403, "You can't enrol this person.");
  return userId;
}
