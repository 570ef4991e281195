import type { ScreenNavigator } from '@/core/navigateTo';
import type { LearnerModule } from '@/models/module/LearnerModule';

/** What an enrolment needs of the screen that shows the module. */
export interface EnrolmentScreen {
  module: LearnerModule;
  navigation: ScreenNavigator;
  /** Loads the details again and shows them. Resolves with the loaded module, or with nothing if none came. */
  reload: () => Promise<LearnerModule | undefined | void>;
  openModule: () => unknown;
  showActivitiesTab: () => void;
  /** The learner's batch as last loaded; 0 for none. */
  enrolledBatchId?: number;
  /** Opened inside a journey that was assigned to the learner. */
  isFromPushedJourney?: boolean;
  /** The route's `navigationCallBackFn`. */
  onEnrolled?: (moduleId: number) => void;
}
