import { ActivityTypes } from '@/core/tables/activityTypes';
import type { Feature } from '@/navigation/slots';

export const assignments: Feature = {
  routes: {
    AssignmentFeedbackView: () =>
      (require('./result/AssignmentFeedbackView') as typeof import('./result/AssignmentFeedbackView'))
        .AssignmentFeedbackView,
  },
  players: {
    [ActivityTypes.ASSIGNMENT]: () =>
      (require('./AssignmentActivityView') as typeof import('./AssignmentActivityView'))
        .AssignmentActivityView,
  },
};
