import { activityKindOf } from '@/core/base/activityPaths';
import { parseList, parseObject } from '@/core/base/json';
import { makeQueue } from '@/core/base/makeQueue';

import type { QueuedAnalytics } from './keptWork';
import { persistDataForUser, retrievePersistedDataForUser } from './storedAnswers';

// What the server has been told of an activity since it last gave the activity's details. Those are stored for use
// offline, and know nothing of it. Of a classic quiz, the last save or submission says all.
const answersAddressOf = (quizId: number) => `answers/${quizId}`;

/** The body of the request; the empty text if there was none. */
export const retrieveSentAnswers = (userName: string, quizId: number): Promise<string> =>
  retrievePersistedDataForUser(userName, answersAddressOf(quizId)).catch(() => '');

export const persistSentAnswers = (userName: string, quizId: number, body: string) =>
  persistDataForUser(userName, answersAddressOf(quizId), body);

export const removeSentAnswers = (userName: string, quizId: number) =>
  persistSentAnswers(userName, quizId, '{}');

const addressOf = (activityId: number) => `visits/${activityId}`;

/** The usage texts, oldest first. */
export const retrieveSentVisits = (userName: string, activityId: number): Promise<string[]> =>
  retrievePersistedDataForUser(userName, addressOf(activityId)).then(parseList<string>, () => []);

/** By address, the visit that was noted last. Its next save carries all of it. */
const lastNoted = new Map<string, string | undefined>();
const inTurn = makeQueue();

/** Only for the kinds that go on offline where the last visit ended. */
export function persistSentVisit({ userName, activityId, activityType, visit, dataToSave }: QueuedAnalytics) {
  const usage = parseObject<{ metaData?: string }>(dataToSave)?.metaData;
  if (!usage || !activityKindOf(activityType).isResumed) return undefined;
  return inTurn(async () => {
    const address = addressOf(activityId);
    const noted = await retrieveSentVisits(userName, activityId);
    const isSame = !!visit && lastNoted.get(userName + address) === visit;
    lastNoted.set(userName + address, visit);
    const earlier = isSame ? noted.slice(0, -1) : noted;
    await persistDataForUser(userName, address, JSON.stringify([...earlier, usage]));
  });
}

export const removeSentVisits = (userName: string, activityId: number) =>
  persistDataForUser(userName, addressOf(activityId), '[]');
