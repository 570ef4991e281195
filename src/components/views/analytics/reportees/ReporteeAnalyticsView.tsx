import { useRef, useState } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { EmptyView } from '@/components/lists/EmptyView';
import { useFetch } from '@/components/lists/useFetch';
import type { AnalyticsTabProps } from '@/components/views/analytics/people/AnalyticsTabProps';
import { AppConfig } from '@/core/AppConfig';
import { texts } from '@/language/texts';
import {
  getManagerTypeDefinitions,
  getUserDefinedFieldList,
  type ManagerType,
} from '@/models/people/PeopleAnalyticsApi';
import { isListType } from '@/models/people/userDefinedFields';
import { useHeader } from '@/navigation/useHeader';

import { AllReportees } from './AllReportees';
import { CardsPlaceholder } from './AnalyticsList';
import { AnalyticsTileSkeleton } from './AnalyticsTileSkeleton';
import { ALL_REPORTEES, FieldPicker } from './FieldPicker';
import { ManagerTypePicker } from './ManagerTypePicker';
import { TeamSummary, useTeamSummary } from './TeamSummary';
import { UdfAnalyticsList } from './UdfAnalyticsList';

/** A manager's people: how far they are, and who needs a coaching. */
export function ReporteeAnalyticsView(tab: AnalyticsTabProps) {
  const { data: managerTypes = [], loadingState, failure, restart } = useFetch(getManagerTypeDefinitions);
  return (
    <DataFetchAndDisplayPattern
      loadingState={loadingState}
      failure={failure}
      onRetry={restart}
      showFetchingMessage={() => (
        <>
          <AnalyticsTileSkeleton />
          <CardsPlaceholder count={2} />
        </>
      )}
      showEmptyData={() => (
        <EmptyView isSVG text={texts().peopleAnalytics.alert.reporteeManagerErrorMessage} />
      )}
      showData={() => <TeamAnalytics tab={tab} managerTypes={managerTypes} />}
    />
  );
}

interface Props {
  tab: AnalyticsTabProps;
  managerTypes: ManagerType[];
}

function TeamAnalytics({ tab, managerTypes }: Props) {
  const [managerTypeId, setManagerTypeId] = useState(managerTypes[0]?.managerTypeId ?? 0);
  const [field, setField] = useState(ALL_REPORTEES);
  // Without an answer the people can't be grouped, but they are all there.
  const fields = useFetch(getUserDefinedFieldList).data?.filter(isListType);
  const summary = useTeamSummary(managerTypeId);
  const picker = useRef<ModalHandle>(null);

  useHeader<'MyPeopleAnalyticsView'>({
    canShowViewAs: tab.isInFront && managerTypes.length > 1,
    onPressViewAs: () => picker.current?.open(),
  });

  const team = { managerId: AppConfig.getAppUser()?.userId ?? 0, managerTypeId };
  const tiles = <TeamSummary summary={summary} managerTypeId={managerTypeId} navigation={tab.navigation} />;
  return (
    <>
      {fields && <FieldPicker fields={fields} chosen={field} onChoose={setField} />}
      {field.fieldId ? (
        <UdfAnalyticsList tab={tab} team={team} field={field} header={tiles} />
      ) : (
        <AllReportees tab={tab} team={team} header={tiles} />
      )}
      <ManagerTypePicker
        picker={picker}
        managerTypes={managerTypes}
        chosenId={managerTypeId}
        onChoose={setManagerTypeId}
      />
    </>
  );
}
