import { useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppStatusBar } from '@/components/screen/AppStatusBar';
import { withSecureWindow } from '@/components/secureWindow/withSecureWindow';
import { CommonStyles } from '@/components/styles/CommonStyles';
import type { JsonObject } from '@/core/base/json';
import { RouteNames } from '@/core/tables/routeNames';
import { LearnerModule } from '@/models/module/LearnerModule';
import type { Module } from '@/models/module/Module';
import { navigateToModule, navigateToModuleDetailsView } from '@/models/module/ModuleNavigation';
import type { ScreenProps } from '@/navigation/slots';

import { ModuleBatchesTabView } from './ModuleBatchesTabView';
import { useBatchChange } from './useBatchChange';

/** The batches of a classroom, for a learner who would rather be in another one. */
export const ChangeBatchView = withSecureWindow(ChangeBatch, RouteNames.CHANGE_BATCH_VIEW);

function ChangeBatch({ route, navigation }: ScreenProps<'ChangeBatchView'>) {
  const [module] = useState(() => new LearnerModule(route.params.moduleData.toJSON()));
  const change = useBatchChange(module);

  function openModule(batch?: JsonObject) {
    const { moduleId, moduleType, name: moduleName, moduleImageUrl } = module;
    const moduleDetails = { moduleId, moduleType, moduleName, moduleImageUrl, batch };
    if (module.isInWaitlist) navigateToModuleDetailsView({ moduleData: module, navigationProps: navigation });
    // The classroom has made room for this screen, and returns to its place.
    else navigateToModule({ moduleDetails, navigationProps: navigation, inPlace: true });
  }

  return (
    <View style={[CommonStyles.flex, CommonStyles.bgColor, { paddingBottom: useSafeAreaInsets().bottom }]}>
      <AppStatusBar />
      <ModuleBatchesTabView {...change} moduleData={module} openModule={openModule} navigation={navigation} />
    </View>
  );
}

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    ChangeBatchView: { moduleData: Module };
  }
}
