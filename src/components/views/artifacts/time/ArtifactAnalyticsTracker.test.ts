import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { ArtifactAnalyticsTracker } from './ArtifactAnalyticsTracker';

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

function track(artifactType: string, answer: () => unknown = () => ({ analyticsId: 7 })) {
  const sent = stubServer({ '/track': answer });
  const tracker = new ArtifactAnalyticsTracker(() => {});
  const now = { moduleId: 'a' as string | undefined, artifactType, isInFront: true, isPlaying: false };
  return {
    tracker,
    set: (change: Partial<typeof now> = {}) => tracker.follow({ ...Object.assign(now, change) }),
    /** "record:seconds" of each call. */
    calls: () => sent.map(({ url }) => /analyticsId=(\d+)&timeSpent=(\d+)/.exec(url)!.slice(1).join(':')),
  };
}

beforeEach(() => {
  jest.useFakeTimers();
  signIn();
});
afterEach(() => jest.useRealTimers());

test('an article stops counting two minutes after the last drag, with one call, and the next drag goes on', async () => {
  const { tracker, set, calls } = track('article');
  set();
  await pass(600);
  expect(calls()).toEqual(['0:10', '7:120']);

  tracker.clearAndResetInActiveTimeoutTracker();
  await pass(100);
  tracker.clearAndResetInActiveTimeoutTracker();
  await pass(30);
  await tracker.clearArtifactAnalyticsInterval();
  await pass(600);
  expect(calls().slice(2)).toEqual(['7:120', '7:240', '7:250']);
});

test.each([
  ['article', 60],
  ['video', 60],
  ['podcast', 80],
])('%s: 30 s in front, 20 s away, 30 s in front make %i s', async (artifactType, seconds) => {
  const { tracker, set, calls } = track(artifactType);
  set({ isPlaying: true });
  await pass(30);
  set({ isInFront: false });
  await pass(20);
  set({ isInFront: true });
  await pass(30);
  await tracker.clearArtifactAnalyticsInterval();
  expect(calls().at(-1)).toBe(`7:${seconds}`);
});

test('a video counts from its first play, also before the load is answered, without its pauses or a drag', async () => {
  const { tracker, set, calls } = track('video');
  set({ moduleId: undefined, isPlaying: true });
  await pass(15);
  expect(calls()).toEqual([]);
  set({ moduleId: 'a' });
  await pass(185);
  set({ isPlaying: false });
  await pass(500);
  await tracker.clearArtifactAnalyticsInterval();
  expect(calls()).toEqual(['0:15', '7:135', '7:200', '7:200']);
});

test('without a record, the next drag and the beat ask again', async () => {
  const { tracker, set, calls } = track('article', () => status(500));
  set();
  await pass(5);
  for (let move = 0; move < 3; move++) {
    tracker.clearAndResetInActiveTimeoutTracker();
    await pass(0.1);
  }
  expect(calls()).toHaveLength(2);
  await pass(200);
  const whenIdle = calls().length;
  await pass(120);
  expect(calls()).toHaveLength(whenIdle + 1);
});

test('a call waits for the first answer, so that only one record is opened', async () => {
  const slowly = () => new Promise((resolve) => setTimeout(resolve, 20_000, { analyticsId: 7 }));
  const { tracker, set, calls } = track('article', slowly);
  set();
  await pass(12);
  const closing = tracker.clearArtifactAnalyticsInterval();
  await pass(60);
  expect(await closing).toBe(true);
  expect(calls()).toEqual(['0:10', '7:12']);
});

test('nothing is reported once the learner has logged out and somebody else has signed in', async () => {
  const { tracker, set, calls } = track('article');
  set();
  await pass(30);
  signIn({ user: { userName: 'tara' } });
  expect(await tracker.clearArtifactAnalyticsInterval()).toBe(false);
  expect(calls()).toEqual(['0:10']);
});
