export interface PubSubSettings {
  /** This client's name on every channel. */
  uuid: string;
  /** After how many seconds of silence the client counts as gone. */
  presenceTimeout: number;
  subscribeKey: string;
  publishKey: string;
  /** PubNub's host, when it isn't the standard one. */
  origin?: string;
  /** A plain WebSocket broker that takes PubNub's place. */
  brokerUrl?: string;
}

export interface PubSubListener {
  /** A client hears its own messages too. */
  onMessage(event: { channel: string; publisher?: string; message: unknown }): void;
  /** Only of channels that were subscribed `withPresence`. */
  onLeave(event: { channel: string; uuid: string }): void;
}

export interface Occupant {
  channel: string;
  uuid: string;
  state?: unknown;
}

export interface PubSubClient {
  subscribe(channels: string[], options?: { withPresence: boolean }): void;
  /** Kept out of the channel's history. Nobody learns whether it arrived. */
  publish(channel: string, message: object | string): void;
  /** Who is on these channels now. */
  hereNow(channels: string[]): Promise<Occupant[]>;
  /** Leaves every channel, for good. */
  close(): void;
}

export type ConnectPubSub = (settings: PubSubSettings, listener: PubSubListener) => PubSubClient;
