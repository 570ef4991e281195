import type { NotificationChannel, OpenedNotification, PushMessage } from '@/platform/push/PushService';

/** A device without a push service, until a test says otherwise: `push.getToken.mockResolvedValue('token')`. */
export const push = {
  createChannel: jest.fn(async (_channel: NotificationChannel) => {}),
  hasPermission: jest.fn(async () => false),
  requestPermission: jest.fn(async () => false),
  getToken: jest.fn(async () => ''),
  deleteToken: jest.fn(async () => {}),
  getOpeningNotification: jest.fn(async (): Promise<OpenedNotification | undefined> => undefined),
  setBackgroundHandler: jest.fn((_handler: (message: PushMessage) => Promise<unknown>) => {}),
};
