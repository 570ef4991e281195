import type { Activity } from '@/models/activity/Activity';
import type { ActivityVariant } from '@/models/module/activityVariants';
import type { SelectedModule } from '@/models/module/moduleRoutes';

/** What the activity screen is opened with. The module container gives all of it, a notification only the activity. */
export interface RevampActivityViewParams {
  activity: Activity;
  /** Back to the module's list. Without it, the screen just closes. */
  onBack?: () => void;
  /** On to the next activity, the celebration between two, or the list after the last. */
  onNext?: () => void;
  onExitModuleOrActivity?: () => void;
  /** `languageActivityId` is the language version that was played. */
  onUpdateActivityConsumed?: (
    activityId: number,
    languageActivityId: number,
    displayedActivityId?: number,
  ) => void;
  onChangeLanguage?: (activityId: number, language: { id: string; label: string }) => void;
  onAnyActivityOpened?: () => void;
  onResetQuiz?: (activityId: number) => void;

  /** Pages, questions, cards or seconds, by kind. */
  activityVolume?: number;
  currentActivityIndex?: number;
  totalNoOfActivities?: number;
  canShowFooterNavigation?: boolean;
  isNextActivityMandatory?: boolean;
  canAccessNextActivityWithRespectToRigidFlow?: boolean;
  isThisTheLastActivityToComplete?: boolean;

  /** All language versions of the activity. */
  activityVariantsInfo?: ActivityVariant[] | null;
  hasUserAccessedAnyVariantOfActivity?: boolean;
  /** Names the activity whichever version is played: the id of the English one, else of the first. */
  displayedActivityId?: number;

  /** For a partner's course that plays in the app, the partner's id of it. */
  moduleId?: number;
  isHostedModule?: boolean;
  isGoOneModule?: boolean;
  moocPartnerId?: number | '';
  /** Its `mappingType` and `liveSessionId` tell a player to report a submission to the live session. */
  selectedModule?: SelectedModule;
}

declare module '@/core/tables/routeParams' {
  interface DeclaredParams {
    RevampActivityView: RevampActivityViewParams;
  }
}
