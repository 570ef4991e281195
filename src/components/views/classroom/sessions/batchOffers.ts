import { ModuleStates } from '@/models/codes/moduleStates';
import type { Module } from '@/models/module/Module';

/** Whether the learner may leave their batch, or take another. Neither once they have been there. */
export function batchOffersOf(module: Module) {
  const { batchInfo, discoverabilityData } = module;
  const isBound = !batchInfo || module.isUserPresentInModule() || module.isUnenrollRestrictedFromBatch();
  if (isBound) return { canUnEnroll: false, canChangeBatch: false };

  const isCompleted = batchInfo.batchStatus === ModuleStates.COMPLETED;
  const isOwnChoice = module.isUserSelfEnrolledToBatch(batchInfo.batchId);
  const mayChoose =
    !!discoverabilityData.isSelfEnrollmentAllowed ||
    (module.isMappedUnderJourney && module.isUserSelfEnrolledToModule());
  return {
    canUnEnroll: isOwnChoice && !isCompleted,
    canChangeBatch: mayChoose && (isOwnChoice || isCompleted),
  };
}
