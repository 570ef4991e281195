import { parseObject } from '@/core/base/json';
import { fireRefreshSet } from '@/core/refreshSets';
import { type PaymentOutcome, services } from '@/core/services';
import { isSignedIn } from '@/core/user/isSignedIn';

import { completionFlagOf } from './completionMark';
import { isUsage, type QueuedAnalytics, type Work } from './keptWork';
import { classicQuizOf, isKind } from './kindsOfWork';
import { persistSentAnswers, persistSentVisit } from './sentVisits';

const REFRESH_DELAY_MS = 2000;

/** Tells those who wait for it, and notes what the stored details lack. Of work that goes out at once, its caller tells. */
export function announceArrival(work: Work, answer: string, { hasWaited = false } = {}) {
  if (isKind(work, 'payment') && isSignedIn(work)) {
    const { amount } = parseObject<PaymentOutcome>(work.dataToSave) ?? {};
    const { status } = parseObject<PaymentOutcome>(answer) ?? {};
    services.tellOfPayment({ returnUrl: work.serviceUrl, status, amount });
  }
  const quizId = isKind(work, 'save', 'submission') && classicQuizOf(work);
  if (quizId) void persistSentAnswers(work.userName, quizId, work.dataToSave ?? '');
  if (isUsage(work) && hasWaited) announceUsage(work);
}

function announceUsage(work: QueuedAnalytics) {
  void persistSentVisit(work.userName, work, parseObject<{ metaData?: string }>(work.dataToSave)?.metaData);
  if (completionFlagOf(work)) setTimeout(() => fireRefreshSet('progressReplayed'), REFRESH_DELAY_MS);
}
