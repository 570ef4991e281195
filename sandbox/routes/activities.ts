/*
 * Opens activities, records their completion and hands out their files. Opening creates a usage
 * once per user and activity, and its analyticsId is what a later save must name. A save updates
 * the usage first and then derives the enrolment's progress from all of the user's completed
 * usages, so the two steps can't be swapped.
 */
import type { Context } from 'hono';

import { activityAnswer, ActivityTypes, progressThrough } from '../records/activities';
import { inDays } from '../records/dates';
import type { Records } from '../records/makeRecords';
import { download } from '../server/download';
import { jsonBody, refuse } from '../server/failures';
import { enrolmentOf } from '../server/lookUps';
import { routeGroup, type SandboxEnv } from '../server/routeGroup';

export const activities = routeGroup();

activities.get('/api/quiz/getQuizForParticipant', (c) =>
  details(c, c.req.query('quizId'), ActivityTypes.QUIZ),
);
activities.get('/api/activity/getDocumentActivityDetails/:id/*', (c) =>
  details(c, c.req.param('id'), ActivityTypes.DOCUMENT),
);
activities.get('/api/activity/getVideoActivityDetails/:id/*', (c) =>
  details(c, c.req.param('id'), ActivityTypes.VIDEO),
);
// Without a type to compare, this route opens an activity of any kind.
activities.get('/api/activity/getActivityById/:id/*', (c) => details(c, c.req.param('id')));

activities.post('/api/activity/updateAnalytics', async (c) => {
  const { records, user } = c.var;
  // Despite its name, the header holds only the Base64 of whether the activity is completed.
  const flag = c.req.header('authToken') ?? refuse(400, 'The header authToken is missing.');
  const { analyticsId } = await jsonBody<{ analyticsId: number }>(c);
  // Looking for id and user together makes somebody else's id as unknown as one that doesn't
  // exist.
  const usage =
    records.usages.find((entry) => entry.analyticsId === analyticsId && entry.userId === user.userId) ??
    refuse(400, 'This analyticsId was not given to you.');

  // Completion is never taken back: a later save with "false" leaves a completed usage completed.
  // Any header other than the Base64 of "true" counts as not completed.
  usage.isCompleted ||= flag === btoa('true');
  const { enrolment } = enrolledActivity(c, usage.activityId);
  enrolment.lastAccessedOn = inDays(0);
  enrolment.completionPercentage = progress(records, enrolment);
  // A classroom module is completed by attending it.
  if (enrolment.completionPercentage === 100 && !enrolment.batchId) enrolment.completedOn ??= inDays(0);
  return c.json(usage);
});

activities.get('/api/activity/downloadActivity/:id/:dbPointer/:userId', (c) => {
  const { id, dbPointer, userId } = c.req.param();
  // The path must name the organisation's own dbPointer and the signed-in user, although the
  // session already tells who is asking.
  if (dbPointer !== c.var.records.organisation.dbPointer || Number(userId) !== c.var.user.userId)
    refuse(403, 'This file is not for you.');
  return download(
    c,
    enrolledActivity(c, Number(id)).activity.file ?? refuse(404, 'This activity has no file.'),
  );
});

/**
 * Goes through the enrolment for every activity, so that callers can't reach one without that
 * lookup.
 */
function enrolledActivity(c: Context<SandboxEnv>, activityId: number) {
  const activity =
    c.var.records.activities.find((entry) => entry.activityId === activityId) ??
    refuse(404, 'No such activity.');
  return { activity, enrolment: enrolmentOf(c, activity.moduleId) };
}

function details(c: Context<SandboxEnv>, id: string | undefined, activityType?: number) {
  // A missing or non-numeric id becomes NaN, which equals no activityId and so ends in the 404.
  const { activity } = enrolledActivity(c, Number(id));
  if (activityType && activity.activityType !== activityType)
    refuse(400, 'This activity is of another kind.');

  const { usages } = c.var.records;
  const { userId } = c.var.user;
  let usage = usages.find((entry) => entry.activityId === activity.activityId && entry.userId === userId);
  if (!usage) {
    // The list is shared by all users, so its length plus one is a fresh id as long as no usage is
    // ever removed.
    usage = { analyticsId: usages.length + 1, userId, activityId: activity.activityId, isCompleted: false };
    usages.push(usage);
  }
  return c.json({ ...activityAnswer(activity, usage), analyticsId: usage.analyticsId });
}

/**
 * The completed ids may include activities of other modules. The module's own activities are
 * passed along, so progressThrough has both sides to compare.
 */
function progress(records: Records, { moduleId, userId }: { moduleId: number; userId: number }) {
  const done = records.usages.filter((usage) => usage.userId === userId && usage.isCompleted);
  return progressThrough(
    records.activities.filter((entry) => entry.moduleId === moduleId),
    done.map(({ activityId }) => activityId),
  );
}
