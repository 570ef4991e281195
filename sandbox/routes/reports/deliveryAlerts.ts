import { requireToken } from '../../server/access';
import { checkedQuery, FILLED } from '../../server/checkedQuery';
import { is } from '../../server/checkedBody';
import { jsonList, refuse } from '../../server/failures';
import { membersOf } from '../../server/parsed';
import { routeGroup } from '../../server/routeGroup';

/** One client's service for couriers, at an address of its own. It asks for the access token. */
export const deliveryAlerts = routeGroup();

const ALERTS = '/alerts/api/alert';

deliveryAlerts.get(`${ALERTS}/getAlertByUserName`, requireToken, (c) => {
  const { userName } = checkedQuery(c, { userName: FILLED });
  if (userName !== c.var.user.userName) refuse(403, 'You can only ask about yourself.');
  return c.json({ data: c.var.records.deliveryAlerts });
});

/** Which lapses a courier has been shown. They are kept in the request log only. */
deliveryAlerts.post(`${ALERTS}/TrackNotifications`, requireToken, async (c) => {
  const { userName } = c.var.user;
  const isEntry = (entry: unknown) => {
    const { dateWithType, date, rowData, ...own } = membersOf(entry);
    const row = membersOf(rowData);
    return (
      own.userName === userName &&
      row.userName === userName &&
      is.filled(date) &&
      dateWithType === `${String(row.dateWithTime)}_${String(row.type)}` &&
      String(row.dateWithTime).startsWith(`${date}_`) &&
      is.text(row.title) &&
      is.text(row.description) &&
      is.filled(row.deliveryStationCode)
    );
  };
  const entries = await jsonList<unknown>(c);
  if (!entries.length || !entries.every(isEntry)) refuse(400, 'These are no lapses of yours.');
  return c.json(`${entries.length} tracked`);
});
