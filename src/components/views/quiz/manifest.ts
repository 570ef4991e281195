import { ActivityTypes } from '@/core/tables/activityTypes';
import type { Feature } from '@/navigation/slots';

export const quiz: Feature = {
  players: {
    [ActivityTypes.QUIZ]: () =>
      (require('./QuizActivityView') as typeof import('./QuizActivityView')).QuizActivityView,
  },
};
