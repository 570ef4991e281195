import { useRef, useState } from 'react';
import { TabView } from 'react-native-tab-view';

import { StackPage } from '@/components/screen/StackPage';
import { JourneyAnalyticsView } from '@/components/views/analytics/journeys/JourneyAnalyticsView';
import { ReporteeAnalyticsView } from '@/components/views/analytics/reportees/ReporteeAnalyticsView';
import { texts } from '@/language/texts';
import type { SearchHandle } from '@/navigation/headers/HeaderParams';
import type { ScreenProps } from '@/navigation/slots';
import { useHeader } from '@/navigation/useHeader';
import { isRTL } from '@/platform/direction/direction';
import { takesSidewaysDrags } from '@/platform/direction/sideways';

import { PillTabs } from './PillTabs';

const TABS = [
  { key: 'reportees', Tab: ReporteeAnalyticsView },
  { key: 'journeys', Tab: JourneyAnalyticsView },
];

/** How a manager's people learn: person by person, and journey by journey. */
export function MyPeopleAnalyticsView({ navigation }: ScreenProps<'MyPeopleAnalyticsView'>) {
  const [index, setIndex] = useState(0);
  const [searchText, setSearchText] = useState('');
  const header = useRef<SearchHandle>(null);
  const { drawer, peopleAnalytics } = texts();

  useHeader<'MyPeopleAnalyticsView'>({
    title: drawer.peopleAnalyticsTitle,
    enableSearch: true,
    placeholderText: peopleAnalytics.searchPlaceholder,
    onChangeText: setSearchText,
    clearSearch: () => setSearchText(''),
    headerRef: header,
  });

  function toggleSearch(open: boolean) {
    header.current?.toggleSearch(open);
    // A closed field must not go on filtering.
    if (!open) setSearchText('');
  }

  return (
    <StackPage>
      <TabView
        lazy
        navigationState={{ index, routes: TABS }}
        direction={isRTL() ? 'rtl' : 'ltr'}
        onIndexChange={setIndex}
        pagerStyle={takesSidewaysDrags}
        renderTabBar={() => (
          <PillTabs
            labels={[peopleAnalytics.byReportee, peopleAnalytics.byJourney]}
            activeIndex={index}
            onChoose={setIndex}
          />
        )}
        renderScene={({ route: { key, Tab } }) => (
          <Tab
            navigation={navigation}
            searchText={searchText}
            isInFront={key === TABS[index]?.key}
            onToggleSearch={toggleSearch}
          />
        )}
      />
    </StackPage>
  );
}
