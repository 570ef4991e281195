import type { Subscription } from './PubSub';

/** What a client sends to the WebSocket broker, as JSON. It names itself in the address: "?uuid=". */
export type ClientFrame =
  SubscribeFrame | { type: 'publish'; channel: string; message: unknown } | ({ id: number } & Question);

export interface SubscribeFrame extends Subscription {
  type: 'subscribe';
  channels: string[];
  /** When a connection that has dropped last heard anything: what was said since comes first. */
  since?: number;
}

export type Question =
  | { type: 'hereNow'; channels: string[] }
  | { type: 'storedMessages'; channel: string; from: number; to: number };

export type BrokerFrame =
  | { type: 'message'; channel: string; publisher: string; message: unknown }
  | { type: 'leave'; channel: string; uuid: string }
  | { type: 'answer'; id: number; answer: unknown[] };
