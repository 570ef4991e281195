import { AsyncStorageKeys } from '@/components/views/quizservice/AsyncStorageKeys';
import { randomUuid } from '@/core/base/randomUuid';
import { keyValueStore } from '@/platform/storage/keyValueStore';

/** By this id the service knows that an open attempt belongs to this device. */
export async function obtainQuizSessionId() {
  const sessionId = (await keyValueStore.get(AsyncStorageKeys.QUIZ_SESSION_ID)) || randomUuid();
  await keepQuizSessionId(sessionId);
  return sessionId;
}

export const keepQuizSessionId = (sessionId: string) =>
  keyValueStore.set(AsyncStorageKeys.QUIZ_SESSION_ID, sessionId);

export const forgetQuizSessionId = () => keyValueStore.remove([AsyncStorageKeys.QUIZ_SESSION_ID]);
