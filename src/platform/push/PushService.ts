export interface PushMessage {
  messageId?: string;
  data: Record<string, unknown>;
}

export interface OpenedNotification {
  id: string;
  body?: string;
  data: Record<string, unknown>;
}

export interface NotificationChannel {
  id: string;
  name: string;
  description: string;
}

/** In the browser, and in an edition without Firebase's service file, nothing happens and nothing fails. */
export interface PushService {
  /** Of the highest importance. Only Android has channels. */
  createChannel(channel: NotificationChannel): Promise<void>;
  hasPermission(): Promise<boolean>;
  /** Resolves with whether notifications may be shown. */
  requestPermission(): Promise<boolean>;
  /** Empty without a service. Where the service names its failure, the name is the message: "SERVICE_NOT_AVAILABLE". */
  getToken(): Promise<string>;
  deleteToken(): Promise<void>;
  /** The notification whose tap last brought the app up. */
  getOpeningNotification(): Promise<OpenedNotification | undefined>;
  /** Call it once, from the app's first file: a message may start the app without any screen. */
  setBackgroundHandler(handler: (message: PushMessage) => Promise<unknown>): void;
}
