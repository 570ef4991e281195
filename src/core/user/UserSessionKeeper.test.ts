import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { EventBus } from '@/core/state/EventBus';
import { session } from '@/core/state/session';

import { UserSessionKeeper } from './UserSessionKeeper';

const wait = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

function start() {
  UserSessionKeeper.setUserLoggedInStatus(true);
  UserSessionKeeper.initializeUserSessionTimer();
}

beforeEach(() => {
  jest.useFakeTimers();
  session.isOnline = true;
  signIn({ appEntitlements: { allowOffline: true }, user: { clientSegment: 'K12' } });
  start();
});
afterEach(() => jest.useRealTimers());

test('one update goes out two minutes after the last answer, however often the timer was armed', async () => {
  const sent = stubServer({ updateUserSession: () => new Promise((answer) => setTimeout(answer, 10_000)) });
  start();
  const counts = [];
  for (const seconds of [119, 1, 129, 1]) {
    await wait(seconds);
    counts.push(sent.length);
  }
  expect(counts).toEqual([0, 1, 1, 2]);
  expect(JSON.parse(sent[0]?.body ?? '')).toEqual({ isLoggedOut: false, lastLoggedinMode: 5 });
});

test.each<[string, () => unknown, () => unknown]>([
  [
    'in the background',
    () => UserSessionKeeper.handleAppStateChange('background'),
    () => UserSessionKeeper.handleAppStateChange('active'),
  ],
  ['working offline', () => (session.isOnline = false), () => (session.isOnline = true)],
  ['signed out', () => UserSessionKeeper.setUserLoggedInStatus(false), start],
])('nothing is sent while %s, and afterwards it goes on', async (_, pause, resume) => {
  const sent = stubServer({ updateUserSession: () => true });
  pause();
  await wait(240);
  resume();
  expect(sent).toHaveLength(0);
  await wait(120);
  expect(sent).toHaveLength(1);
});

test('a failed update is reported, and is not the last', async () => {
  stubServer({ updateUserSession: () => status(503) });
  const onFailure = jest.fn();
  EventBus.bind('ajax:failure', onFailure);
  await wait(240);
  expect(onFailure.mock.calls.map(([code]) => code)).toEqual([503, 503]);
});
