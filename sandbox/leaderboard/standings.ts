import type { Records } from '../records/makeRecords';
import type { User } from '../records/users';
import { monthOf, thisQuarter } from './months';
import { eventsOf, type PointEvent } from './pointEvents';

interface Narrowing {
  /** Of `monthNumber`; none for all times. */
  months?: { from: number; to: number };
  skillIds?: number[];
  /** Whom to rank. */
  isRanked?: (user: User) => boolean;
}

export const allEvents = (records: Records): PointEvent[] => [...records.otherPoints, ...eventsOf(records)];

const sum = (events: PointEvent[]) => events.reduce((total, { pointsEarned }) => total + pointsEarned, 0);

/** Whoever has points, the best first. Equal points share a rank. */
export function standings(records: Records, { months, skillIds = [], isRanked = () => true }: Narrowing) {
  const counted = allEvents(records).filter(
    ({ eventDate, skillId }) =>
      (!months || (monthOf(eventDate) >= months.from && monthOf(eventDate) <= months.to)) &&
      (!skillIds.length || skillIds.includes(skillId ?? 0)),
  );
  const scores = new Map<number, number>();
  for (const { userId, pointsEarned } of counted)
    scores.set(userId, (scores.get(userId) ?? 0) + pointsEarned);
  const scored = records.users
    .filter(isRanked)
    .map((user) => ({ user, userScore: scores.get(user.userId) ?? 0 }))
    .filter(({ userScore }) => userScore > 0)
    .sort((a, b) => b.userScore - a.userScore);
  return scored.map(({ user, userScore }) => ({
    userId: user.userId,
    userFullName: `${user.firstName} ${user.lastName}`,
    userImage: user.userImage,
    userRank: 1 + scored.findIndex((other) => other.userScore === userScore),
    userScore,
  }));
}

const UNRANKED = -1;

/** This quarter, as home shows it. */
export const rankOf = (records: Records, { userId }: User) =>
  standings(records, { months: thisQuarter() }).find((entry) => entry.userId === userId)?.userRank ??
  UNRANKED;

/** What can still be redeemed, and what has been. */
export function redeemable(records: Records, { userId }: User) {
  const redeemed = records.redemptions
    .filter((redemption) => redemption.userId === userId)
    .reduce((total, { points }) => total + points, 0);
  const earned = sum(allEvents(records).filter((event) => event.userId === userId));
  return { pointsAvailable: earned - redeemed, pointsRedeemed: Math.max(0, redeemed) };
}
