import { withTimeLimit } from '@/core/base/withTimeLimit';

import type { RequestOptions } from './submitRequest';

/** Whoever waits for this has waited for the request already. */
const PATIENCE_MS = 10_000;

type IsDone = (signal: AbortSignal) => Promise<boolean>;

const ask = (isDone: IsDone) => withTimeLimit(PATIENCE_MS, isDone).catch(() => false);

/**
 * For a request that the server takes only once. When it fails, the server may have done it, and only its answer been
 * lost; every further try would be refused. `isDone` asks how things stand: if it is done, this gives nothing and
 * doesn't fail.
 */
export async function unlessDone<Answer>(
  request: Promise<Answer>,
  isDone: IsDone,
): Promise<Answer | undefined> {
  try {
    return await request;
  } catch (failure) {
    if (await ask(isDone)) return undefined;
    throw failure;
  }
}

/** How to ask whether something is there: the failure that leads to it has been told already. */
export type Look = Pick<RequestOptions, 'signal' | 'suppressEvents'>;

/**
 * Gives the function through which each try of sending something new goes, when the server would take it as often as it
 * comes. After a failure that left no network to ask, the next try asks first.
 */
export function newSendOnce() {
  let wasTried = false;
  return async (request: () => Promise<unknown>, isThere: (look: Look) => Promise<boolean>) => {
    const isDone: IsDone = (signal) => isThere({ signal, suppressEvents: true });
    if (wasTried && (await ask(isDone))) return;
    wasTried = true;
    await unlessDone(request(), isDone);
  };
}
