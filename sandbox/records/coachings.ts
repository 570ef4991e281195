import { inDays } from './dates';
import type { Records } from './makeRecords';
import { UserIds, type User } from './users';

/** A coaching session, in the coaching service's field names. */
export type Coaching = ReturnType<typeof openCoaching>;

/** Written by the manager, and not yet seen by the coachee. */
export const openCoaching = (
  coachingId: number,
  { userId, managerId }: Pick<User, 'userId' | 'managerId'>,
) => ({
  coachingId,
  coachUserId: managerId ?? UserIds.tara,
  coacheeUserId: userId,
  coachingDate: inDays(-1),
  coachingReasonId: 1,
  coachingTextFeedback:
    'Three repeat visits last week came from one loose fitting. Let us look at the final check together.',
  coachingStrength: 'Customers ask for you by name.',
  coachingOpportunity: 'Run the full leak test before you pack up.',
  isLive: false,
  isPublished: true,
  resetModuleProgress: false,
  hasViewed: false,
  isCoachingAccepted: false,
  isCompleted: false,
});

export const makeCoachings = (): Coaching[] => [
  {
    ...openCoaching(81, { userId: UserIds.asha, managerId: UserIds.mateo }),
    coachingDate: inDays(-36),
    coachingTextFeedback: 'A good ride-along. You explain well; now give the customer time to ask.',
    coachingStrength: 'A calm, friendly start at the door.',
    coachingOpportunity: 'Ask one open question before you offer a plan.',
    hasViewed: true,
    isCoachingAccepted: true,
    isCompleted: true,
  },
];

export function coachingHistoryItem({ users }: Records, coaching: Coaching) {
  const coach = users.find(({ userId }) => userId === coaching.coachUserId)!;
  return {
    ...coaching,
    coachUserName: `${coach.firstName} ${coach.lastName}`,
    coachProfilePic: coach.userImage,
  };
}
