import { useState } from 'react';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { useFetch } from '@/components/lists/useFetch';
import { StatusTabs } from '@/components/views/evaluations/StatusTabs';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { navigateTo, type ScreenNavigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { OjtRole } from '@/models/codes/evaluationCodes';
import type { ScreenProps } from '@/navigation/slots';
import { useHeader } from '@/navigation/useHeader';

import { NoTrainings } from './NoTrainings';
import { OjtApi } from './OjtApi';
import { OjtHelper } from './OjtHelper';
import { OJTListView } from './OJTListView';
import type { OjtCount, OjtRole as Role } from './OjtListEntry';

/** The trainings that go on: those that the user conducts, and those that they attend. */
export function OJTTabView({ navigation, route }: ScreenProps<'OJT_TAB_VIEW'>) {
  const { ojtItem, isFromNotification } = route.params ?? {};
  return (
    <Trainings
      navigation={navigation}
      count={isFromNotification ? undefined : ojtItem?.countData}
      firstRole={isFromNotification ? OjtRole.TAKE : ojtItem?.ojtType}
      ojtIdToExpand={ojtItem?.ojtId}
    />
  );
}

export const OJTHistoryView = ({ navigation, route }: ScreenProps<'OJT_HISTORY'>) => (
  <Trainings isHistory navigation={navigation} firstRole={route.params?.ojtType ?? OjtRole.TAKE} />
);

interface Props {
  navigation: ScreenNavigator;
  firstRole?: Role;
  isHistory?: boolean;
  ojtIdToExpand?: number | string;
}

function Trainings({ count, ...props }: Props & { count?: OjtCount }) {
  const [searchText, setSearchText] = useState('');
  const { history, ojtListTitle } = texts().ojt;
  useHeader<'OJT_TAB_VIEW'>({
    title: props.isHistory ? history : ojtListTitle,
    enableSearch: true,
    onSubmit: setSearchText,
    clearSearch: () => setSearchText(''),
    showBetaTag: ApplicationConfiguration.ojtConfiguration.isBeta,
  });
  const shown = { ...props, searchText };
  return count ? <TrainingTabs {...shown} count={count} /> : <CountedTabs {...shown} />;
}

interface TabsProps extends Props {
  searchText: string;
}

/** Opened by other ways than home's card, the screen must ask which of the two sides there are. */
function CountedTabs(props: TabsProps) {
  const { data, loadingState, failure, restart } = useFetch(OjtApi.ojtCount);
  return (
    <DataFetchAndDisplayPattern
      loadingState={loadingState}
      failure={failure}
      onRetry={restart}
      showData={() => data && <TrainingTabs {...props} count={data} />}
    />
  );
}

const nameOf = (role: Role | undefined) => `${RouteNames.OJT_TAB_VIEW}_${role}`;

function TrainingTabs({
  navigation,
  searchText,
  isHistory,
  count,
  ...props
}: TabsProps & { count: OjtCount }) {
  const [chosenStatus, setStatus] = useState(OjtHelper.showAllStatus);
  const status = isHistory ? OjtHelper.completedStatus : chosenStatus;

  const openHistory = (ojtType: Role) =>
    navigateTo(navigation, RouteNames.OJT_HISTORY, { isHistory: true, ojtType });

  const tabs = OjtHelper.getOJTTabItems(count, isHistory).map(({ title, type }) => ({
    name: nameOf(type),
    title,
    content: () => (
      <OJTListView
        type={type}
        navigation={navigation}
        searchText={searchText}
        status={status.value}
        onClickHistory={isHistory ? undefined : openHistory}
        ojtIdToExpand={props.ojtIdToExpand}
      />
    ),
  }));
  if (tabs.length === 0) return <NoTrainings isHistory={isHistory} />;

  const options = OjtHelper.ojtStatusDropdownOptions();
  return (
    <StatusTabs
      canSwipe={false}
      tabs={tabs}
      firstTab={nameOf(props.firstRole)}
      statuses={isHistory ? undefined : options.map(({ index, label }) => ({ id: index, label }))}
      statusId={status.index}
      onChooseStatus={({ id }) => setStatus(options[id] ?? OjtHelper.showAllStatus)}
    />
  );
}
