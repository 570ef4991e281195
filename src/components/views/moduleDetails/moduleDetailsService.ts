import { AppConfig } from '@/core/AppConfig';
import { emptyFn } from '@/core/base/emptyFn';
import { objectsIn, parseObject } from '@/core/base/json';
import { type JsonRequestOptions, RequestError, requestJson } from '@/core/http/requestJson';
import { accessabilityErrorCodes } from '@/models/codes/moduleStates';
import { LearnerModule, type LearnerModuleJson } from '@/models/module/LearnerModule';
import { getAllProviders } from '@/models/partners/getAllProviders';

interface ModuleExplorationAnswer {
  errorCode?: number | null;
  moduleData?: LearnerModuleJson | null;
}

export interface ExploredModule {
  module: LearnerModule;
  /** 0 for none. */
  enrolledBatchId: number;
}

/** A module as anybody in the organisation may see it, with the learner's place in it. */
export async function fetchExploredModule(
  moduleId: number,
  isJourneyMode: boolean,
  options?: JsonRequestOptions,
): Promise<ExploredModule | 'notAccessible'> {
  const path = `api/module/getSharedModuleForExploration/${moduleId}?isJourneyMode=${isJourneyMode}`;
  const answer = await requestJson<ModuleExplorationAnswer | null>(AppConfig.getApiUrl(path), options);
  if (answer?.errorCode === accessabilityErrorCodes.NOT_ACCESSIBLE) return 'notAccessible';
  if (!answer?.moduleData) throw new RequestError('empty');
  // The partner of a hosted course has numbered it, too: here, that may be another module.
  const record = { ...answer.moduleData, moduleId };

  // The partners decide whether a course plays inside the app. It can be shown without them.
  if (record.moocPartnerId) await getAllProviders().catch(emptyFn);
  const audience = parseObject<{ enrollmentType?: number; batchId?: number }>(record.audienceMeta);
  return {
    module: new LearnerModule(audience ? { ...record, enrollmentType: audience.enrollmentType } : record),
    enrolledBatchId: audience?.batchId ?? 0,
  };
}

export async function fetchDescription(moduleId: number, signal: AbortSignal) {
  const answer = await requestJson<{ description?: string | null }[] | null>(
    AppConfig.getApiUrl('api/module/getModulesDescription'),
    { method: 'POST', body: [moduleId || -1], signal },
  );
  return objectsIn(answer)[0]?.description ?? '';
}
