import { type JsonObject, parseObject } from '@/core/base/json';

/** One piece of a message that was too long to send whole. */
export interface LiveClassMessageChunk {
  channelId?: string;
  /** A slice of the message's JSON text. */
  data: string;
  /** When the message was sent: the same in all of its pieces. */
  mi: number;
  /** "2/3" is the second of three. */
  idx: string;
}

// Pieces get lost, and anyone on the channel can send some: what waits here must not grow without end.
const MAX_UNFINISHED_MESSAGES = 20;
const MAX_PIECES = 500;

export const isChunk = (message: JsonObject) => !!((message.mi && message.idx) || message.largeMessage);

/** Puts long messages together again, in whatever order their pieces come. */
export class ChunkPool {
  private readonly unfinished = new Map<unknown, Map<number, string>>();

  /** The whole message, when this was the last piece it lacked. */
  add({ mi, idx, data }: Partial<LiveClassMessageChunk>): JsonObject | undefined {
    if (typeof idx !== 'string') return;
    const [number = 0, count = 0] = idx.split('/').map((part) => parseInt(part, 10));
    if (!(number >= 1 && number <= count && count <= MAX_PIECES) || typeof data !== 'string') return;

    const pieces = this.unfinished.get(mi) ?? new Map<number, string>();
    this.unfinished.set(mi, pieces.set(number, data));
    if (pieces.size < count) return void this.forgetOldest();

    this.unfinished.delete(mi);
    return parseObject(Array.from({ length: count }, (_, index) => pieces.get(index + 1)).join(''));
  }

  private forgetOldest() {
    if (this.unfinished.size > MAX_UNFINISHED_MESSAGES)
      this.unfinished.delete(this.unfinished.keys().next().value);
  }
}
