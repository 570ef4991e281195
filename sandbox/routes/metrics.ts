import { checkedQuery, WHOLE } from '../server/checkedQuery';
import { reporteesOf } from '../server/lookUps';
import { requireSelf, requireSelfOrReportee } from '../server/ownData';
import { pageOf } from '../server/paging';
import { routeGroup } from '../server/routeGroup';

export const metrics = routeGroup();

/** With a user: that user's scores, newest first. With user 0 and a manager: each reportee's newest. */
metrics.get('/svc/metrics/api/metrics/getMetricsSummary', (c) => {
  const { kpiScores, users } = c.var.records;
  const query = checkedQuery(c, {
    managerId: WHOLE,
    managerTypeId: WHOLE,
    userId: WHOLE,
    takeCount: WHOLE,
    skipCount: WHOLE,
  });
  const page = { limit: query.takeCount, offset: query.skipCount };
  const itemsOf = (id: number) => {
    const { firstName, lastName, managerId = 0 } = users.find(({ userId }) => userId === id)!;
    return kpiScores
      .filter(({ userId }) => userId === id)
      .map((score) => ({ ...score, firstName, lastName, managerId }));
  };

  const userId = Number(query.userId);
  if (!userId) {
    requireSelf(c, query.managerId);
    return c.json({
      summaryItems: pageOf(
        reporteesOf(c).flatMap((each) => itemsOf(each.userId).slice(0, 1)),
        page,
      ),
    });
  }
  requireSelfOrReportee(c, query.userId);
  const items = itemsOf(userId);
  const { metricScore = null, metricDate = null } = items[0] ?? {};
  return c.json({ userId, metricScore, metricDate, summaryItems: pageOf(items, page) });
});

metrics.get('/svc/metrics/v1/api/kpi-scores/users/:userId{[0-9]+}', (c) => {
  requireSelfOrReportee(c, c.req.param('userId'));
  const newest = c.var.records.kpiScores.find(({ userId }) => userId === Number(c.req.param('userId')));
  if (!newest) return c.body(null, 204);
  const { userId, metricName, metricDate, metricScore: kpiScore } = newest;
  return c.json({
    userId,
    metricName,
    metricDate,
    kpiScore,
    conditionMetaData: { metricOptionTargetId: [] },
  });
});
