import { unlessDone } from '@/core/http/unlessDone';

import { CONDUCTED, listedNow } from './listedNow';
import { OjtApi } from './OjtApi';
import { OjtStatus } from './ojtCodes';
import type { OjtListEntry } from './OjtListEntry';

/** Finishes a concluded training, which then stands in the history alone. */
export const markAsComplete = (ojt: OjtListEntry) =>
  unlessDone(OjtApi.markOjtAsComplete(ojt.evaluationId, ojt.evaluateeId), async (signal) => {
    const latest = await listedNow(ojt, CONDUCTED, signal);
    return latest === null || latest?.status === OjtStatus.COMPLETED;
  });
