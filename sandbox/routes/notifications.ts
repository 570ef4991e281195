import { routeGroup } from '../server/routeGroup';

export const notifications = routeGroup();

notifications.get('/svc/notification/currentuser/notifications/count', (c) =>
  c.json(
    c.var.records.notifications.filter(({ userId, isRead }) => userId === c.var.user.userId && !isRead)
      .length,
  ),
);
