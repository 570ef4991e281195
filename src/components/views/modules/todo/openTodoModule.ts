import { emptyFn } from '@/core/base/emptyFn';
import type { Navigator } from '@/core/navigateTo';
import { texts } from '@/language/texts';
import { ModuleTypes } from '@/models/codes/moduleTypes';
import { LearnerModule } from '@/models/module/LearnerModule';
import { Module } from '@/models/module/Module';
import {
  navigateModuleItemToModule,
  navigateToModule,
  navigateToModuleDetailsView,
} from '@/models/module/ModuleNavigation';

export function openTodoModule(module: LearnerModule, navigation: Navigator) {
  switch (module.moduleType) {
    case ModuleTypes.SELFPACED:
      if (module.isThisModuleMobileCompatible()) return playInApp(module, navigation);
      return Module.showModuleNotCompatibleAlert(emptyFn, texts().common.okayText);
    case ModuleTypes.MOOC:
      if (module.hostedModuleInfo) return playInApp(module, navigation);
      return navigateModuleItemToModule(module, navigation);
    case ModuleTypes.LIVE:
      return navigateModuleItemToModule(module, navigation);
    case ModuleTypes.CLASSROOM:
      return navigateToModuleDetailsView({
        // The list is of the learner's own modules, and doesn't say it of each. What else it lacks is loaded.
        moduleData: new LearnerModule({ ...module.moduleData, isEnrolledAlready: true }),
        navigationProps: navigation,
        isFromNewSearch: true,
      });
  }
}

function playInApp(module: LearnerModule, navigationProps: Navigator) {
  const { moduleId, moduleType, name: moduleName, moduleImageUrl, hostedModuleInfo, moocPartnerId } = module;
  navigateToModule({
    moduleDetails: { moduleId, moduleType, moduleName, moduleImageUrl, hostedModuleInfo, moocPartnerId },
    navigationProps,
  });
}
