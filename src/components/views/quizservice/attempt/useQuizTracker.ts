import { useEffect, useRef } from 'react';

import { AnalyticsTracker } from '@/components/views/activities/AnalyticsTracker';
import { useQuizState, useQuizStore } from '@/components/views/quizservice/store/QuizStoreProvider';
import { emptyFn } from '@/core/base/emptyFn';
import { EventBus } from '@/core/state/EventBus';
import { ActivityTypes } from '@/core/tables/activityTypes';

import type { QuizPlace } from './opening';

/** Saves the visit's usage. Gives the closing save that follows each submission, and may complete the activity. */
export function useQuizTracker({ activityId, moduleId, isHostedModule }: QuizPlace) {
  const store = useQuizStore();
  const analyticsId = useQuizState((state) => state.quizBaseState.analyticsId);
  // Kept once it is stopped: a passed re-attempt stops it again.
  const visit = useRef<{ tracker: AnalyticsTracker; hasEnded: boolean }>(undefined);

  useEffect(() => {
    if (!(analyticsId > 0)) return;
    const tracker = new AnalyticsTracker({
      updateCurrentUsageAnalytics: () => ({
        metaData: [0, 0, 0],
        markComplete: store.getState().quizBaseState.isMarkAsComplete,
      }),
      analyticsId,
      activityId,
      moduleId,
      isHostedModule,
      activityType: ActivityTypes.NEW_OBJECTIVE_QUIZ,
    });
    const mine = (visit.current = { tracker, hasEnded: false as boolean });
    tracker.setControlTimeout();
    return () => {
      mine.hasEnded = true;
      tracker.stopTracking().catch(emptyFn);
    };
  }, [store, analyticsId, activityId, moduleId, isHostedModule]);

  return function onCompleteQuiz() {
    const mine = visit.current;
    mine?.tracker.stopTracking().then(() => {
      // The learner was quicker than this save, so the module has been read too early.
      if (mine.hasEnded) EventBus.fire('refreshAfterQuizV2Complete');
    }, emptyFn);
  };
}
