import { moment } from '@/core/base/dates';
import type { Batch } from '@/models/batch/Batch';
import { ActivityMappingTypes } from '@/models/codes/activityMappingTypes';
import { ModuleStates } from '@/models/codes/moduleStates';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { hasCertificateDesign } from '@/models/module/hasCertificateDesign';
import type { Module } from '@/models/module/Module';

import type { ClassroomActivity } from './ClassroomActivity';

const { PRE_MODULE, POST_MODULE } = ActivityMappingTypes;

const isBatchCompleted = ({ batchInfo }: Module) => batchInfo?.batchStatus === ModuleStates.COMPLETED;

/** Who has been there gets the training material, and after the batch the post-reads. */
export function activitiesByNow(module: Module, activities: ClassroomActivity[]) {
  if (!module.isUserPresentInModule())
    return activities.filter(({ mappingType }) => mappingType === PRE_MODULE);
  return isBatchCompleted(module)
    ? activities
    : activities.filter(({ mappingType }) => mappingType !== POST_MODULE);
}

/** A batch without sessions is scanned as a whole, from its start on. */
export const canScanForBatch = (module: Module, batch: Batch | undefined) =>
  !!batch &&
  batch.iltBatchSessions.length === 0 &&
  !batch.isCompleted() &&
  !!batch.batchStartDate &&
  !moment(batch.batchStartDate).isAfter() &&
  !module.isUserPresentInModule();

export const isSurveyDue = (module: Module) =>
  isBatchCompleted(module) &&
  module.isUserPresentInModule() &&
  !!module.audienceMeta &&
  !module.isSurveyTaken();

/** A survey comes first. */
export const isCertificateDue = (module: Module, isSurveyAvailable: boolean) =>
  module.isComplete &&
  module.isCertificateAvailable &&
  hasCertificateDesign(ModuleTypes.CLASSROOM) &&
  module.isUserPresentInModule() &&
  (!isSurveyAvailable || module.isSurveyTaken());
