import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { texts } from '@/language/texts';
import { isProctored } from '@/models/quiz/proctoringRequests';
import { NO_TIME_LIMIT, type QuizSettings } from '@/models/quiz/QuizSettings';
import { AppImages } from '@/theme/AppImages';

/** What the learner should know before the clock runs. */
export function instructionRows(settings: QuizSettings, loadedQuestions: number, hasSeveralAnswers: boolean) {
  const { activity, artifact } = texts();
  const { quiz } = activity;
  const count = settings.getNumberOfQuestionsToLaunch(loadedQuestions);
  const minutes = settings.getAllowedDuration();
  const time = `${minutes} ${minutes === 1 ? artifact.minText : artifact.minsText}`;
  const rules = [
    hasSeveralAnswers && ApplicationConfiguration.isMultiSelectQuizEnabled && quiz.moreThanOneAnswerQuestion,
    settings.shouldRevealExplanationByQuestion && quiz.selfRevealingQuiz,
    isProctored(settings) && quiz.proctoredPromptTitle,
  ];

  return [
    { glyph: AppImages.quizSVG, text: `${count} ${count === 1 ? activity.question : activity.question_n}` },
    { glyph: AppImages.time2SVG, text: minutes === NO_TIME_LIMIT ? quiz.unlimited : time },
    ...rules.flatMap((text) => (text ? [{ glyph: AppImages.quizSVG, text }] : [])),
  ];
}
