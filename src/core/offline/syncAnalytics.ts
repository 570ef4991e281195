import { getApiMethodByActivityType } from '@/core/base/activityPaths';
import { Base64 } from '@/core/base/Base64';
import { emptyFn } from '@/core/base/emptyFn';
import { parseObject } from '@/core/base/json';
import { getApiUrl } from '@/core/config/addresses';
import { isRefusal } from '@/core/http/RequestError';
import { type JsonRequestOptions, RequestError, requestJson, requestText } from '@/core/http/requestJson';
import { MethodTypes } from '@/core/http/sendRequest';
import { fireRefreshSet } from '@/core/refreshSets';
import { isSessionOf } from '@/core/state/accessToken';
import { session } from '@/core/state/session';
import { EncryptionConstants, getDecryptedValue } from '@/core/storage/cipher';
import { ActivityTypes } from '@/core/tables/activityTypes';
import { QUIZ_ERROR_CODES } from '@/core/tables/quizErrorCodes';
import type { AuthenticatedUser } from '@/core/user/AuthenticatedUser';

import { setOfflineEnabled } from './offlineDatabase';
import { isSubmission, isSubmissionWaiting, settleRefusal } from './queuedQuizzes';
import {
  analyticsQueue,
  type Owner,
  type Queue,
  type QueuedAnalytics,
  type QueuedRequest,
  requestQueue,
} from './queuedWrites';
import { persistSentVisit } from './sentVisits';
import { UPDATE_ANALYTICS_PATH } from './storedAnswers';

const REFRESH_DELAY_MS = 2000;

/** A quiz is handed in only once the server says so: with false, null or nothing it refuses, as it does online. */
const NO_RECEIPT = /^\s*(false|null)?\s*$/;

/** The learner sees nothing of a replay, and a hanging request must not block the next one. */
const IN_BACKGROUND = { suppressEvents: true, timeout: 60_000 };

/** Whose writes are replayed, and the token that they had when the replay was asked for. */
interface Sender extends Owner {
  accessToken?: string;
}

interface Usage {
  metaData?: string;
  analyticsMeta?: string;
}

let lastReplay: Promise<unknown> = Promise.resolve();

/** Sends what the user did offline, after any replay that is still running. Never rejects; nobody has to wait. */
export async function syncAnalytics(user: AuthenticatedUser): Promise<void> {
  setOfflineEnabled(user.allowOffline());
  const owner = { dbPointer: user.dbPointer, userName: user.userName, accessToken: session.accessToken };
  lastReplay = lastReplay.then(async () => {
    await replay(requestQueue, owner, sendQueuedRequest).catch(emptyFn);
    // A quiz's usage says that it is complete, and must not overtake its answers.
    await replay(analyticsQueue, owner, sendAnalytics).catch(emptyFn);
  });
  await lastReplay;
}

/**
 * Strictly in order: the first failure ends it, and that write stays queued with all that follow it. One that the
 * server refuses stays too, but holds up none behind it: the learner may have lost only that module.
 * A write whose own data is unreadable would fail for ever, so `send` passes over it and it is dropped.
 */
async function replay<Write>(
  queue: Queue<Write>,
  owner: Sender,
  send: (write: Write, owner: Sender) => Promise<unknown>,
) {
  for (const write of await queue.list(owner)) {
    requireSessionOf(owner);
    try {
      await send(write, owner);
    } catch (error) {
      if (isRefusal(error)) continue;
      throw error;
    }
    await queue.remove(write.id);
  }
}

/** Requests go out with the session's token, which a sign-in changes some time before it changes the user. */
function requireSessionOf({ dbPointer, userName, accessToken }: Sender) {
  const { user, isOnline } = session;
  const isSameUser = user?.userName === userName && user.dbPointer === dbPointer;
  if (!isOnline || !isSameUser || !accessToken || !isSessionOf(accessToken)) {
    throw new Error('The user is no longer signed in and online.');
  }
}

async function sendQueuedRequest(request: QueuedRequest, owner: Sender) {
  const { serviceUrl, callType, dataToSave } = request;
  const isReadable = /^https?:\/\//i.test(serviceUrl) && callType in MethodTypes;
  if (!isReadable) return;
  try {
    const answer = await deliver(serviceUrl, { method: callType, body: dataToSave });
    if (isSubmission(request) && NO_RECEIPT.test(answer)) throw new RequestError('empty');
  } catch (error) {
    const isSettled =
      isRefusal(error) && (await settleRefusal(error, request, owner, () => requireSessionOf(owner)));
    if (!isSettled && !isSubmittedAlready(error)) throw error;
  }
}

/** The quiz was handed in before, perhaps by a replay whose answer got lost. Kept, it would hold up all later ones. */
const isSubmittedAlready = (error: unknown) =>
  error instanceof RequestError && error.answer.errorCode === QUIZ_ERROR_CODES.EXHAUSTED_ATTEMPTS;

async function sendAnalytics(write: QueuedAnalytics, owner: Sender) {
  const isQuiz = write.activityType === ActivityTypes.QUIZ;
  if (isQuiz && (await isSubmissionWaiting(owner, write.activityId))) throw new RequestError('empty');
  const usage = parseObject<Usage>(write.dataToSave);
  if (usage) await saveUsage(usage, write, owner);
}

async function saveUsage(usage: Usage, activity: QueuedAnalytics, owner: Sender) {
  // The id that was known offline came from a stored answer: the server gives the current one.
  const activityUrl = getApiUrl(getApiMethodByActivityType(activity.activityType, activity.activityId));
  const details = await requestJson<{ analyticsId?: number } | null>(activityUrl, IN_BACKGROUND);
  // The activity is gone, or is no longer this learner's: without the id, the server would file the usage nowhere.
  if (details?.analyticsId == null) throw new RequestError('empty');
  requireSessionOf(owner);

  const completionFlag = completionFlagOf(usage.analyticsMeta);
  await deliver(getApiUrl(UPDATE_ANALYTICS_PATH), {
    method: 'POST',
    body: { ...usage, analyticsId: details.analyticsId },
    headers: [{ name: 'authToken', value: Base64.btoa(completionFlag) }],
  });
  void persistSentVisit(owner.userName, activity, usage.metaData);
  if (completionFlag) setTimeout(() => fireRefreshSet('progressReplayed'), REFRESH_DELAY_MS);
}

/** A Wi-Fi portal answers everything with its own page and status 200. The server never answers with markup. */
async function deliver(url: string, options: JsonRequestOptions) {
  const responseText = await requestText(url, { ...options, ...IN_BACKGROUND });
  if (/^\s*</.test(responseText)) throw new RequestError('unreadable', { status: 200, responseText });
  return responseText;
}

/** "true" or "false", from the encrypted "true+1700000000000"; empty when that can't be read. */
function completionFlagOf(analyticsMeta = '') {
  try {
    return (
      getDecryptedValue(EncryptionConstants.KEY, EncryptionConstants.IV, analyticsMeta).split('+')[0] ?? ''
    );
  } catch {
    return '';
  }
}
