import type { Ref } from 'react';

import type { ModalRef } from '@/components/dialogs/ModalBox';
import type { Activity } from '@/models/activity/Activity';
import type { LearnerModule } from '@/models/module/LearnerModule';
import type { ScreenProps } from '@/navigation/slots';

export interface ActivityListHandle {
  /** Has the certificate generated and opens its picture, while the certificate row shows a spinner. */
  handleCertificate(request: { moduleId: number }): void;
}

export interface ActivityListProps {
  ref?: Ref<ActivityListHandle>;
  navigation: ScreenProps<'ActivitiesView'>['navigation'];
  moduleData: LearnerModule;
  /** One activity for each language group, in the module's order. */
  activityCollection: Activity[];
  moduleImageUrl?: string | null;
  uniqueLanguageForActivities?: readonly unknown[];
  isHostedModule?: boolean;
  /** Opened from the downloaded modules, where neither survey nor certificate is offered. */
  fromOfflineModule?: boolean;

  /** The pane in front: 1 the launch pane, 2 this one, 3 an activity. */
  swiperViewIndex: number;
  /** The activity that is open above the container; -1 for none. */
  currentActivityIndex?: number;
  /** The activity that starts by itself; -1 for none. */
  activityIndexToTrigger?: number;
  canShowSurveyPopup?: boolean;
  canShowCertificate?: boolean;
  moduleCompletionModalRef?: ModalRef;

  canLearnerAccessActivity: (index: number) => boolean;
  onCheckActivityCompletion: (index: number) => boolean;
  onCheckActivityProgress: (index: number) => boolean;
  onActivitySelected: (index: number) => void;
  /** The row that starts by itself has waited its time, and the learner has touched nothing. */
  onAnimationComplete?: () => void;
  onBackPress: () => void;
  onClickSurvey?: () => void;
  onVersionSelect?: (moduleId: number) => void;
}
