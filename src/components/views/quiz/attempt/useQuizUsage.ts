import { useEffect, useRef, useState } from 'react';

import { PagedUsageAnalyticsModel } from '@/components/views/activities/players/PagedUsageAnalyticsModel';
import type { PlayerSession } from '@/components/views/activities/players/playerSession/PlayerSession';
import { useTracking } from '@/components/views/activities/players/playerSession/useTracking';
import type { CurrentUsageAnalytics } from '@/components/views/activities/savedUsage';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { QuizViewMode } from '@/models/quiz/QuizViewMode';
import { timeInFront } from '@/platform/app/timeInFront';

import type { Attempt } from './Attempt';
import { completesActivity, isDuplicateQuestionsAvailable } from './attemptRules';
import type { AttemptStore } from './useAttemptStore';

interface Options {
  session: PlayerSession;
  analyticsId: number;
  drawn: Attempt;
  store: AttemptStore;
  isHandingIn: () => boolean;
  afterSubmission: () => Promise<void>;
}

/** Books the time on each question, and reports the activity as complete once a submission has earned that. */
export function useQuizUsage({ session, analyticsId, drawn, store, isHandingIn, afterSubmission }: Options) {
  const [model] = useState(
    () => new PagedUsageAnalyticsModel({ activityItemsCount: drawn.quizQuestionAnswers.length }),
  );
  const usageTimeStamp = useRef(timeInFront());

  /** The time since the last call goes to the open question; time on any other page goes to none. */
  const bookTime = useLatestCallback(() => {
    const { quizViewMode, currentQuestionNumber } = store.get();
    const now = timeInFront();
    if (quizViewMode === QuizViewMode.ANSWERING)
      model.updateCurrentUsageAnalytics(currentQuestionNumber + 1, now - usageTimeStamp.current);
    usageTimeStamp.current = now;
  });

  function updateCurrentUsageAnalytics(): CurrentUsageAnalytics {
    const attempt = store.get();
    if (isDuplicateQuestionsAvailable(attempt)) return { metaData: '', markComplete: false };
    bookTime();
    const markComplete = isCompletionDue(attempt);
    if (markComplete) {
      store.take((current) => ({ ...current, isCompleted: true }));
      session.reportConsumed();
    }
    // It goes behind the submission, and goes with it if that is refused.
    const willComplete = isHandingIn() && completes(attempt);
    return { metaData: model.getCurrentUsageAnalytics(), markComplete: markComplete || willComplete };
  }

  const [wasSettledAtLoad] = useState(drawn.submission === 'accepted' && !isCompletionDue(drawn));
  const isNewlyAccepted = drawn.submission === 'accepted' && !wasSettledAtLoad;
  const { finishAgain, finishAndGoOn } = useTracking(session, {
    analyticsId,
    getUsage: updateCurrentUsageAnalytics,
    saves: isNewlyAccepted ? 'onLeaving' : 'periodically',
  });
  useEffect(() => {
    if (isNewlyAccepted) void finishAndGoOn();
  }, [isNewlyAccepted, finishAndGoOn]);

  // The learner may leave before the submission is accepted.
  const completeAfterLeaving = useLatestCallback(async () => {
    if (store.get().submission !== 'sending') return;
    await afterSubmission();
    if (isCompletionDue(store.get())) finishAgain();
  });
  useEffect(() => () => void completeAfterLeaving(), [completeAfterLeaving]);

  return {
    bookTime,
    remindModule: useLatestCallback(() => {
      const attempt = store.get();
      if (attempt.quizViewMode === QuizViewMode.VIEWING && isCompletionDue(attempt)) session.reportConsumed();
    }),
  };
}

/** Once; and all through a review, which makes up for a completing save that was lost. */
const isCompletionDue = (attempt: Attempt) =>
  attempt.submission === 'accepted' &&
  (!attempt.isCompleted || attempt.quizViewMode === QuizViewMode.VIEWING) &&
  completes(attempt);

const completes = ({ quizQuestionAnswers, quizSettings }: Attempt) =>
  completesActivity(quizQuestionAnswers, quizSettings);
