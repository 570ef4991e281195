import type { Context } from 'hono';

import { inDays } from '../../records/dates';
import { isHosted } from '../../records/modules';
import { usageOf } from '../../records/usages';
import { refuse } from '../../server/failures';
import { enrolmentOf, moduleOf } from '../../server/lookUps';
import type { SandboxEnv } from '../../server/routeGroup';

/** An activity of one of the user's modules. A query needn't name the module, but must not name another. */
export function ownActivity(c: Context<SandboxEnv>, id: unknown) {
  const activity =
    c.var.records.activities.find(({ activityId }) => activityId === Number(id)) ??
    refuse(404, 'No such activity.');
  enrolmentOf(c, activity.moduleId);

  const hosted = String(isHosted(moduleOf(c, activity.moduleId)));
  const { moduleId = '0', isHostedModule = hosted } = c.req.query();
  if (![0, activity.moduleId].includes(Number(moduleId))) refuse(400, "This isn't the activity's moduleId.");
  if (isHostedModule !== hosted) refuse(400, `isHostedModule must be ${hosted}.`);
  return activity;
}

/**
 * Begins a visit of an activity of one of these types, or of any. `visit` is what the answers of all players hold that go on
 * where the learner left. A download for offline use opens nothing.
 */
export function openActivity(c: Context<SandboxEnv>, id: unknown, ...types: number[]) {
  const activity = ownActivity(c, id);
  if (types.length && !types.includes(activity.activityType))
    refuse(400, 'This activity is of another kind.');

  const usage = usageOf(c.var.records, c.var.user, activity);
  if (c.req.header('For-Offline-Use') !== 'true')
    Object.assign(usage, { lastAccessedDate: inDays(0), isVisitSaved: false });
  const visit = {
    analyticsId: usage.analyticsId,
    // A module's list and the general details call it "isCompleted".
    isComplete: usage.isCompleted,
    usageAnalytics: usage.visits ?? [],
  };
  return { activity, usage, visit };
}
