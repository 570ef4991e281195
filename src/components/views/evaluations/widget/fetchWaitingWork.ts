import { OjtApi } from '@/components/views/evaluations/ojt/OjtApi';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { AssignmentApi } from '@/models/assignment/AssignmentApi';
import { retrieveMyPendingEvaluations } from '@/models/evaluation/myEvaluations';
import { ApprovalWorkflowApi } from '@/models/module/ApprovalWorkflowApi';

import type { WaitingWork } from './evaluationGroups';

/** Only the surveys and feedback must come: another service that is down leaves out its own cards. */
export async function fetchWaitingWork(signal: AbortSignal): Promise<WaitingWork> {
  const { isApprovalWorkflowEnabled, ojtConfiguration } = ApplicationConfiguration;
  const [evaluations, hasAssessments, hasOwnRequests, hasRequestsToApprove, ojtCount] = await Promise.all([
    retrieveMyPendingEvaluations(signal),
    orNothing(AssignmentApi.getPendingFeedbacksCount()),
    isApprovalWorkflowEnabled ? orNothing(hasRequests(true)) : undefined,
    isApprovalWorkflowEnabled ? orNothing(hasRequests(false)) : undefined,
    ojtConfiguration.isEnabled ? orNothing(OjtApi.ojtCount(signal)) : undefined,
  ]);
  return { evaluations, hasAssessments, hasOwnRequests, hasRequestsToApprove, ojtCount };
}

const orNothing = <T>(answer: Promise<T>) => answer.catch(() => undefined);

async function hasRequests(isLearner: boolean) {
  const { data } = await ApprovalWorkflowApi.getApprovalWorkflowRequests({ isLearner, offset: 0, limit: 1 });
  return !!data?.length;
}
