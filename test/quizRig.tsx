import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { AlertHost } from '@/components/dialogs/AlertHost';
import { dismissAllNotices } from '@/components/notice/showNotice';
import type { ActivityPlayerProps } from '@/components/views/activities/ActivityPlayerProps';
import { QuizActivityView } from '@/components/views/quiz/QuizActivityView';
import { OfflineStore } from '@/core/OfflineStore';
import { session } from '@/core/state/session';

import { clearDatabases } from './platform/storage/database';
import { playerProps } from './playerProps';
import { quizAnswer, type TestQuiz } from './quiz';
import { type SentRequest, stubServer } from './server';
import { signIn } from './signIn';

export const SAVE = 'saveQuizResponsesForParticipant';
export const SUBMIT = 'submitQuizResponsesForParticipant';
export const RUNNING = { participantStatus: 1 };

export const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

/** The clock counts in the drawing, which an `act` holds back until its end. */
export async function passSeconds(seconds: number) {
  for (let second = 0; second < seconds; second++) await pass(1000);
}

export async function press(...names: (string | RegExp)[]) {
  for (const name of names) {
    fireEvent.press(screen.getByRole('button', { name }));
    // One box goes, and the next waits for that.
    for (const ms of [0, 500, 500]) await pass(ms);
  }
}

export const choose = (option: string) => fireEvent.press(screen.getByText(`Option ${option}`));

export async function close() {
  await screen.unmount();
  await pass(0);
}

/** Call it at the top of a test file. In each test Asha may work offline, on a device that holds nothing yet. */
export function quizRig() {
  beforeEach(() => {
    jest.useFakeTimers();
    session.isOnline = true;
    OfflineStore.setOfflineEnabled(signIn({ appEntitlements: { allowOffline: true } }).allowOffline());
  });

  afterEach(async () => {
    // The screen has just been closed. Its saves go out, and what is never answered gives up: the next test would wait.
    await pass(200_000);
    dismissAllNotices();
    clearDatabases();
    jest.restoreAllMocks();
    jest.useRealTimers();
  });
}

/** Opens quiz 11 as the server has it. Each of its answers can be replaced at any time. */
export async function openQuiz(quiz: TestQuiz, props: Partial<ActivityPlayerProps> = {}) {
  const answers: Record<string, (request: SentRequest) => unknown> = {
    getQuizForParticipant: () => quizAnswer(quiz),
    startParticipantQuiz: () => true,
    [SAVE]: () => true,
    [SUBMIT]: () => ({}),
    '11/reset': () => 'Done',
    updateAnalytics: () => true,
    updateUserSession: () => true,
    checkIfUserExists: () => ({ status_code: 200 }),
    identityverifications: () => ({ verificationStatus: 3 }),
    QuizData: () => true,
    OverallFaceValidation: () => ({ response_dict: { book: true } }),
    identityresult: () => ({ modifiedResult: 'Pass' }),
  };
  const sent = stubServer(answers);
  const player = playerProps({ activityType: 3, ...props });
  await render(
    <>
      <QuizActivityView {...player} />
      <AlertHost />
    </>,
  );
  await pass(0);

  const to = (path: string) => sent.filter(({ url }) => url.includes(path));
  return {
    player,
    answers,
    sent,
    to,
    bodies: (path: string) => to(path).map(({ body }) => JSON.parse(body!)),
    completions: () =>
      to('updateAnalytics').filter(({ headers }) => atob(headers.get('authToken')!) === 'true'),
  };
}
