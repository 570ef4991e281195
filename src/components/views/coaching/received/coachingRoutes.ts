import type { CoachingHistoryItem } from '@/models/people/getCoachingHistory';

import type { CoachingProgressStatus } from './coachingStatus';

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    CoachingListView: { coachingData?: CoachingHistoryItem[] } | undefined;
    CoachingDetailsView: {
      coachingData: CoachingHistoryItem;
      /** What the list showed. */
      coachingStatus?: CoachingProgressStatus;
      fetchCoachingList?: () => void;
      /** A manager looks back: nothing is written. */
      isFromCoachingHistory?: boolean;
      /** The list has just marked a completed coaching as seen. */
      isCoachingIsSeenUpdated?: boolean;
      setIsCoachingIsSeenUpdated?: (isUpdated: boolean) => void;
      /** Told after each attempt to open it. What its learner can't complete now, as before a class, has failed, too. */
      setHasFailed?: (hasFailed: boolean) => void;
    };
  }
}
