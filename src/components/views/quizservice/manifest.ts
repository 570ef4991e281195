import { ActivityTypes } from '@/core/tables/activityTypes';
import type { Feature } from '@/navigation/slots';

export const quizservice: Feature = {
  routes: {
    NewObjectiveQuizQuestionView: () =>
      (require('./attempt/QuestionRoute') as typeof import('./attempt/QuestionRoute')).QuestionRoute,
  },
  players: {
    [ActivityTypes.NEW_OBJECTIVE_QUIZ]: () =>
      (require('./NewObjectiveQuizView') as typeof import('./NewObjectiveQuizView')).NewObjectiveQuizView,
  },
  pieces: {
    QuizStoreProvider: () =>
      (require('./store/QuizStoreProvider') as typeof import('./store/QuizStoreProvider')).QuizStoreProvider,
    QuizThemeProvider: () =>
      (require('./look/QuizThemeProvider') as typeof import('./look/QuizThemeProvider')).QuizThemeProvider,
  },
};
