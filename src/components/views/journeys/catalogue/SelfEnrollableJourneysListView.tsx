import { View } from 'react-native';

import { SortFilterBar } from '@/components/filters/SortFilterBar';
import { EmptyView } from '@/components/lists/EmptyView';
import { FetchedList } from '@/components/lists/FetchedList';
import { outlines } from '@/components/skeletons/outlines';
import { WidgetPlaceholder } from '@/components/skeletons/WidgetPlaceholder';
import { CommonStyles } from '@/components/styles/CommonStyles';
import type { OpenJourney } from '@/components/views/journeys/JourneyApi';
import { StackPage } from '@/components/screen/StackPage';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { navigateTo } from '@/core/navigateTo';
import { useBusEvent } from '@/core/state/useBusEvent';
import { DashboardWidgetKeys } from '@/core/tables/dashboardWidgetKeys';
import { RouteNames } from '@/core/tables/routeNames';
import { Terminology } from '@/language/Terminology';
import { texts } from '@/language/texts';
import type { ScreenProps } from '@/navigation/slots';
import { useHeader } from '@/navigation/useHeader';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { SelfEnrollableJourneyCard } from './SelfEnrollableJourneyCard';
import { useJoinJourney } from './useJoinJourney';
import { useJourneyCatalogue } from './useJourneyCatalogue';

/** The journeys that the learner may join. */
export function SelfEnrollableJourneysListView({
  navigation,
  route,
}: ScreenProps<'SelfEnrolableJourneysListView'>) {
  const catalogue = useJourneyCatalogue(route.params?.selfEnrolableJourneys);
  const { list, filterCount } = catalogue;
  const { askToJoin, joiningId, confirmation } = useJoinJourney((journeyId) =>
    list.update((journeys) =>
      journeys.map((each) => (each.journeyId === journeyId ? { ...each, isEnrolled: true } : each)),
    ),
  );
  const showElements = useLatestCallback((item: OpenJourney) =>
    navigateTo(navigation, RouteNames.SELF_ENROLABLE_JOURNEY_ELEMENTS, { journey: { item } }),
  );
  useBusEvent('refreshSelfEnrollableJourneys', list.renew);
  useHeader<'SelfEnrolableJourneysListView'>({
    title: `${texts().journey.selfEnrollable} ${Terminology.getTerminology(texts().terms.journeys)}`,
    enableSearch: true,
    onSubmit: catalogue.search,
    clearSearch: () => catalogue.search(''),
  });

  return (
    <StackPage>
      <View style={CommonStyles.flex}>
        <FetchedList
          list={list}
          extraData={joiningId}
          contentContainerStyle={outlines.page}
          keyboardDismissMode="on-drag"
          renderItem={(journey) => (
            <SelfEnrollableJourneyCard
              journey={journey}
              isJoining={journey.journeyId === joiningId}
              journeyOnPress={showElements}
              enrollNowOnPress={askToJoin}
            />
          )}
          showFetchingMessage={() => (
            <WidgetPlaceholder
              widgetKey={DashboardWidgetKeys.TODO}
              horizontal={false}
              isPage
              numberOfItems={5}
            />
          )}
          showEmptyData={() => (
            <EmptyView
              isSVG
              icon={IllustrationNames.emptySelfEnrollableJourneyList}
              width={250}
              height={250}
              text={`${texts().common.noResultsFound}.`}
            />
          )}
        />
      </View>
      <SortFilterBar
        sort={{
          options: catalogue.sortOptions,
          sortBy: catalogue.sort.key,
          renderArrowImage: false,
          onSelect: catalogue.sortWith,
        }}
        filter={{
          categories: catalogue.categories,
          filterCount,
          onApply: catalogue.applyFilter,
          onReset: catalogue.resetFilter,
        }}
      />
      {confirmation}
    </StackPage>
  );
}
