import { upgradeWebSocket } from '@hono/node-server';
import type { Context } from 'hono';

import { refuse } from '../../server/failures';
import { OWN_ADDRESS } from '../../server/ownAddress';
import { membersOf } from '../../server/parsed';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';

/** The way to the devices: each opens a socket in the name of its token, and hears its messages as JSON. */
export const pushDevices = routeGroup();

/** A sign-in says on which device it happens. From then on that device hears of nobody else. */
pushDevices.use('/api/account/*', async (c, next) => {
  const { sessions } = c.var.records;
  const before = sessions.length;
  await next();
  const opened = sessions[before];
  const { deviceNotificationId: deviceToken } = membersOf(c.var.logged.body);
  if (!opened || !deviceToken) return;
  for (const session of sessions) if (session.deviceToken === deviceToken) session.deviceToken = undefined;
  opened.deviceToken = String(deviceToken);
});

pushDevices.get(
  '/push',
  upgradeWebSocket((c: Context<SandboxEnv>) => {
    const token = c.req.query('token') || refuse(400, 'The device token is missing.');
    const { pushDevices: devices } = c.var.records;
    const origin = new URL(c.req.url).origin.replace(/^ws/, 'http');
    return {
      onOpen: (_, socket) =>
        void devices.set(token, (message) =>
          socket.send(JSON.stringify(message).replaceAll(OWN_ADDRESS, origin)),
        ),
      onClose: () => void devices.delete(token),
    };
  }),
);
