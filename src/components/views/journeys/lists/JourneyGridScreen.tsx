import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { EmptyView } from '@/components/lists/EmptyView';
import { PagedList } from '@/components/lists/PagedList';
import { useFetch } from '@/components/lists/useFetch';
import { outlines } from '@/components/skeletons/outlines';
import { WidgetPlaceholder } from '@/components/skeletons/WidgetPlaceholder';
import { useCopyHint } from '@/components/tooltip/useCopyHint';
import type { FullScreenWidgetProps } from '@/components/views/modules/lists/FullScreenWidgetProps';
import { useBusEvent } from '@/core/state/useBusEvent';
import { LocalStorage } from '@/core/storage/LocalStorage';
import { DashboardWidgetKeys } from '@/core/tables/dashboardWidgetKeys';
import { texts } from '@/language/texts';
import { DeviceUtils } from '@/platform/device/DeviceUtils';
import { IllustrationNames } from '@/theme/IllustrationNames';

import { JourneyCard } from './JourneyCard';
import { fetchApprovedJourneys, pendingJourneysOf } from './myJourneys';

/** Home's journeys on a screen of their own. */
export function JourneyGridScreen({ navigation }: FullScreenWidgetProps) {
  const journeys = useFetch(async (signal) => pendingJourneysOf(await fetchApprovedJourneys(signal)));
  const copyHint = useCopyHint(LocalStorage.keys.isJourneyTooltipDisplayed);
  const columns = DeviceUtils.isTablet() ? 3 : 2;
  useBusEvent('refreshStandardJourney', journeys.renew);

  return (
    <DataFetchAndDisplayPattern
      loadingState={journeys.loadingState}
      failure={journeys.failure}
      onRetry={journeys.restart}
      showFetchingMessage={() => (
        <WidgetPlaceholder
          widgetKey={DashboardWidgetKeys.JOURNEY}
          horizontal={false}
          isPage
          numberOfColumns={columns}
          numberOfItems={DeviceUtils.isTablet() ? 16 : 8}
        />
      )}
      showEmptyData={() => (
        <EmptyView
          isSVG
          icon={IllustrationNames.journeyExploreSkillView}
          text={texts().journey.emptyView.noPendingJourneys}
        />
      )}
      showData={() => (
        <PagedList
          data={journeys.data}
          keyOf={({ journeyId }) => journeyId}
          numColumns={columns}
          contentContainerStyle={outlines.page}
          onRefresh={journeys.reload}
          renderItem={(journey, index) => (
            <JourneyCard
              journey={journey}
              index={index}
              onCopyHint={index === 0 && copyHint.isDue ? copyHint.onDisplayed : undefined}
              navigation={navigation}
            />
          )}
        />
      )}
    />
  );
}
