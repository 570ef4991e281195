import { AppConfig } from '@/core/AppConfig';
import { RequestError, requestJson } from '@/core/http/requestJson';
import type { BatchJson } from '@/models/batch/Batch';
import { FilterEnrolledStatus } from '@/models/codes/batchCodes';

interface BatchesRequest {
  moduleId: number;
  fetchCount?: number;
  offset?: number;
  /** As the last answer gave it. */
  totalCount?: number;
  /** One of `FilterEnrolledStatus`. */
  filter?: number;
  sortOrder?: string;
  searchText?: string;
  includeCompletedBatch?: boolean;
  /** Only these, completed ones too. */
  batchIds?: number | '';
  signal?: AbortSignal;
}

interface BatchesAnswer {
  moduleBatch?: BatchJson[] | null;
  /** Batches for which the learner's managers have yet to decide. */
  approvalPendingsList?: { batchId: number; isApprovalPending?: boolean }[] | null;
  totalBatchCount?: number;
}

/** The runs of a classroom module, a page at a time. */
export async function getModuleBatches(request: BatchesRequest): Promise<BatchesAnswer> {
  const { fetchCount = 10, offset = 0, totalCount = 0, filter = FilterEnrolledStatus.ALL } = request;
  const { moduleId, sortOrder = 'desc', searchText = '', includeCompletedBatch = false } = request;
  const { batchIds, signal } = request;
  const query =
    `fetchCount=${fetchCount}&offset=${offset}&totalCount=${totalCount}&filter=${filter}` +
    `&sortOrder=${sortOrder}&isFetching=true&excludeDraft=true&moduleId=${moduleId}` +
    `&searchText=${encodeURIComponent(searchText)}&includeCompletedBatch=${includeCompletedBatch}` +
    (batchIds ? `&batchIds=${batchIds}` : '');
  const url = AppConfig.getApiUrl(`api/module/getModuleBatchesAndDetail?${query}`);
  const answer = await requestJson<BatchesAnswer | null | undefined>(url, { signal });
  if (!answer) throw new RequestError('empty', undefined, url);
  return answer;
}
