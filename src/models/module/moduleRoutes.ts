import type { JsonObject } from '@/core/base/json';
import type { Navigator } from '@/core/navigateTo';

/** What it takes to open a module: a record, or the little that a link or a notification knows. */
export interface ModuleDescription {
  /** A text when it comes from a link. */
  moduleId: number | string;
  moduleType?: number;
  moduleName?: string;
  moduleImageUrl?: string;
  lessonId?: number;
  isExternalProvider?: boolean;
  enrollmentUrl?: string;
  moocCourseProviderName?: string;
  moocPartnerId?: number | '';
  hostedModuleInfo?: JsonObject;
  /** Of the recommendation that a link came from. */
  categoryId?: string | null;
  viewSource?: string | null;
}

export interface FromLink {
  /** Back leads to the home screen. */
  isDeepLinking?: boolean;
}

export interface ModuleScreenParams extends FromLink {
  selectedModule: ModuleDescription;
  navigationProps?: Navigator;
  isHostedModule?: boolean;
  moocModuleId?: number | string;
  moocPartnerId?: number | '';
  onGoBack?: () => void;
}

export interface ModuleDetailsParams extends FromLink {
  moduleData: ModuleDescription;
  /** The screen's identity, in place of the module's id. */
  key?: number | string;
  isFromSkillListing?: boolean;
  isJourneyMode?: boolean;
  isFromNotification?: boolean;
  isFromAddSkill?: boolean;
  isFromNewSearch?: boolean;
  isFromSearch?: boolean;
  onModuleItemClose?: () => void;
  navigationCallBackFn?: (moduleId: number) => void;
}

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    ActivitiesView: ModuleScreenParams;
    ClassroomModuleView: ModuleScreenParams;
    LiveModuleView: ModuleScreenParams;
    MOOCModuleView: ModuleScreenParams;
    ModuleDetailsView: ModuleDetailsParams;
  }
}
