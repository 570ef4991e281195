/*
 * Answers three requests around leaderboard points: the fixed point definitions, the learner's own
 * log, and the details of a user. The log is derived from allEvents at each request, then
 * filtered, sorted, paged and only then shifted to the device's time.
 */
import { POINT_DEFINITIONS } from '../../leaderboard/pointRules';
import { allEvents } from '../../leaderboard/standings';
import { checkedQuery, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { requireSelf } from '../../server/ownData';
import { pageOf } from '../../server/paging';
import { routeGroup } from '../../server/routeGroup';

export const points = routeGroup();

points.get('/api/admin/getLeaderboardPointDefinitions', (c) => c.json(POINT_DEFINITIONS));

/** The newest first, at the asking device's own time. Only the first record tells how many there are. */
points.get('/svc/analytics/api/analytics/getLeaderboardLog', (c) => {
  const { records, user } = c.var;
  const query = checkedQuery(c, {
    fetchCount: WHOLE,
    offset: WHOLE,
    userId: WHOLE,
    timezoneOffsetInMins: /^-?\d+$/,
  });
  requireSelf(c, query.userId);
  // The offset is the number of minutes from local time to UTC, negative in the east. With -330,
  // 10:00 UTC becomes 15:30. The cut after 19 characters drops the milliseconds and the Z, which
  // would mark the time as UTC.
  const localTime = (date: string) =>
    new Date(Date.parse(date) - 60_000 * Number(query.timezoneOffsetInMins)).toISOString().slice(0, 19);
  // filter returns a new array, so sorting does not disturb the events. The dates are compared as
  // text.
  const own = allEvents(records)
    .filter(({ userId }) => userId === user.userId)
    .sort((a, b) => b.eventDate.localeCompare(a.eventDate));
  const page = pageOf(own, { limit: query.fetchCount, offset: query.offset });
  return c.json(
    page.map(({ skillId, ...event }, index) => ({
      ...event,
      eventDate: localTime(event.eventDate),
      pointsMetaData: '',
      updatedOn: event.eventDate,
      ...(index === 0 && { totalCount: own.length }),
    })),
  );
});

points.get('/api/usermanagement/getUserDetails', (c) => {
  const { users, userDefinedFields } = c.var.records;
  const query = checkedQuery(c, { inputUserId: WHOLE, checkForAdminAccess: /^false$/ });
  const user =
    users.find(({ userId }) => userId === Number(query.inputUserId)) ?? refuse(404, 'No such user.');
  // The keys are the fieldIds of the user-defined fields, the same 3 and 7 by which the ranks are
  // filtered. A field without a matching list item is shown empty.
  const values: Record<number, number> = { 3: user.region, 7: user.employeeBand };
  return c.json({
    userName: user.userName,
    organizationalMetaDataFields: [
      { fieldName: 'Role', fieldValue: user.roleName },
      ...userDefinedFields.map(({ fieldId, fieldName, allowedValues }) => ({
        fieldName,
        fieldValue:
          allowedValues.find(({ listItemId }) => listItemId === values[fieldId])?.listItemValue ?? '',
      })),
      { fieldName: 'Assembly point', fieldValue: '' },
    ],
  });
});
