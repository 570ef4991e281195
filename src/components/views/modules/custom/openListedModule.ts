import { emptyFn } from '@/core/base/emptyFn';
import type { Navigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import { LearnerModule } from '@/models/module/LearnerModule';
import { navigateModuleItemToModule, navigateToModuleDetailsView } from '@/models/module/ModuleNavigation';

export function openListedModule(module: LearnerModule, navigation: Navigator, onGoBack: () => void) {
  if (module.isSelfPaced() && !module.isThisModuleMobileCompatible())
    return LearnerModule.showModuleNotCompatibleAlert(emptyFn, texts().common.okayText);
  if (module.isClassRoomModule() && module.isInWaitlist)
    return navigateToModuleDetailsView({
      moduleData: module,
      navigationProps: navigation,
      isFromNewSearch: true,
    });

  // From this list even a hosted course opens on its partner's screen.
  const item = { ...module, isExternalProvider: module.isExternalProvider, hostedModuleInfo: undefined };
  navigateModuleItemToModule(item, navigation, onGoBack);
}
