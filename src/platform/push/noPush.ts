import type { PushService } from './PushService';

export const noPush: PushService = {
  createChannel: async () => {},
  hasPermission: async () => false,
  requestPermission: async () => false,
  getToken: async () => '',
  deleteToken: async () => {},
  getOpeningNotification: async () => undefined,
  setBackgroundHandler: () => {},
  onMessage: () => () => {},
  onOpened: () => () => {},
  show: async () => {},
  onShown: () => () => {},
  cancel: async () => {},
};
