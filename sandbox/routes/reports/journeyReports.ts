/*
 * Reports on journeys for the people below a manager, at all levels and for any type of manager.
 * One route sums up each journey that has followers, the other lists the followers of a single
 * journey. Both take their figures from followersOf, so the sums and the list rest on the same
 * rows.
 */
import { ANY_MANAGER_TYPE, peopleUnder } from '../../records/managerTypes';
import { average } from '../../reports/figures';
import { followersOf } from '../../reports/followersOf';
import { checkedQuery, WHOLE } from '../../server/checkedQuery';
import { requireSelf } from '../../server/ownData';
import { routeGroup } from '../../server/routeGroup';

/** The journeys that a manager's people follow. */
export const journeyReports = routeGroup();

// There is no manager in the query: the report is about the signed-in user's people.
journeyReports.get('/svc/analytics/api/manager/analytics/journeys', (c) => {
  const { records, user } = c.var;
  const people = peopleUnder(records, user.userId, ANY_MANAGER_TYPE, true);
  return c.json(
    records.journeys.flatMap((journey) => {
      const followers = followersOf(records, people, journey);
      // A journey that nobody follows becomes an empty list, which flatMap drops. This also guards
      // the lines below: there is a first follower to read moduleCount from, and Math.max of
      // nothing would be -Infinity.
      return followers.length
        ? {
            journeyId: journey.journeyId,
            journeyName: journey.journeyName,
            journeyDescription: journey.description,
            journeyModuleCount: followers[0]!.moduleCount,
            userCount: followers.length,
            assessmentCount: Math.max(...followers.map(({ assesmentCount }) => assesmentCount)),
            averageScore: average(followers.map((each) => each.averageScore)),
            avgCompletionPercentage: average(followers.map((each) => each.avgCompletionPercentage)),
            avgParticipationPercentage: average(followers.map((each) => each.participation)),
          }
        : [];
    }),
  );
});

journeyReports.get('/svc/analytics/api/analytics/getLearnerAnalytics', (c) => {
  const { records } = c.var;
  const query = checkedQuery(c, {
    managerId: WHOLE,
    fetchAssesmentDetail: /^true$/,
    fetchParticipationDetails: /^true$/,
    includeInActiveUsers: /^true$/,
    fetchCompletionDetails: /^true$/,
    journeyId: WHOLE,
    fetchModuleSpecificDetails: /^true$/,
    includeJourneyNotStartedUsers: /^true$/,
  });
  requireSelf(c, query.managerId);
  const people = peopleUnder(records, Number(query.managerId), ANY_MANAGER_TYPE, true);
  const journey = records.journeys.find(({ journeyId }) => journeyId === Number(query.journeyId));
  // An unknown journey gives an empty list rather than an error.
  const followers = journey ? followersOf(records, people, journey) : [];
  // participation is there for the average in the other route and is taken out of the answer here.
  return c.json(followers.map(({ participation, ...learner }) => learner));
});
