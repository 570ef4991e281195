import { useRef } from 'react';

import type { PlayerSession } from '@/components/views/activities/players/playerSession/PlayerSession';
import { useTracking } from '@/components/views/activities/players/playerSession/useTracking';
import { tellLiveSession } from '@/components/views/activities/players/tellLiveSession';

import type { LoadedAssignment } from './loadAssignment';
import { type Answers, useAnswers } from './useAnswers';

/** The learner's answers, and who hears of their submission: the usage record, the module, a live session. */
export function useAssignment(session: PlayerSession, loaded: LoadedAssignment): Answers {
  const { activityDetails } = loaded;
  const isDone = () => activityDetails.isSubmitted() && !activityDetails.isPassNeeded;
  // An earlier visit may have handed it in without learning so. Nothing else would ever complete the activity.
  const hasCompleted = useRef(isDone() && !session.player.isListedAsCompleted);
  const answers = useAnswers(loaded, onSubmitted);

  const tracking = useTracking(session, {
    analyticsId: loaded.analyticsId,
    saves: 'onLeaving',
    withoutModule: true,
    getUsage() {
      if (hasCompleted.current) session.reportConsumed();
      return { metaData: '', markComplete: hasCompleted.current };
    },
    // So leaving loses no text, and knows whether an answer that is on its way completes the activity.
    finishWork: () => answers.finish(),
  });

  function onSubmitted() {
    hasCompleted.current = isDone();
    void tracking.finishAndGoOn();
    tellLiveSession(session.player, session.player.activityId);
  }

  return answers;
}
