import { fireRefreshSet } from '@/core/refreshSets';
import { EventBus } from '@/core/state/EventBus';

/** The learner has been counted in their batch, or has left it. */
export function refreshClassroomRelatedScreens() {
  EventBus.fire('refreshModuleDetailsView', true, true);
  fireRefreshSet('classroomChanged');
}
