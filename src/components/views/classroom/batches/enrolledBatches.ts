import { objectsIn, parseObject } from '@/core/base/json';
import type { Batch } from '@/models/batch/Batch';
import { BatchParticipant } from '@/models/batch/BatchParticipant';
import type { BatchAudienceMeta } from '@/models/batch/getBatchAudienceMeta';
import { ParticipantMode } from '@/models/codes/enrolmentTypes';
import type { Module } from '@/models/module/Module';

/** The batches of a module in which the learner has a place, confirmed or not. */
export function getEnrolledBatchIds({ batchInfo, audienceMeta }: Module): number[] {
  const meta = parseObject<BatchAudienceMeta>(audienceMeta);
  const further = objectsIn(meta?.additionalBatches);
  const ids = further.length
    ? [...further, meta].map((each) => each?.batchId)
    : [batchInfo?.batchId ?? meta?.batchId];
  return ids.filter((id) => id !== undefined && id > 0) as number[];
}

export const isParticipant = ({ batchParticipants }: Batch, userId: number | undefined) =>
  batchParticipants.some(({ participantId }) => participantId === userId);

/** Moves the learner's record from one batch to the other, until the server tells how they stand. */
export function moveLearner(batches: readonly Batch[], userId: number | undefined, from: number, to: number) {
  const [previous, next] = [from, to].map((id) => batches.find(({ batchId }) => batchId === id));
  const own = previous?.batchParticipants.find(({ participantId }) => participantId === userId);
  if (own && next) next.batchParticipants = [...next.batchParticipants, seatedIn(next, own)];
  if (!previous) return;
  if (!previous.allowedEnrollmentType) previous.availableEnrollmentMode = ParticipantMode.CONFIRMED;
  previous.batchParticipants = previous.batchParticipants.filter((each) => each !== own);
}

/** A participant counts where their own metadata says. */
function seatedIn({ batchId, availableEnrollmentMode }: Batch, own: BatchParticipant) {
  const { enrollmentType } = own;
  const metaInfo = JSON.stringify({ batchId, enrollmentType, participantMode: availableEnrollmentMode });
  return new BatchParticipant({ ...own.toJSON(), batchId, metaInfo, participationLog: '' });
}
