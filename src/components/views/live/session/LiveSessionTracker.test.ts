import { stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { session } from '@/core/state/session';

import { LiveSessionTracker } from './LiveSessionTracker';

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

/** The seconds at which the server heard of the learner; each answer takes ten. */
function track() {
  const reports: number[] = [];
  stubServer({
    'api/livemodule/updateLiveModuleAnalytics?sessionId=104': () => {
      reports.push(Date.now() / 1000);
      return new Promise((answer) => setTimeout(answer, 10_000, true));
    },
  });
  const tracker = new LiveSessionTracker({ sessionId: 104 });
  tracker.initializeLiveClassSessionTimer();
  return { tracker, reports };
}

beforeEach(() => {
  jest.useFakeTimers({ now: 0 });
  signIn({ appEntitlements: { allowOffline: true } });
  session.isOnline = true;
});
afterEach(() => jest.useRealTimers());

test('each report follows two minutes after the last answer; one last goes out after the end', async () => {
  const { tracker, reports } = track();
  await pass(255);
  expect(reports).toEqual([120, 250]);
  await pass(10);
  tracker.stopLiveClassSessionTimer();
  await pass(600);
  expect(reports).toEqual([120, 250, 380]);
});

test('a moment offline costs one report', async () => {
  const { reports } = track();
  await pass(119);
  session.isOnline = false;
  await pass(2);
  session.isOnline = true;
  await pass(120);
  expect(reports).toEqual([240]);
});

test("nothing goes out under another user's name", async () => {
  const { reports } = track();
  signIn({ user: { userName: 'leo' } });
  await pass(300);
  expect(reports).toEqual([]);
});
