import type {
  LocalNotification,
  NotificationChannel,
  OpenedNotification,
  PushMessage,
} from '@/platform/push/PushService';

/** A device without a push service, until a test says otherwise: `push.getToken.mockResolvedValue('token')`. */
export const push = {
  createChannel: jest.fn(async (_channel: NotificationChannel) => {}),
  hasPermission: jest.fn(async () => false),
  requestPermission: jest.fn(async () => false),
  getToken: jest.fn(async (_sandboxUrl?: string) => ''),
  deleteToken: jest.fn(async () => {}),
  getOpeningNotification: jest.fn(async (): Promise<OpenedNotification | undefined> => undefined),
  setBackgroundHandler: jest.fn((_handler: (message: PushMessage) => Promise<unknown>) => {}),
  onMessage: jest.fn((_listener: (message: PushMessage) => void) => () => {}),
  onOpened: jest.fn((_listener: (notification: OpenedNotification) => void) => () => {}),
  show: jest.fn(async (_notification: LocalNotification) => {}),
  onShown: jest.fn((_listener: () => void) => () => {}),
  cancel: jest.fn(async (_matches: (notification: OpenedNotification) => boolean) => {}),
};
