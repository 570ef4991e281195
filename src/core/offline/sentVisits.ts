import { activityKindOf } from '@/core/base/activityPaths';
import { parseList } from '@/core/base/json';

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

/** Only for the kinds that go on offline where the last visit ended. */
export async function persistSentVisit(
  userName: string,
  { activityId, activityType }: { activityId: number; activityType: number },
  usage = '',
) {
  if (!usage || !activityKindOf(activityType).isResumed) return;
  const earlier = await retrieveSentVisits(userName, activityId);
  await persistDataForUser(userName, addressOf(activityId), JSON.stringify([...earlier, usage]));
}

export const removeSentVisits = (userName: string, activityId: number) =>
  persistDataForUser(userName, addressOf(activityId), '[]');
