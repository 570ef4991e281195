import { useRef, useState } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { StackPage } from '@/components/screen/StackPage';
import { SimpleTabView } from '@/components/tabs/SimpleTabView';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import type { ApprovalRequest } from '@/models/module/ApprovalWorkflowApi';
import type { ScreenProps } from '@/navigation/slots';

import { ApprovalDetailsModal } from './ApprovalDetailsModal';
import type { OpenDetails } from './ApprovalRequestList';
import { getApprovalListScreenTabs } from './getApprovalListScreenTabs';

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    ApprovalModuleList: { isLearner?: boolean } | undefined;
  }
}

/** The requests that wait for the user's decision; with `isLearner` those that the user has raised. */
export function ApprovalModuleList({ route }: ScreenProps<'ApprovalModuleList'>) {
  const isLearner = route.params?.isLearner ?? false;
  const panel = useRef<ModalHandle>(null);
  const [details, setDetails] = useState<ApprovalRequest>();

  const openDetails = useLatestCallback<Parameters<OpenDetails>, void>((request, modalType) => {
    setDetails({ ...request, modalType });
    panel.current?.open();
  });

  return (
    <StackPage>
      <SimpleTabView tabs={getApprovalListScreenTabs(isLearner, openDetails)} />
      <ApprovalDetailsModal
        ref={panel}
        modalDetails={details}
        isLearner={isLearner}
        closeOnPress={() => panel.current?.close()}
      />
    </StackPage>
  );
}
