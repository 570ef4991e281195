import type { Page } from '@playwright/test';

import { expect, test } from '../fixtures';

const started = (liveSessionId: number | string) => ['liveClass:started', liveSessionId];
const ended = (liveSessionId: number | string) => ['liveClass:ended', liveSessionId];

/** The starts and ends that the app announces from now on. */
async function listenToBus(page: Page) {
  const heard = await page.evaluateHandle(() => {
    const events: unknown[] = [];
    for (const name of ['liveClass:started', 'liveClass:ended'] as const)
      window.tovrin.core.EventBus.bind(name, ([session]) => events.push([name, session?.liveSessionId]));
    return events;
  });
  return () => heard.jsonValue();
}

async function logOut(page: Page) {
  // Home offers to join each class that has begun.
  const cancel = page.getByRole('button', { name: 'Cancel' });
  await expect(async () => {
    if (await cancel.isVisible()) await cancel.click({ timeout: 2000 });
    await page.getByRole('button', { name: 'Menu' }).click({ timeout: 2000 });
  }).toPass();
  await page.getByRole('button', { name: 'Log out' }).click();
  await expect(page.getByTestId('sign-in-form')).toBeVisible();
}

test('a learner hears of her sessions until she logs out', async ({ app, page, sandbox }) => {
  const listeners = () => sandbox.broker.hereNow(['session-104']).length;
  await app.start();
  const heard = await listenToBus(page);
  await app.signIn();
  await expect.poll(listeners).toBe(1);

  for (const [moduleId, liveSessionId] of [
    [104, 104],
    [132, 132],
    [139, 'batch-1391-1'],
  ] as const) {
    sandbox.orders.startLiveSession(moduleId);
    await expect.poll(heard).toContainEqual(started(liveSessionId));
    sandbox.orders.endLiveSession(moduleId);
    await expect.poll(heard).toContainEqual(ended(liveSessionId));
  }

  const before = await heard();
  await logOut(page);
  await expect.poll(listeners).toBe(0);
  sandbox.orders.startLiveSession(139);
  // Time for a message to arrive, if anything still listened.
  await page.waitForTimeout(300);
  expect(await heard()).toEqual(before);
});

test('sessions that began before the sign-in are found', async ({ app, page, sandbox }) => {
  sandbox.orders.startLiveSession(104);
  sandbox.orders.startLiveSession(132);
  await app.start();
  const heard = await listenToBus(page);
  await app.signIn();
  await expect.poll(heard).toEqual(expect.arrayContaining([started(104), started(132)]));
});

test('an edition without a broker listens through PubNub', async ({ app, page }) => {
  const classroom = { sessionId: 'batch-1391-1', entityType: 1 };
  const message = {
    c: classroom.sessionId,
    i: 'tara',
    f: 0,
    p: { t: '2', r: 1 },
    d: { action: 1001, message: classroom },
  };
  const instructor = { uuid: 'tara', state: { isInstructor: true, entityType: 2 } };
  const channels = { 'session-104': { occupancy: 1, uuids: [instructor] } };
  const asked: string[] = [];

  await page.route('https://pubnub.test/**', async (route) => {
    const { pathname, searchParams } = new URL(route.request().url());
    const answer = (json: unknown) =>
      route.fulfill({ json, headers: { 'Access-Control-Allow-Origin': '*' } });
    asked.push(`${decodeURIComponent(pathname)} store=${searchParams.get('store')}`);
    if (pathname.startsWith('/publish/')) return answer([1, 'Sent', '1']);
    if (pathname.startsWith('/v2/presence/'))
      return answer({ status: 200, payload: { channels, total_channels: 1, total_occupancy: 1 } });
    // A subscription gets its starting time, then one message; the next question stays open.
    const time = searchParams.get('tt') ?? '0';
    if (time === '0') return answer({ t: { t: '1', r: 1 }, m: [] });
    if (time === '1') return answer({ t: { t: '2', r: 1 }, m: [message] });
  });

  await app.start({
    PRESENCE_BROKER_URL: '',
    PUBNUB_ORIGIN: 'pubnub.test',
    PUBNUB_SUBSCRIBE_KEY: 'sub',
    PUBNUB_PUBLISH_KEY: 'pub',
  });
  const heard = await listenToBus(page);
  await app.signIn();
  await expect.poll(heard).toEqual(expect.arrayContaining([started(104), started(classroom.sessionId)]));
  expect(asked).toContain('/publish/pub/sub/0/acmeinstructor/0/{"isSessionLive":true} store=0');

  await logOut(page);
  await expect.poll(() => asked).toContainEqual(expect.stringContaining('/leave'));
});
