import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useMemo, useState } from 'react';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { useFetch } from '@/components/lists/useFetch';
import { PlaceholderViewKeys } from '@/components/skeletons/PlaceholderViewKeys';
import { WidgetPlaceholder } from '@/components/skeletons/WidgetPlaceholder';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { CustomTopTabBar } from '@/components/tabs/CustomTopTabBar';
import { onePageInFront } from '@/components/tabs/onePageInFront';
import { useCopyHint } from '@/components/tooltip/useCopyHint';
import { StackPage } from '@/components/screen/StackPage';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import type { Navigator } from '@/core/navigateTo';
import { useBusEvent } from '@/core/state/useBusEvent';
import { LocalStorage } from '@/core/storage/LocalStorage';
import { texts } from '@/language/texts';
import type { Journey } from '@/models/journey/Journey';
import { splitJourneyByType } from '@/models/journey/journeyLists';
import type { ScreenProps } from '@/navigation/slots';
import { useHeader } from '@/navigation/useHeader';
import { takesSidewaysDrags } from '@/platform/direction/sideways';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { type JourneyListSource, JourneyScrollList } from './JourneyScrollList';
import { fetchApprovedJourneys } from './myJourneys';
import { searchJourneys } from './shownJourneys';
import { StandardJourneyList } from './StandardJourneyList';
import { useExploreJourneys } from './useExploreJourneys';
import { useSelfEnrolment } from './useSelfEnrolment';

const Tabs = createMaterialTopTabNavigator();

/** All of the learner's journeys. */
export const JourneyTabView = ({ navigation, route }: ScreenProps<'JourneyTabView'>) => (
  <AllJourneys navigation={navigation} isSelfEnrolAvailable={route.params?.isSelfEnrolAvailable} />
);

/** The same, as a link opens it. */
export const JourneyWidgetView = ({ navigation }: ScreenProps<'JourneyWidgetView'>) => (
  <AllJourneys navigation={navigation} />
);

interface Props {
  navigation: Navigator;
  isSelfEnrolAvailable?: boolean;
}

function AllJourneys({ navigation, isSelfEnrolAvailable }: Props) {
  const journeys = useFetch(fetchApprovedJourneys, { isEmpty: () => false });
  const { isOffered } = useSelfEnrolment(isSelfEnrolAvailable);
  const { explore, modals } = useExploreJourneys(navigation);
  const [searchText, setSearchText] = useState('');
  const copyHint = useCopyHint(LocalStorage.keys.isJourneyTooltipDisplayed);
  useBusEvent('refreshStandardJourney', journeys.renew);

  useHeader<'JourneyTabView'>({
    title: texts().journey.title,
    enableSearch: !!journeys.data?.length,
    onChangeText: setSearchText,
    clearSearch: () => setSearchText(''),
  });

  const source: JourneyListSource = {
    navigation,
    copyHint,
    onRefresh: journeys.reload,
    onExplore: isOffered ? explore : undefined,
  };
  return (
    <StackPage>
      <DataFetchAndDisplayPattern
        loadingState={journeys.loadingState}
        failure={journeys.failure}
        onRetry={journeys.restart}
        showFetchingMessage={() => (
          <WidgetPlaceholder
            widgetKey={PlaceholderViewKeys.LEADER_BOARD_LOGS}
            horizontal={false}
            numberOfItems={8}
          />
        )}
        showData={() => <JourneyGroups {...source} journeys={journeys.data ?? []} searchText={searchText} />}
      />
      {modals}
    </StackPage>
  );
}

interface GroupsProps extends JourneyListSource {
  journeys: Journey[];
  searchText: string;
}

/** Which list shows depends on what the learner has, never on what a search finds. */
function JourneyGroups({ journeys, searchText, ...source }: GroupsProps) {
  const [standard, adaptive] = useMemo(() => splitJourneyByType(journeys), [journeys]);
  const { journey, common } = texts();

  const standardList = () => <StandardJourneyList {...source} journeys={standard} searchText={searchText} />;
  const adaptiveList = () => (
    <JourneyScrollList
      {...source}
      onExplore={undefined}
      journeys={searchJourneys(adaptive, searchText)}
      emptyText={adaptive.length > 0 ? common.noResultsFound : journey.emptyView.noPersonalizedJourneys}
    />
  );
  if (!ApplicationConfiguration.isAdaptiveJourneyEnabled)
    return standard.length > 0 ? standardList() : adaptiveList();

  return (
    <Tabs.Navigator
      {...onePageInFront}
      backBehavior="none"
      pagerStyle={takesSidewaysDrags}
      screenOptions={{ lazy: true, sceneStyle: CommonStyles.bgColor }}
      tabBar={(bar) => (
        <CustomTopTabBar
          {...bar}
          style={styles.tab}
          tabBarContainerStyle={CommonStyles.hideShadow}
          activeTintColor={brandOn(Theme.BACKGROUNDCOLOR)}
          inactiveTintColor={Theme.TEXTCOLORTWO}
        />
      )}
    >
      <Tabs.Screen name="Standard" options={{ title: journey.standardJourney }}>
        {standardList}
      </Tabs.Screen>
      <Tabs.Screen name="Adaptive" options={{ title: journey.personalisedJourney }}>
        {adaptiveList}
      </Tabs.Screen>
    </Tabs.Navigator>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  tab: { minWidth: 130, backgroundColor: Theme.BACKGROUNDCOLOR },
});
