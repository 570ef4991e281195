import { act, fireEvent, screen } from '@testing-library/react-native';
import { clearDatabases } from '@test/platform/storage/database';
import { seeks } from '@test/platform/video/VideoSurface';
import { signIn } from '@test/signIn';
import { arrive, button, openVideo, pass, playThrough, press, savedQuestion, surface } from '@test/videoRig';
import { Platform } from 'react-native';

import { isUsage, keptWork } from '@/core/offline/keptWork';
import { OfflineStore } from '@/core/OfflineStore';
import { session } from '@/core/state/session';

async function answer(option: string) {
  await fireEvent.press(screen.getByText(option));
  await press('Submit');
}

beforeEach(() => {
  jest.useFakeTimers();
  session.isOnline = true;
  OfflineStore.setOfflineEnabled(signIn().allowOffline());
});
afterEach(async () => {
  jest.useRealTimers();
  jest.restoreAllMocks();
  await clearDatabases();
});

test('wrong answers reach the server with the right one; a retake or a re-watch notes none of its own', async () => {
  const interactiveQuestions = [savedQuestion(1, 2000), savedQuestion(2, 5000)];
  const { sentAnswers } = await openVideo({ interactiveQuestions, userAnsweredQuestionIds: [1] });
  await playThrough(0, 10);
  expect(screen.getByText('Question at 5000')).toBeTruthy();
  await answer('One');
  await press('Retake the question');
  await press('Submit');
  await answer('Three');
  await press('Re-watch clip');
  expect(seeks).toEqual([expect.closeTo(2.0001, 5)]);
  await arrive();
  await playThrough(2, 10);
  await answer('Two');
  expect([screen.getByText('Brilliant,'), surface().paused]).toEqual([expect.anything(), true]);

  await pass(3000);
  expect([screen.queryByText('Brilliant,'), surface().paused]).toEqual([null, false]);
  expect(screen.getAllByTestId('answeredMarker')).toHaveLength(2);
  const userResponseMetadata = JSON.stringify([
    { answer: 1, isCorrect: false, isRewatched: false },
    { answer: 3, isCorrect: false, isRewatched: false },
    { answer: 2, isCorrect: true, isRewatched: true },
  ]);
  expect(sentAnswers()).toEqual([
    { interactiveVideoId: 11, userId: 1001, questionId: 2, correctOption: 2, userResponseMetadata },
  ]);
});

test('a question in the older form has its right option; one without any is not put', async () => {
  const interactiveQuestions = [
    { questionId: 1, questionObject: '{broken' },
    savedQuestion(2, 0, { z_correctAnswers: [7] }),
    savedQuestion(3, 0, { z_correctAnswers: [0], correctAnswer: 3 }),
  ];
  const { sentAnswers } = await openVideo({ interactiveQuestions });
  await playThrough(0, 1);
  await answer('Three');
  expect(sentAnswers()).toMatchObject([{ questionId: 3, correctOption: 3 }]);
});

test('questions behind the last report of progress come at the end, where the video then stays', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  await openVideo({ interactiveQuestions: [savedQuestion(1, 59_800), savedQuestion(2, 59_900)] });
  await playThrough(59, 59.5);
  expect(screen.queryByTestId('videoQuestion')).toBeNull();
  await act(() => surface().onEnd());
  for (const time of [59_800, 59_900]) {
    expect(screen.getByText(`Question at ${time}`)).toBeTruthy();
    await answer('Two');
    await pass(3000);
  }
  expect([button('Play again'), surface().paused, seeks]).toEqual([expect.anything(), true, []]);
});

test('without a network, the video knows what earlier visits have seen and answered', async () => {
  OfflineStore.setOfflineEnabled(signIn({ appEntitlements: { allowOffline: true } }).allowOffline());
  async function leave() {
    await screen.unmount();
    await pass(0);
  }
  await openVideo({ interactiveQuestions: [savedQuestion(1, 2000)] });
  await playThrough(0, 5);
  await answer('Two');
  await pass(3000);
  await playThrough(2, 10);
  await leave();

  session.isOnline = false;
  await openVideo();
  expect([seeks, screen.getAllByTestId('answeredMarker').length]).toEqual([[10], 1]);
  await arrive();
  await playThrough(10, 30);
  await leave();

  const { player } = await openVideo();
  expect(seeks).toEqual([30]);
  await arrive();
  await playThrough(30, 59.5);
  expect(screen.queryByTestId('videoQuestion')).toBeNull();
  expect(player.onUpdateActivityConsumed).toHaveBeenCalledTimes(1);
});

const noConnection = () => Promise.reject(new TypeError('Network request failed'));

test.each([
  ['is not answered, without offline use', noConnection, false, ['answer']],
  ['meets a Wi-Fi portal', () => new Response('<html>'), true, ['answer']],
  ['arrives', () => true, true, []],
])('after a right answer that %s', async (_, submitInteractiveVideoResponse, allowOffline, waiting) => {
  signIn({ appEntitlements: { allowOffline } });
  OfflineStore.setOfflineEnabled(true);
  await openVideo(
    { interactiveQuestions: [savedQuestion(1, 0)] },
    { answers: { submitInteractiveVideoResponse } },
  );
  await playThrough(0, 1);
  await answer('Two');
  await pass(3000);
  await pass(120_000);
  await press('Show controls');
  await press('Back');

  const kept = await keptWork.list({ dbPointer: 'acme', userName: 'asha' });
  expect(kept.map((work) => (isUsage(work) ? 'usage' : 'answer'))).toEqual(waiting);
});
