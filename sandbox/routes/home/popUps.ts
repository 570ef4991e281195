import { checkedQuery, WHOLE } from '../../server/checkedQuery';
import { requireSelf } from '../../server/ownData';
import { pageOf } from '../../server/paging';
import { routeGroup } from '../../server/routeGroup';

export const popUps = routeGroup();

popUps.get('/svc/contest/learner/:userId{[0-9]+}/contests', (c) => {
  requireSelf(c, c.req.param('userId'));
  return c.json(c.var.records.contests.filter(({ isPublished }) => isPublished));
});

/** Those who came on one day, by the asking device's calendar. */
popUps.get('/api/users/currentuser/managertypes/1/reportees', (c) => {
  const { records, user } = c.var;
  const query = checkedQuery(c, {
    Offset: WHOLE,
    FetchCount: WHOLE,
    MappedOn: /^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d(\.\d+)?Z?$/,
    TimezoneOffsetInMins: /^-?\d+$/,
  });
  const dayOf = (time: string) =>
    Math.floor(
      (Date.parse(time.replace(/Z?$/, 'Z')) / 60_000 - Number(query.TimezoneOffsetInMins)) / (24 * 60),
    );
  const found = records.reporteeMappings
    .filter(
      ({ managerId, mappedOn }) => managerId === user.userId && dayOf(mappedOn) === dayOf(query.MappedOn),
    )
    .flatMap((mapping) => records.users.filter(({ userId }) => userId === mapping.userId));
  const page = pageOf(found, { limit: query.FetchCount, offset: query.Offset });
  return c.json({
    data: page.map(({ userName, firstName, lastName }) => ({
      userName,
      userFullName: `${firstName} ${lastName}`,
    })),
    isTruncated: Number(query.Offset) + page.length < found.length,
  });
});
