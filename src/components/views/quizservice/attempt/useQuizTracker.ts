import { useEffect, useRef } from 'react';

import type { ActivityPlayerProps } from '@/components/views/activities/ActivityPlayerProps';
import { AnalyticsTracker } from '@/components/views/activities/AnalyticsTracker';
import { useQuizState, useQuizStore } from '@/components/views/quizservice/store/QuizStoreProvider';
import { emptyFn } from '@/core/base/emptyFn';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { EventBus } from '@/core/state/EventBus';
import { ActivityTypes } from '@/core/tables/activityTypes';

/** Saves the visit's usage. Gives the closing save that follows each submission, and may complete the activity. */
export function useQuizTracker(player: ActivityPlayerProps) {
  const { activityId, moduleId, isHostedModule } = player;
  const store = useQuizStore();
  const analyticsId = useQuizState((state) => state.quizBaseState.analyticsId);
  // Kept once it is stopped: a passed re-attempt stops it again.
  const visit = useRef<{ tracker: AnalyticsTracker; hasEnded: boolean }>(undefined);

  const getUsage = useLatestCallback(() => {
    const markComplete = store.getState().quizBaseState.isMarkAsComplete;
    // At once: on a bad line the module isn't read anew for long, and the next activity would stay locked.
    if (markComplete) player.onUpdateActivityConsumed(activityId, activityId, player.displayedActivityId);
    return { metaData: [0, 0, 0], markComplete };
  });

  useEffect(() => {
    if (!(analyticsId > 0)) return;
    const tracker = new AnalyticsTracker({
      updateCurrentUsageAnalytics: getUsage,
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
  }, [getUsage, analyticsId, activityId, moduleId, isHostedModule]);

  return function onCompleteQuiz() {
    const mine = visit.current;
    mine?.tracker.stopTracking().then(() => {
      // The learner was quicker than this save, so the module has been read too early.
      if (mine.hasEnded) EventBus.fire('refreshAfterQuizV2Complete');
    }, emptyFn);
  };
}
