import { withTimeLimit } from '@/core/base/withTimeLimit';

/** Whoever waits for this has waited for the request already. */
const PATIENCE_MS = 10_000;

/**
 * For a request that the server takes only once. When it fails, the server may have done it, and only its answer been
 * lost; every further try would be refused. `isDone` asks how things stand: if it is done, this gives nothing and
 * doesn't fail.
 */
export async function unlessDone<Answer>(
  request: Promise<Answer>,
  isDone: (signal: AbortSignal) => Promise<boolean>,
): Promise<Answer | undefined> {
  try {
    return await request;
  } catch (failure) {
    if (await withTimeLimit(PATIENCE_MS, isDone).catch(() => false)) return undefined;
    throw failure;
  }
}
