import type { Subscription } from './PubSub';

/** What a client sends to the WebSocket broker, as JSON. It names itself in the address: "?uuid=". */
export type ClientFrame =
  | ({ type: 'subscribe'; channels: string[] } & Subscription)
  | { type: 'publish'; channel: string; message: unknown }
  | ({ id: number } & Question);

export type Question =
  | { type: 'hereNow'; channels: string[] }
  | { type: 'storedMessages'; channel: string; from: number; to: number };

export type BrokerFrame =
  | { type: 'message'; channel: string; publisher: string; message: unknown }
  | { type: 'leave'; channel: string; uuid: string }
  | { type: 'answer'; id: number; answer: unknown[] };
