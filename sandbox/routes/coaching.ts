import { coachingHistoryItem } from '../records/coachings';
import { checkedQuery, FLAG, WHOLE } from '../server/checkedQuery';
import { requireSelfOrReportee } from '../server/ownData';
import { routeGroup } from '../server/routeGroup';

export const coaching = routeGroup();

/** Coach 0 stands for any. A draft is shown to its coach alone. */
coaching.get('/svc/coaching/api/coaching/getAll', (c) => {
  const { records, user } = c.var;
  const { coachId, coacheeId, isDraftOnly } = checkedQuery(c, {
    coachId: WHOLE,
    coacheeId: WHOLE,
    isDraftOnly: FLAG,
  });
  requireSelfOrReportee(c, coacheeId);
  const found = records.coachings.filter(
    ({ coachUserId, coacheeUserId, isPublished }) =>
      coacheeUserId === Number(coacheeId) &&
      [0, coachUserId].includes(Number(coachId)) &&
      (isDraftOnly === 'true' ? !isPublished && coachUserId === user.userId : isPublished),
  );
  return c.json(found.map((each) => coachingHistoryItem(records, each)));
});
