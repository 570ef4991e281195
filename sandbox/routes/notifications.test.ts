/*
 * Checks how notifications are paged, counted and deleted, for users with different ways of naming
 * them. Expected numbers rest on the sandbox's starting records, and a fresh client in each test
 * keeps deletions from reaching the next.
 */
import { testClient } from '../testClient';

const LIST = '/svc/notification/currentuser/notifications';
const idsOf = (page: { notificationId: number }[]) => page.map(({ notificationId }) => notificationId);

test('a deletion between two pages skips nothing, and lowers the unread count', async () => {
  const { get, signIn } = testClient();
  await signIn();
  const pageAfter = async (token: string, count = 10) =>
    (await get(`${LIST}?takeCount=${count}&continuationToken=${token}`)).body;
  const all = idsOf((await pageAfter('', 99)).notifications);

  const first = await pageAfter('');
  // The tenth row is the one that the first page's token was made from. Deleting it shows that the
  // token works without its row.
  for (const id of [all[0], all[9]]) await get(`/api/user/deleteNotification/${id}`, { method: 'POST' });
  const second = await pageAfter(first.token);

  expect(idsOf([...first.notifications, ...second.notifications])).toEqual(all);
  expect(second).toMatchObject({ token: null, notifications: { length: 5 } });
  expect((await get(`${LIST}/count`)).body).toBe(2);
});

test("a pupil pages by number, and can't delete what is another's", async () => {
  const { get, signIn } = testClient();
  await signIn('leo');
  expect((await get('/api/user/getNotifications/0/10')).body).toHaveLength(10);
  // Skipping 10 leaves 2, so Leo has 12 notifications and the second page is a short one.
  expect((await get('/api/user/getNotifications/10/10')).body).toHaveLength(2);
  expect((await get('/api/user/deleteNotification/1', { method: 'POST' })).status).toBe(404);
});

test('a request is deleted by what it is about', async () => {
  const { get, signIn } = testClient();
  await signIn('mateo');
  const requests = async () =>
    (await get(`${LIST}?takeCount=99&continuationToken=`)).body.notifications.filter(
      ({ eventType }: { eventType: number }) => eventType === 84,
    );
  const [{ updatedOn, entityId }] = await requests();
  // The first 19 characters reach to the seconds; without their separators they become the 14
  // digits used in the name.
  const time = updatedOn.slice(0, 19).replace(/\D/g, '');
  const name = encodeURIComponent(`radovizuzqa~1002-${time}~${entityId}~84`);
  expect((await get(`/api/user/deleteNotification/${name}`, { method: 'POST' })).status).toBe(200);
  expect(await requests()).toEqual([]);
});

test("clearing all reports its steps, and deletes the user's own at the last", async () => {
  const { sandbox, get, signIn } = testClient();
  sandbox.orders.clearNotificationsInSteps([40, 80, 100]);
  await signIn();
  const { body: id } = await get('/api/user/deleteNotifications');
  const poll = async () => [
    (await get(`/api/user/getNotificationsDeletionProgress?invocationId=${id}`)).body,
    (await get(`${LIST}/count`)).body,
  ];
  // Polling itself moves the job on, so the order of the awaits matters: the unread count stays 3
  // until the poll that reports 100.
  expect([await poll(), await poll(), await poll()]).toEqual([
    [40, 3],
    [80, 3],
    [100, 0],
  ]);
  // Another user's notifications must survive the clearing.
  await signIn('mateo');
  expect((await get(`${LIST}/count`)).body).toBe(2);
});
