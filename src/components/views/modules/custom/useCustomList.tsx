import { useCallback } from 'react';

import { usePagedList } from '@/components/lists/usePagedList';
import { useTrackLoadingTime } from '@/components/logging/useTrackLoadingTime';
import { moduleCardHeight, outlines } from '@/components/skeletons/outlines';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { ExploreModuleItem } from '@/components/views/modules/cards/ExploreModuleItem';
import { ModuleListItem } from '@/components/views/modules/cards/ModuleListItem';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import type { Navigator } from '@/core/navigateTo';
import { useBusEvent } from '@/core/state/useBusEvent';
import type { LearnerModule } from '@/models/module/LearnerModule';
import type { DashboardWidgetProps } from '@/navigation/slots';

import {
  type CustomListSource,
  fetchCustomPage,
  fetchWholeList,
  isPaged,
  PAGE_SIZE,
  wholeListUrl,
} from './customListService';
import { openListedModule } from './openListedModule';

interface Options extends CustomListSource, Partial<Pick<DashboardWidgetProps, 'logInfo'>> {
  navigation: Navigator;
  inGrid?: boolean;
}

/** The modules of a custom list, kept fresh, and the card for each. */
export function useCustomList({ url, apiCallType, params, logInfo, navigation, inGrid }: Options) {
  const source = { url, apiCallType, params };
  const hasPages = isPaged(source);
  const { startTrackLoadingTime, endTrackLoadingTime } = useTrackLoadingTime();

  const list = usePagedList<LearnerModule>(
    async ({ offset, signal }) => {
      startTrackLoadingTime();
      const serviceUrl = hasPages ? undefined : wholeListUrl(source);
      const page = await (serviceUrl
        ? fetchWholeList(serviceUrl, signal)
        : fetchCustomPage(source, offset, signal));
      if (logInfo)
        void endTrackLoadingTime({ ...logInfo, ...(serviceUrl && { additionalData: { serviceUrl } }) });
      return page;
    },
    { pageSize: PAGE_SIZE, keyOf: ({ moduleId }) => moduleId, query: source },
  );
  const { renew } = list;
  useBusEvent('refreshCustomModules', renew);

  // A module's screen says on its way out when what the list shows is no longer true.
  const onGoBack = (isOutdated?: boolean) => void (isOutdated && renew());
  const open = useLatestCallback((module: LearnerModule) => openListedModule(module, navigation, onGoBack));

  const renderCard = useCallback(
    (module: LearnerModule) =>
      hasPages ? (
        <ExploreModuleItem
          moduleData={module}
          navigation={navigation}
          showEnrollButton={false}
          canShowActivityName={!!module.matchedActivityName}
          containerStyle={[inGrid ? styles.inGrid : styles.inRow, { minHeight: moduleCardHeight() }]}
          onModuleItemClose={renew}
        />
      ) : (
        <ModuleListItem
          rowData={module}
          fromDashboard
          inGrid={inGrid}
          toIncludeSkillName
          showDueInfo
          showUnEnrollButton={module.canShowUnenroll()}
          onPress={open}
        />
      ),
    [hasPages, navigation, inGrid, renew, open],
  );

  return { list, renderCard };
}

// The cards stand where those of the skeleton stood, as high as they, and end level with their neighbours.
const styles = AppStyleSheet.create({
  inRow: { ...outlines.place, alignSelf: 'stretch' },
  inGrid: { ...outlines.gridPlace, alignSelf: 'stretch', width: 'auto', flexGrow: 1 },
});
