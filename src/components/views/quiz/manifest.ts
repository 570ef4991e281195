import { ActivityTypes } from '@/core/tables/activityTypes';
import type { Feature } from '@/navigation/slots';

import { QuizActivityView } from './QuizActivityView';

export const quiz: Feature = {
  players: {
    [ActivityTypes.QUIZ]: () => QuizActivityView,
  },
};
