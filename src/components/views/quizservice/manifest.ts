import { ActivityTypes } from '@/core/tables/activityTypes';
import type { Feature } from '@/navigation/slots';

import { NewObjectiveQuizView } from './NewObjectiveQuizView';
import { QuestionRoute } from './attempt/QuestionRoute';
import { QuizThemeProvider } from './look/QuizThemeProvider';
import { QuizStoreProvider } from './store/QuizStoreProvider';

export const quizservice: Feature = {
  routes: {
    NewObjectiveQuizQuestionView: () => QuestionRoute,
  },
  players: {
    [ActivityTypes.NEW_OBJECTIVE_QUIZ]: () => NewObjectiveQuizView,
  },
  pieces: {
    QuizStoreProvider: () => QuizStoreProvider,
    QuizThemeProvider: () => QuizThemeProvider,
  },
};
