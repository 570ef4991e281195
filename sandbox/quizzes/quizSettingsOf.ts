import type { Activity } from '../records/activities';

/** What a quiz's author has chosen, of either kind. It stands in the activity's `metaInformation`. */
export interface QuizChoices {
  /** In minutes; -1 for no limit. */
  allowedDuration: number;
  /** In percent; empty for no pass mark. */
  passCriteria: number | '';
  /** -1 for unlimited. */
  reattemptsAllowed: number;

  // Of a classic quiz
  allowOnlyForwardNavigation?: boolean;
  allowPartialSubmission?: boolean;
  canHideResults?: boolean;
  isPassNeeded?: boolean;
  isProctoredQuiz?: boolean;
  isReattemptToBeatScore?: boolean;
  isRevealCorrectnessOfOption?: boolean;
  isRevealed?: boolean;
  markingScheme?: ReturnType<typeof markingScheme>;
  remedialModuleIds?: number[];
  /** The questions are mixed anew at each load. */
  shouldJumbleQuestion?: boolean;
  shouldRevealExplanationByQuestion?: boolean;
  shouldRevelExplanation?: boolean;

  // Of a quiz of the quiz service
  allQuestionsMandatory?: boolean;
  customInstructions?: string;
  doNotPublishResults?: boolean;
  languages?: string[];
  markCompletionOnPassing?: boolean;
  /** What a wrong answer costs. */
  penalty?: number;
  revealAnswersForAll?: boolean;
  revealAnswersForCorrect?: boolean;
  /** 0 never, 1 after every question, 2 after the submission. */
  revealQuestionType?: number;
}

/** Points for a right answer by level, and what a wrong one costs. That travels as a positive number. */
export const markingScheme = (points: number[], negativePoints = 0) =>
  ['Easy', 'Medium', 'Difficult'].map((difficultyLevelName, index) => ({
    difficultyLevelId: index + 1,
    difficultyLevelName,
    positivePoints: points[index] ?? 0,
    negativePoints,
  }));

export const quizSettingsOf = ({ metaInformation = '{}' }: Pick<Activity, 'metaInformation'>) =>
  JSON.parse(metaInformation) as QuizChoices;

export const withSettings = <Quiz extends Pick<Activity, 'metaInformation'>>(
  quiz: Quiz,
  changes: Partial<QuizChoices>,
) => ({ ...quiz, metaInformation: JSON.stringify({ ...quizSettingsOf(quiz), ...changes }) });
