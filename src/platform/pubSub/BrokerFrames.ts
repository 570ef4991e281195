import type { Occupant } from './PubSub';

/** What a client sends to the WebSocket broker, as JSON. It names itself in the address: "?uuid=". */
export type ClientFrame =
  | { type: 'subscribe'; channels: string[]; withPresence?: boolean }
  | { type: 'publish'; channel: string; message: unknown }
  | { type: 'hereNow'; id: number; channels: string[] };

export type BrokerFrame =
  | { type: 'message'; channel: string; publisher: string; message: unknown }
  | { type: 'leave'; channel: string; uuid: string }
  | { type: 'occupants'; id: number; occupants: Occupant[] };
