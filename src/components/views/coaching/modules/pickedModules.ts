import type { LearningItem } from '@/components/views/search/content/searchServiceTypes';
import type { Module } from '@/models/module/Module';
import type { ModuleJson } from '@/models/module/ModuleJson';

/** A module that a coach has chosen: as the search service knows it where that is on, else a `Module`. */
export type PickedModule = LearningItem | Module;

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    /** Lets the coach choose modules, and hands back the whole choice. */
    moduleSelectionScreen: {
      modulesList: PickedModule[];
      setModulesList: (modules: PickedModule[]) => void;
      isNewSearchEnabled: boolean;
    };
    /** Shows modules, and with `canEdit` and `canAdd` lets them be changed. */
    ViewOrAddSelectedModulesView: {
      modules: (PickedModule | ModuleJson)[];
      headerTitle: string;
      isNewSearchEnabled?: boolean;
      canAdd?: boolean;
      canEdit?: boolean;
      setModules?: (modules: PickedModule[]) => void;
    };
  }
}
