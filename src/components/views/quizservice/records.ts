export const QuestionType = { SingleSelection: 1, MultipleSelection: 2, Ai: 3 } as const;

/** When a quiz reveals its answers. */
export const RevealAnswer = { Default: 0, AfterEveryQuestion: 1, OnCompletingQuiz: 2 } as const;

export interface QuizServiceSettings {
  markCompletionOnPassing: boolean;
  numberOfAttemptsAllowed: number;
  /** 0 without a limit. */
  timeLimitMinutes: number;
  allQuestionsMandatory: boolean;
  /** Tells only whether an answer was right or wrong. */
  revealAnswersForCorrect: boolean;
  /** Tells the right answers. */
  revealAnswersForAll: boolean;
  doNotPublishResults: boolean;
  /** A value of `RevealAnswer`. */
  revealQuestionType?: number;
  allowForwardNavigation: boolean;
  customInstructions: string | null;
  addCustomInstructions: boolean;
  passCriteria: number;
}

export interface QuizAnswerOption {
  optionNumber: number;
  /** HTML. */
  text: string;
  imageUrl?: string | null;
  isActive?: boolean;
  /** Null until the service has told it. */
  isCorrect?: boolean | null;
}

export interface QuizServiceQuestion {
  questionId: string;
  /** A value of `QuestionType`. */
  type: number;
  /** HTML. */
  text: string;
  imageUrl?: string | null;
  answers: QuizAnswerOption[];
  chosenAnswerIdsByLearner?: number[] | null;
  answerExplanation?: string | null;
  /** Added by the store. */
  sectionInfo?: Omit<QuizSection, 'questions'>;
}

export interface QuizSection {
  sectionId: string;
  title: string;
  questions: QuizServiceQuestion[];
}

export interface QuizData {
  settings: QuizServiceSettings;
  sections: QuizSection[];
  remainTimeInSeconds: number;
}

interface LearnerState {
  quizId: string;
  answerIds: number[];
  /** Where the attempt stands. */
  questionId: string;
  captureTime: string;
  participantRoomId: string;
  expiredTime: string;
  sectionId: string;
}

interface QuestionConcept {
  questionId: string;
  answers?: QuizAnswerOption[] | null;
  answerExplanation?: string | null;
}

export interface AnswerSaveResponse {
  isSuccess: boolean;
  questionConcept?: QuestionConcept | null;
}

/** One attempt's score. */
export interface QuizScoreSummary {
  isMainScoreRate?: boolean;
  /** No boolean where the quiz has no pass mark. */
  isPassed?: boolean | null;
  scoreRate?: number;
  score?: number;
  maxScore?: number;
  totalQuestions?: number;
  correctCount?: number;
  incorrectCount?: number;
  unansweredCount?: number;
  correctScore?: number;
  wrongScore?: number;
}

export interface SubmitAllResponse extends AnswerSaveResponse {
  leftAttempts: number;
  summaryResult: QuizScoreSummary[];
  visibilityOfReAttemptButton: boolean;
  visibilityOfReviewButton: boolean;
  quizData: QuizData | null;
  learnerState: LearnerState | null;
  errorDetails: unknown;
  quizStatus: number;
}

export interface ProcessingStatus {
  /** The quiz is being taken in another session. */
  isProcessing: boolean;
  /** This session has an attempt to resume. */
  isStarting: boolean;
  lastQuizResult: SubmitAllResponse | null;
}

export type StartQuizResponse =
  { isProcessing: true } | { isProcessing: false; quizData: QuizData; learnerState: LearnerState };

export interface QuizInstructionsConfig {
  /** HTML. */
  customInstruction: string | null;
  quizLimitMinutes: number;
  sectionSummary: { name: string; totalQuestion: number }[];
  totalSection: number;
  totalQuestion: number;
  /** Submitted answers are final. */
  isShowSubmittedInstruction: boolean;
}

export const mainScoreOf = ({ summaryResult }: SubmitAllResponse): QuizScoreSummary | undefined =>
  summaryResult?.find((summary) => summary.isMainScoreRate);

/** Whether a result completes the activity. Where its quiz keeps its settings to itself, only a pass surely does. */
export const isCompletedBy = (result: SubmitAllResponse, settings = result.quizData?.settings) =>
  (settings && !settings.markCompletionOnPassing) || mainScoreOf(result)?.isPassed === true;
