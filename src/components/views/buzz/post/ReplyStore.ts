import { failureOf, type LoadFailure } from '@/components/lists/loadFailure';
import type { JsonRequestOptions } from '@/core/http/requestJson';
import type { BuzzComment } from '@/models/buzz/BuzzComment';
import { BuzzService } from '@/models/buzz/BuzzService';

export interface Replies {
  list?: BuzzComment[];
  /** Why there is no list, or no newer one. */
  failure?: LoadFailure;
}

const NOT_READ: Replies = {};

/** The replies read so far, by the comment that they answer: a long list reuses its rows for other comments. */
export class ReplyStore {
  private readonly known = new Map<number, Replies>();
  private readonly requests = new Map<number, object>();
  private readonly listeners = new Map<number, Set<() => void>>();

  get = (commentId: number) => this.known.get(commentId) ?? NOT_READ;

  /** Asks for the replies when they are first wanted. */
  subscribe(commentId: number, listener: () => void) {
    const listeners = this.listeners.get(commentId) ?? new Set();
    this.listeners.set(commentId, listeners.add(listener));
    if (!this.known.has(commentId) && !this.requests.has(commentId)) void this.load(commentId);
    return () => void listeners.delete(listener);
  }

  async load(commentId: number, options?: JsonRequestOptions) {
    // An answer to an earlier request is dropped.
    const request = {};
    this.requests.set(commentId, request);
    const { list, failure } = this.get(commentId);
    if (failure) this.set(commentId, { list });
    const result = await BuzzService.getCommentReplies(commentId, options).then(
      (list): Replies => ({ list }),
      async (error): Promise<Replies> => ({ failure: await failureOf(error) }),
    );
    if (this.requests.get(commentId) !== request) return;
    this.requests.delete(commentId);
    // What is shown stays, if it can't be read again.
    this.set(commentId, { list, ...result });
  }

  /** After a reply has been written or deleted: reads again what is on screen, and forgets the rest. */
  async refresh(options?: JsonRequestOptions) {
    // An answer that is on its way may be too old as well.
    const wanted = new Set([...this.known.keys(), ...this.requests.keys()]);
    const loads = [...wanted].map((commentId) => {
      if (this.listeners.get(commentId)?.size) return this.load(commentId, options);
      this.known.delete(commentId);
      this.requests.delete(commentId);
      return undefined;
    });
    await Promise.all(loads);
  }

  private set(commentId: number, replies: Replies) {
    this.known.set(commentId, replies);
    this.listeners.get(commentId)?.forEach((listener) => listener());
  }
}
