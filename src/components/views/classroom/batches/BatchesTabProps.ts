import type { Navigator } from '@/core/navigateTo';
import type { ModuleDetailsViewContext } from '@/models/module/ModuleDetailsViewContext';

type Needed =
  'moduleData' | 'enrollStatus' | 'enrolledBatchId' | 'batchToEnroll' | 'enrollToModule' | 'openModule';

type Optional =
  | 'onBatchesLoad'
  | 'isRefreshBatchTab'
  | 'setRefreshBatchTab'
  | 'isFromNotification'
  | 'isJourneyMode'
  | 'journeyEnrollmentType';

/** What the list of batches needs of its host: the module's details, or the change of batch. */
export interface BatchesTabProps
  extends Pick<ModuleDetailsViewContext, Needed>, Partial<Pick<ModuleDetailsViewContext, Optional>> {
  navigation: Navigator;
}
