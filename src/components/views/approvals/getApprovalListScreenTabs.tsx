import type { SimpleTab } from '@/components/tabs/SimpleTabView';
import { texts } from '@/language/texts';
import { ApprovalWorkflowApi } from '@/models/module/ApprovalWorkflowApi';

import { ApprovalRequestList, type OpenDetails } from './ApprovalRequestList';

export function getApprovalListScreenTabs(isLearner: boolean, setModalDetails: OpenDetails): SimpleTab[] {
  const { requests, history } = texts().peopleEvaluation;
  const shared = { isLearner, setModalDetails };
  return [
    {
      index: 0,
      text: requests,
      toRender: (
        <ApprovalRequestList
          {...shared}
          approvalRequestsApi={ApprovalWorkflowApi.getApprovalWorkflowRequests}
        />
      ),
    },
    {
      index: 1,
      text: history,
      toRender: (
        <ApprovalRequestList
          {...shared}
          isHistory
          approvalRequestsApi={ApprovalWorkflowApi.getApprovalWorkflowHistory}
        />
      ),
    },
  ];
}
