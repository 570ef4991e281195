import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { emptyFn } from '@/core/base/emptyFn';
import { RequestError, requestJson } from '@/core/http/requestJson';
import { services } from '@/core/services';
import { LocalStorage } from '@/core/storage/LocalStorage';
import { texts } from '@/language/texts';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { RecommendationUtils } from '@/models/search/RecommendationUtils';

import { enrollToWorkflowEntity, getEntityTypeText, type WorkflowEntity } from './approvalWorkflow';
import { showSomethingWentWrong } from './moduleAlerts';

/** A screen's own enrol request, made once every gate has let the learner through. */
export type Enrol<Extra = never> = (batchId: number, extra?: Extra) => unknown;

export interface EnrollableModule extends Omit<WorkflowEntity, 'entityType' | 'batchId'> {
  moduleType: number;
  recommended?: boolean;
}

interface WebhookAnswer {
  proceedToEnrol?: boolean;
  reasonText?: string;
}

/**
 * What every enrol button calls: the organisation's webhook, then its approval workflow, then `enrol`.
 * Resolves when the gates have decided, and has told the learner of a refusal or a failure by then.
 */
export async function checkForPreEnrollCriteria(
  enrol: Enrol,
  module: EnrollableModule,
  hasCriteria: boolean,
  batchId = 0,
  onClassroomWithoutBatch?: () => void,
) {
  const webhookUrl = ApplicationConfiguration.moduleBeforeEnrolEvent;
  if (hasCriteria && webhookUrl) await checkForApproval(webhookUrl, enrol, module, batchId);
  else if (module.moduleType === ModuleTypes.CLASSROOM && !batchId) onClassroomWithoutBatch?.();
  else await onEnroll(enrol, module, batchId);
}

/** Whether a gate lets the learner through. If it doesn't, it has told them why. */
export async function passes(gate: (letThrough: () => void) => Promise<void>) {
  let hasPassed = false;
  await gate(() => (hasPassed = true));
  return hasPassed;
}

export async function checkForApproval(
  webhookUrl: string,
  enrol: Enrol,
  module: EnrollableModule,
  batchId = 0,
) {
  const answer = await getModuleApprovalStatus(webhookUrl, module.moduleId, batchId).catch(
    showSomethingWentWrong,
  );
  if (!answer) return;
  // A refusal counts only with its reason.
  if (answer.proceedToEnrol || !answer.reasonText) await onEnroll(enrol, module, batchId);
  else services.showAlert({ message: answer.reasonText, neutralText: texts().common.okayText });
}

export async function getModuleApprovalStatus(webhookUrl: string, moduleId: number, batchId = 0) {
  if (!webhookUrl || !moduleId) return undefined;
  const ids = [moduleId, batchId].map(encodeURIComponent).join('/');
  const answer = await requestJson<WebhookAnswer | undefined>(`${webhookUrl}/${ids}`);
  if (!answer) throw new RequestError('unreadable');
  return answer;
}

export async function onEnroll<Extra>(
  enrol: Enrol<Extra>,
  module: EnrollableModule,
  batchId = 0,
  extra?: Extra,
) {
  const entityType = getEntityTypeText(module.moduleType);
  if (!entityType || !ApplicationConfiguration.isApprovalWorkflowEnabled)
    return directEnroll(module, enrol, batchId, extra);

  const decision = await enrollToWorkflowEntity({ ...module, batchId, entityType }).catch(
    showSomethingWentWrong,
  );
  if (!decision) return;
  if (decision.shouldEnroll) directEnroll(module, enrol, batchId, extra);
  else services.showAlert({ message: decision.alertMessage, positiveText: texts().common.okay });
}

export function directEnroll<Extra>(
  module: EnrollableModule,
  enrol: Enrol<Extra>,
  batchId = 0,
  extra?: Extra,
) {
  if (module.recommended) logRecommendedEnrolment(module.moduleId).catch(emptyFn);
  enrol(batchId, extra);
}

async function logRecommendedEnrolment(itemId: number) {
  const category = await LocalStorage.getItemPromise<string>(LocalStorage.keys.keyRecommendationCategoryId);
  await RecommendationUtils.logEvent({
    action: 'enrolled',
    viewSource: 'recommendation',
    itemType: 'module',
    itemId,
    category,
  });
}

const REPORTEE_ENROL_PATHS: Record<number, string> = {
  [ModuleTypes.SELFPACED]: 'api/module/publishToReportees',
  [ModuleTypes.MOOC]: 'api/module/publishToReportees',
  [ModuleTypes.CLASSROOM]: 'api/module/enrollMyReporteesToClassRoomModule',
  [ModuleTypes.LIVE]: 'api/module/enrolltoLiveModule',
};

export const getReporteeEnrollToModuleUrl = (moduleType: number) => REPORTEE_ENROL_PATHS[moduleType];
