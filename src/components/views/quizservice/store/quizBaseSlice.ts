import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { AttemptPlace } from '@/components/views/quizservice/QuizRevampService';
import { type QuizServiceSettings, RevealAnswer } from '@/components/views/quizservice/records';

export const ViewType = {
  InstructionView: 1,
  QuestionsView: 2,
  ResultView: 3,
  Alert: 4,
  LanguageSelection: 5,
} as const;
export type ViewType = (typeof ViewType)[keyof typeof ViewType];

interface QuizDetails extends Omit<AttemptPlace, 'participantRoomId'> {
  sessionId: string;
  activityId: number;
  analyticsId: number;
}

interface QuizBaseState extends QuizDetails {
  isLoading: boolean;
  /** None where the organisation offers none of the quiz's languages. */
  quizLanguage: string | undefined;
  availableLanguages: string[];
  quizSettings: QuizServiceSettings;
  viewType: ViewType;
  participantRoomId: string;
  /** When the attempt was started or resumed. */
  remainingTimeInSeconds: number;
  /** The next usage save completes the activity. */
  isMarkAsComplete: boolean;
  isReviewQuestions: boolean;
}

const quizBaseInitialState: QuizBaseState = {
  isLoading: true,
  learner: { dbPointer: '', userName: '' },
  quizId: '',
  sessionId: '',
  activityId: 0,
  analyticsId: 0,
  quizLanguage: 'en',
  availableLanguages: [],
  quizSettings: {
    markCompletionOnPassing: false,
    numberOfAttemptsAllowed: 1,
    timeLimitMinutes: 0,
    allQuestionsMandatory: false,
    revealAnswersForCorrect: false,
    revealAnswersForAll: false,
    doNotPublishResults: false,
    revealQuestionType: RevealAnswer.Default,
    allowForwardNavigation: false,
    customInstructions: null,
    addCustomInstructions: false,
    passCriteria: 0,
  },
  viewType: ViewType.InstructionView,
  participantRoomId: '',
  remainingTimeInSeconds: 0,
  isMarkAsComplete: false,
  isReviewQuestions: false,
};

const assign =
  <Field extends keyof QuizBaseState>(field: Field) =>
  (state: QuizBaseState, { payload }: PayloadAction<QuizBaseState[Field]>) => {
    state[field] = payload;
  };

export const quizBaseSlice = createSlice({
  name: 'quizBaseState',
  initialState: quizBaseInitialState,
  reducers: {
    toggleIsLoading: assign('isLoading'),
    updateQuizSettings: assign('quizSettings'),
    updateAvailableLanguages: assign('availableLanguages'),
    updateQuizDetails: (state, { payload }: PayloadAction<QuizDetails>) => ({ ...state, ...payload }),
    updateQuizLanguage: assign('quizLanguage'),
    updateViewType: assign('viewType'),
    updateQuizExaminationRoomId: assign('participantRoomId'),
    updateRemainingTimeInSeconds: assign('remainingTimeInSeconds'),
    updateIsMarkAsComplete: assign('isMarkAsComplete'),
    toggleIsReviewQuestions: assign('isReviewQuestions'),
  },
});

export const quizBaseSliceActions = quizBaseSlice.actions;
