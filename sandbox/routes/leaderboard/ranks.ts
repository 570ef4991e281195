/*
 * Ranks the people of the organisation by points, for a period, for skills and for user-defined
 * fields. Query values are first turned into months and a test for people, which standings uses to
 * build the ranking. Name search and paging come afterwards and only choose what is shown. The
 * signed-in user's own entry is added separately, with the points they can redeem.
 */
import type { Context } from 'hono';

import { monthNumber } from '../../leaderboard/months';
import { allEvents, redeemable, standings } from '../../leaderboard/standings';
import type { User } from '../../records/users';
import { checkedQuery, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { pageOf } from '../../server/paging';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';

export const ranks = routeGroup();

/** Where the records hold a user-defined field of a user. */
const fieldsOf = ({ region, employeeBand }: User): Record<string, number> => ({ 3: region, 7: employeeBand });

/** Repeated pairs of a field's id and the ids of the chosen items, joined by commas. */
function chosenPeople(c: Context<SandboxEnv>) {
  const fieldIds = c.req.queries('fieldId') ?? [];
  const values = c.req.queries('fieldValue') ?? [];
  const known = c.var.records.userDefinedFields.map(({ fieldId }) => String(fieldId));
  // The two lists belong together by position, so they must be equally long.
  if (fieldIds.length !== values.length || !fieldIds.every((id) => known.includes(id)))
    refuse(400, 'Each fieldId must be a known field, with a fieldValue of its own.');
  const criteria = fieldIds.map((id, index) => ({ id, chosen: values[index]!.split(',').map(Number) }));
  // Items within a field are alternatives, while several fields must all match: 7 with "13,14"
  // admits either band. Without criteria every is true, so everybody is ranked.
  return (user: User) => criteria.every(({ id, chosen }) => chosen.includes(fieldsOf(user)[id]!));
}

/** Zeros ask for all times. */
function chosenMonths(query: Record<'fromYear' | 'fromMonth' | 'toYear' | 'toMonth', string>) {
  const [fromYear, fromMonth, toYear, toMonth] = [
    query.fromYear,
    query.fromMonth,
    query.toYear,
    query.toMonth,
  ].map(Number) as [number, number, number, number];
  // Only four zeros together mean all times. A single zero month goes on to the check below and is
  // refused.
  if (!fromYear && !fromMonth && !toYear && !toMonth) return undefined;
  // Months become single numbers, so periods that cross a year can be compared. The same month at
  // both ends is allowed.
  const months = { from: monthNumber(fromYear, fromMonth), to: monthNumber(toYear, toMonth) };
  const areMonths = [fromMonth, toMonth].every((month) => month >= 1 && month <= 12);
  if (!areMonths || fromYear < 2000 || months.to < months.from) refuse(400, 'That is no period.');
  return months;
}

/** The old service and the one that is replacing it answer alike. */
for (const path of [
  '/svc/analytics/api/analytics/getLeaderboardDetails',
  '/svc/modular-monolith/api/leaderboard/ranks',
])
  ranks.get(path, (c) => {
    const { records, user } = c.var;
    // The pattern for searchText matches any text, the empty one included, and then the name
    // filter lets everybody through.
    const query = checkedQuery(c, {
      offset: WHOLE,
      fetchCount: WHOLE,
      fromYear: WHOLE,
      fromMonth: WHOLE,
      toYear: WHOLE,
      toMonth: WHOLE,
      searchText: /^/,
    });
    const ranked = standings(records, {
      months: chosenMonths(query),
      skillIds: (c.req.queries('skillIds') ?? []).map(Number),
      isRanked: chosenPeople(c),
    });
    const { userId, firstName, lastName, userImage } = user;
    // Stands in when the user has no entry in the ranking, for lack of points or because a filter
    // leaves them out. It has no userRank.
    const unranked = { userId, userFullName: `${firstName} ${lastName}`, userImage, userScore: 0 };
    // The dates are compared as text, and "9" sorts after any that begins with 2, so the first
    // event replaces it.
    const first = new Date(
      allEvents(records).reduce(
        (earliest, { eventDate }) => (eventDate < earliest ? eventDate : earliest),
        '9',
      ),
    );
    // The user's entry is looked up in the whole ranking, so it is there even if they are on
    // another page or do not match the search.
    return c.json({
      allUsers: pageOf(
        ranked.filter(({ userFullName }) =>
          userFullName.toLowerCase().includes(query.searchText.toLowerCase()),
        ),
        { limit: query.fetchCount, offset: query.offset },
      ),
      currentUserData: {
        ...(ranked.find((entry) => entry.userId === userId) ?? unranked),
        ...redeemable(records, user),
      },
      minYear: first.getFullYear(),
      minMonth: first.getMonth() + 1,
    });
  });
