import { objectsIn, parseObject } from '@/core/base/json';

/** A learner's enrolment in one batch. */
export interface BatchAudienceMeta {
  batchId?: number;
  enrollmentType?: number;
  participantMode?: number;
  webhookResponse?: unknown;
  /** Their enrolments in other batches of the same module. */
  additionalBatches?: BatchAudienceMeta[] | null;
}

export const findAdditionalBatch = ({ additionalBatches }: BatchAudienceMeta, id: number) =>
  objectsIn(additionalBatches).find((entry) => entry.batchId === id);

/** The learner's enrolment in the given batch, if their audience metadata holds one. */
export function getBatchAudienceMeta(
  audienceMetaJson: string | null | undefined,
  id: number,
): BatchAudienceMeta | undefined {
  const meta = parseObject<BatchAudienceMeta>(audienceMetaJson) ?? {};
  const found = meta.batchId === id ? meta : findAdditionalBatch(meta, id);
  if (!found) return undefined;
  const { enrollmentType, participantMode, webhookResponse, batchId, additionalBatches } = found;
  return { enrollmentType, participantMode, webhookResponse, batchId, additionalBatches };
}
