export interface PushMessage {
  messageId?: string;
  data: Record<string, unknown>;
  /** Set when the message is a notification by itself, and not only data. */
  notification?: { title?: string; body?: string };
}

export interface OpenedNotification {
  id: string;
  body?: string;
  data: Record<string, unknown>;
}

export interface LocalNotification {
  /** One that is still in the tray under the same id gives way to it. */
  id: string;
  title: string;
  body: string;
  /** A tap hands it back. */
  data: Record<string, unknown>;
  channelId: string;
  /** Android's accent colour. */
  color?: string;
  /** The address of a picture. iOS shows it large; on Android the library has no place for it. */
  picture?: string;
}

export interface NotificationChannel {
  id: string;
  name: string;
  description: string;
}

/** In an edition without Firebase's service file nothing happens and nothing fails. */
export interface PushService {
  /** Of the highest importance. Only Android has channels. */
  createChannel(channel: NotificationChannel): Promise<void>;
  hasPermission(): Promise<boolean>;
  /** Resolves with whether notifications may be shown. */
  requestPermission(): Promise<boolean>;
  /** Empty without a service; in the browser the sandbox is one. Where the service names its failure, the name is the message: "SERVICE_NOT_AVAILABLE". */
  getToken(sandboxUrl?: string): Promise<string>;
  deleteToken(): Promise<void>;
  /** The notification whose tap last brought the app up. */
  getOpeningNotification(sandboxUrl?: string): Promise<OpenedNotification | undefined>;
  /** Call it once, from the app's first file: a message may start the app without any screen. */
  setBackgroundHandler(handler: (message: PushMessage) => Promise<unknown>): void;
  /** Messages that come while the app is open. Returns the function that stops it. */
  onMessage(listener: (message: PushMessage) => void): () => void;
  /** Taps on notifications while the app runs, but not the one that opened it. Returns the function that stops it. */
  onOpened(listener: (notification: OpenedNotification) => void): () => void;
  /** Puts a notification into the device's tray. */
  show(notification: LocalNotification): Promise<void>;
  /** While the app is in front: one that it has shown is there by now, and can be cancelled. Returns the function that stops it. */
  onShown(listener: () => void): () => void;
  /** Takes out of the tray whatever matches. */
  cancel(matches: (notification: OpenedNotification) => boolean): Promise<void>;
}
