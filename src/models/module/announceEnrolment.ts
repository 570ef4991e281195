import { fireRefreshSet } from '@/core/refreshSets';
import { EventBus } from '@/core/state/EventBus';

/** The learner has a place in these: their cards say so at once, and the lists load anew. */
export function announceEnrolment(...moduleIds: number[]) {
  for (const moduleId of moduleIds) EventBus.fire('moduleEnrolled', { moduleId });
  fireRefreshSet('enrolledInModule');
}
