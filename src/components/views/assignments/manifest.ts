import { ActivityTypes } from '@/core/tables/activityTypes';
import type { Feature } from '@/navigation/slots';

import { AssignmentActivityView } from './AssignmentActivityView';
import { AssignmentFeedbackView } from './result/AssignmentFeedbackView';

export const assignments: Feature = {
  routes: {
    AssignmentFeedbackView: () => AssignmentFeedbackView,
  },
  players: {
    [ActivityTypes.ASSIGNMENT]: () => AssignmentActivityView,
  },
};
