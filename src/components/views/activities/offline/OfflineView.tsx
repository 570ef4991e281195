import { useCallback } from 'react';

import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { EmptyView } from '@/components/lists/EmptyView';
import { FailedView } from '@/components/lists/FailedView';
import { PagedList } from '@/components/lists/PagedList';
import { AppLoader } from '@/components/motion/AppLoader';
import { AppStatusBar } from '@/components/screen/AppStatusBar';
import { outlines } from '@/components/skeletons/outlines';
import { EMPTY_VIEW_FONT_ICON_SIZE } from '@/components/styles/CommonStyles';
import { TextType } from '@/components/text/AppText';
import { ModuleListItem } from '@/components/views/modules/cards/ModuleListItem';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { texts } from '@/language/texts';
import type { LearnerModule } from '@/models/module/LearnerModule';
import { navigateToModule } from '@/models/module/ModuleNavigation';
import type { ScreenProps } from '@/navigation/slots';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { useOfflineModules } from './useOfflineModules';
import { useOnlineNotice } from './useOnlineNotice';

/** Stands in for home while there is no network: the modules that the learner has downloaded. */
export function OfflineView({ navigation }: ScreenProps<'OfflineView'>) {
  const { data: moduleList, loadingState, restart } = useOfflineModules();
  useOnlineNotice(navigation);

  const open = useLatestCallback((module: LearnerModule) => {
    if (!module.isSelfPaced()) return;
    const { moduleId, moduleType, name: moduleName, moduleImageUrl } = module;
    const moduleDetails = { moduleId, moduleType, moduleName, moduleImageUrl, fromOffline: true };
    navigateToModule({ moduleDetails, navigationProps: navigation });
  });
  const renderCard = useCallback(
    (module: LearnerModule) => (
      <ModuleListItem
        rowData={module}
        toIncludeSkillName
        fromToDoList
        fromOffline
        onPress={open}
        onModuleRemove={restart}
      />
    ),
    [open, restart],
  );

  const { fetchingView, emptyView } = texts().module;
  // It is the device's store that failed: the network has no part in it.
  const showFailure = () => <FailedView onRetry={restart} />;

  return (
    <>
      <AppStatusBar />
      <DataFetchAndDisplayPattern
        loadingState={loadingState}
        showFetchingMessage={() => <AppLoader text={fetchingView.loadingOfflineModules} />}
        showFailedMessage={showFailure}
        showOfflineNotAvailableMessage={showFailure}
        showEmptyData={() => (
          <EmptyView
            fontIcon
            icon={AppImages.missedmodules}
            size={EMPTY_VIEW_FONT_ICON_SIZE}
            tintColor={CurrentTheme.Theme.TEXTCOLOR}
            text={emptyView.noOfflineModules}
            textType={TextType.NORMAL}
          />
        )}
        showData={() => (
          <PagedList
            testID="offline-modules"
            data={moduleList}
            renderItem={renderCard}
            keyOf={({ moduleId }) => moduleId}
            contentContainerStyle={outlines.page}
            showsVerticalScrollIndicator={false}
          />
        )}
      />
    </>
  );
}
