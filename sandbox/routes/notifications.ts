/*
 * Lists, counts and deletes the user's notifications. Routes find rows through `ownNotifications`,
 * which keeps to the user's own and puts the newest first, so another user's row is neither shown
 * nor deleted. Clearing them is a job kept in `records.deletions`: one request files it and
 * returns its id, and polling with that id moves it along until `remove` takes the rows away.
 */
import type { Context } from 'hono';
import { randomUUID } from 'node:crypto';

import type { Records } from '../records/makeRecords';
import { notificationAnswer, type Deletion, type SentNotification } from '../records/notifications';
import { checkedQuery, FILLED } from '../server/checkedQuery';
import { refuse } from '../server/failures';
import { routeGroup, type SandboxEnv } from '../server/routeGroup';

const DONE = 100;

export const notifications = routeGroup();

/** A token names a place in time, not a row's number: deleting rows between two pages skips nothing. */
const placeOf = ({ updatedOn, notificationId }: SentNotification) =>
  `${Date.parse(updatedOn)}-${String(notificationId).padStart(6, '0')}`;

/**
 * `filter` makes a new array, so sorting leaves the stored order alone. Rows of the same time are
 * ordered by number, which is padded because text comparison would put 9 above 10.
 */
const ownNotifications = ({ var: { records, user } }: Context<SandboxEnv>) =>
  records.notifications
    .filter(({ userId }) => userId === user.userId)
    .sort((a, b) => placeOf(b).localeCompare(placeOf(a)));

function remove(records: Records, ids: number[]) {
  records.notifications = records.notifications.filter(({ notificationId }) => !ids.includes(notificationId));
}

notifications.get('/svc/notification/currentuser/notifications/count', (c) =>
  c.json(ownNotifications(c).filter(({ isRead }) => !isRead).length),
);

notifications.get('/svc/notification/currentuser/notifications', (c) => {
  // An empty token is allowed and asks for the first page. A takeCount of 0 is refused, so a page
  // is empty only when no rows remain.
  const { takeCount, continuationToken } = checkedQuery(c, {
    takeCount: /^[1-9]\d*$/,
    continuationToken: /^(\d+-\d{6})?$/,
  });
  // Strictly smaller, so the row that the token names isn't sent twice.
  const remaining = ownNotifications(c).filter(
    (each) => !continuationToken || placeOf(each) < continuationToken,
  );
  const page = remaining.slice(0, Number(takeCount));
  return c.json({
    notifications: page.map(notificationAnswer),
    token: remaining.length > page.length ? placeOf(page.at(-1)!) : null,
  });
});

/** Pupils' pages go by number, and have another name for a notification's. */
notifications.get('/api/user/getNotifications/:skip{[0-9]+}/:take{[0-9]+}', (c) => {
  // The route's pattern admits digits only, so neither number can become NaN.
  const skip = Number(c.req.param('skip'));
  return c.json(
    ownNotifications(c)
      .slice(skip, skip + Number(c.req.param('take')))
      .map(notificationAnswer)
      .map(({ notificationId: id, ...notification }) => ({ id, ...notification })),
  );
});

/** Lists name a notification by its number, requests by what it is about. */
function namesOf({ notificationId, userId, entityId, eventType, updatedOn }: SentNotification) {
  // The fraction of a second is cut off before the separators go, which leaves 14 digits for an
  // ISO time.
  const end = `${updatedOn.split('.')[0]!.replace(/\D/g, '')}~${entityId}~${eventType}`;
  return [String(notificationId), `radovizuzqa~${userId}-${end}`, `zidovaqa~${entityId}-${end}`];
}

notifications.post('/api/user/deleteNotification/:name', (c) => {
  const { notificationId } =
    ownNotifications(c).find((each) => namesOf(each).includes(c.req.param('name'))) ??
    refuse(404, 'No such notification.');
  remove(c.var.records, [notificationId]);
  return c.json(true);
});

/** Starts a job. What arrives while it runs is kept. */
notifications.get('/api/user/deleteNotifications', (c) => {
  const { records, user } = c.var;
  // The ids are fixed now, so later arrivals aren't on the list. `splice(0)` empties the shared
  // steps into this job, and the next job starts without them.
  const job: Deletion = {
    invocationId: randomUUID(),
    userId: user.userId,
    notificationIds: ownNotifications(c).map(({ notificationId }) => notificationId),
    steps: records.deletionSteps.splice(0),
  };
  records.deletions.push(job);
  // Without steps there is nothing to wait for, and the rows go at once.
  if (!job.steps.length) remove(records, job.notificationIds);
  return c.json(job.invocationId);
});

notifications.get('/api/user/getNotificationsDeletionProgress', (c) => {
  const { records, user } = c.var;
  const query = checkedQuery(c, { invocationId: FILLED });
  const job =
    records.deletions.find(
      ({ invocationId, userId }) => invocationId === query.invocationId && userId === user.userId,
    ) ?? refuse(404, 'No such job.');
  // Each poll uses up one step: with 40, 80 and 100, the third poll deletes. Once the steps run
  // out the answer is 100, and removing the same ids again changes nothing.
  const percentage = job.steps.shift() ?? DONE;
  if (percentage === DONE) remove(records, job.notificationIds);
  return c.json(percentage);
});
