import type { CoachingHistoryItem } from '@/models/people/getCoachingHistory';

/** A coaching as the learner who received it sees it. */
export const CoachingProgressStatus = { NOT_STARTED: 1, IN_PROGRESS: 2, COMPLETED: 3 } as const;
export type CoachingProgressStatus = (typeof CoachingProgressStatus)[keyof typeof CoachingProgressStatus];

export function statusOf({ isCompleted, isCoachingAccepted }: CoachingHistoryItem): CoachingProgressStatus {
  if (isCompleted) return CoachingProgressStatus.COMPLETED;
  return isCoachingAccepted ? CoachingProgressStatus.IN_PROGRESS : CoachingProgressStatus.NOT_STARTED;
}
