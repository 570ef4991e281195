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
  /** Classroom: the batch that the learner chose. */
  batch?: JsonObject;
  // Live
  moduleCourseType?: number;
  surveyId?: string;
  isSurveyAnswered?: boolean;
  isRecordingAvailable?: boolean;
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
  /** With true once the learner has left a classroom module. */
  onGoBack?: (hasLeft?: boolean) => void;
}

/** A module to follow; from a classroom or a live session, one activity of it. */
export interface SelectedModule extends ModuleDescription {
  /** Self-paced: the activity to open at once. */
  activityIdToTrigger?: number;
  /** Classroom and live: the activity to open. */
  activityToTrigger?: number;
  /** Classroom: the section whose activities are listed. Live: `LIVE` of `ActivityMappingTypes`. */
  mappingType?: number;
  /** Classroom: the activity's position in its section. */
  activityIndex?: number;
  /** Live: the session that has pushed the activity. */
  liveSessionId?: number | string;
  /** Opened from the list of downloaded modules. */
  fromOffline?: boolean;
}

/** `onGoBack` is called each time the learner leaves an activity or the module. */
export interface ActivitiesViewParams extends ModuleScreenParams {
  /** The identity of the screen, in place of the module's id. */
  key?: string;
  selectedModule: SelectedModule;
}

export interface ModuleDetailsParams extends FromLink {
  moduleData: ModuleDescription;
  /** The screen's identity, in place of the module's id. */
  key?: number | string;
  isFromSkillListing?: boolean;
  isJourneyMode?: boolean;
  /** Loads the module too, and takes the opening for an invitation: a nomination can be declined. */
  isFromNotification?: boolean;
  /** The opener's record is incomplete: the module is loaded before it is shown. */
  mustLoad?: boolean;
  isFromAddSkill?: boolean;
  /** The opener's record is only a summary. It shows while the module is loaded, and nobody enrols by it. */
  isFromNewSearch?: boolean;
  isFromSearch?: boolean;
  /** How the journey around the module was assigned: one of `Journey.enrollmentType`. */
  journeyEnrollmentType?: number;
  /** From a live session: a classroom module starts on its activities. */
  isFromPondrel?: boolean;
  onModuleItemClose?: () => void;
  navigationCallBackFn?: (moduleId: number) => void;
}

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    ActivitiesView: ActivitiesViewParams;
    ClassroomModuleView: ModuleScreenParams;
    LiveModuleView: ModuleScreenParams;
    MOOCModuleView: ModuleScreenParams;
    ModuleDetailsView: ModuleDetailsParams;
  }
}
