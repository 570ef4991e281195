/*
 * Relates journeys to the people who follow them, in both directions: from a user and a module to
 * journeys, and from a journey to its followers' figures. Both directions use the same test of
 * following, so they agree with each other.
 */
import { JourneyTypes, type Journey } from '../records/journeys';
import type { Records } from '../records/makeRecords';
import type { User } from '../records/users';
import { figuresOf, percent, sum } from './figures';
import { learningOf } from './learningOf';
import { lot } from './lot';

/**
 * Only steps with a number as their item are modules. The empty array makes flatMap drop the
 * others.
 */
const moduleIdsOf = ({ steps }: Journey) =>
  steps.flatMap(({ item }) => (typeof item === 'number' ? item : []));

/**
 * A stored place always counts. Without one, about a quarter of the colleagues follow a given
 * standard journey, and the same pair of ids always draws the same answer.
 */
const isFollowing = (
  { journeyPlaces }: Records,
  { userId, role }: User,
  { journeyId, journeyType }: Journey,
) =>
  journeyPlaces.some((place) => place.userId === userId && place.journeyId === journeyId) ||
  (role === 'colleague' && journeyType === JourneyTypes.STANDARD && lot(userId, journeyId) < 25);

/** Those of somebody's journeys that a module is part of. */
export const journeysWith = (records: Records, user: User, moduleId: number) =>
  records.journeys.filter(
    (journey) => moduleIdsOf(journey).includes(moduleId) && isFollowing(records, user, journey),
  );

/** Each follower's learning in a journey's modules. What isn't begun counts, too. */
export function followersOf(records: Records, people: User[], journey: Journey) {
  // Ids without a module in the records are dropped, or they would enlarge the divisor of both
  // percentages below.
  const moduleIds = moduleIdsOf(journey).filter((id) =>
    records.modules.some(({ moduleId }) => moduleId === id),
  );
  return learningOf(
    records,
    people.filter((user) => isFollowing(records, user, journey)),
  ).map(({ user, learning }) => {
    const own = learning.filter(({ module }) => moduleIds.includes(module.moduleId));
    const levels = own.map(({ completionLevel }) => completionLevel);
    const { assesmentCount, averageScore, participationCount } = figuresOf(own);
    // The divisor is the journey's modules, not the learner's own. Levels of 100 and 50 in a
    // journey of three modules make 1.5 of 3, so 50 percent.
    return {
      userId: user.userId,
      userName: `${user.firstName} ${user.lastName}`,
      moduleCount: moduleIds.length,
      assesmentCount,
      averageScore,
      avgCompletionPercentage: percent(sum(levels) / 100, moduleIds.length),
      participation: percent(participationCount, moduleIds.length),
    };
  });
}
