import { twoDecimals } from '@/core/base/twoDecimals';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { ProctoredIdentityResult } from '@/models/quiz/proctoringRequests';
import type { QuizQuestionAnswer } from '@/models/quiz/QuizQuestionAnswer';
import { LEVEL_INDEXES, QuizScoreBreakdown } from '@/models/quiz/QuizScoreBreakdown';
import type { QuizSettings } from '@/models/quiz/QuizSettings';

export interface SubmittedQuiz {
  quizQuestionAnswers: QuizQuestionAnswer[];
  quizSettings: QuizSettings;
  attemptCount: number;
  hasUserPassed: boolean;
  /** The server allows the answers to be shown. */
  isRevealed: boolean;
}

/** What the learner may do next. Whoever can try again doesn't get to see the right answers first. */
export function resultOffers({ quizSettings: settings, hasUserPassed, ...quiz }: SubmittedQuiz) {
  const { participantScore, totalScore } = new QuizScoreBreakdown(quiz.quizQuestionAnswers, settings);
  const isToBeatScore = hasUserPassed && settings.isReattemptToBeatScore;
  const canReattempt =
    settings.isReattemptAllowed(quiz.attemptCount) &&
    (!hasUserPassed || isToBeatScore) &&
    participantScore !== totalScore;
  const canReview = settings.isRevealCorrectnessOfOption || (quiz.isRevealed && !canReattempt);
  return { canReattempt, canReview, isToBeatScore };
}

export function getReAttemptButtonTitle(
  { quizSettings, attemptCount }: SubmittedQuiz,
  isToBeatScore: boolean,
) {
  const { quiz } = texts().activity;
  if (quizSettings.reattemptsAllowed < 0) return isToBeatScore ? quiz.beatScoreText : quiz.reAttempt;
  const left = quizSettings.reattemptsAllowed - attemptCount;
  return stringTemplateParser(isToBeatScore ? quiz.beatCountLeft : quiz.reAttemptCount, {
    reAttemptCount: left,
    label: left === 1 ? quiz.attempt_1 : quiz.attempt_n,
  });
}

/** A reviewer's word goes before the machine's. */
export function identityVerdict({
  modifiedResult,
  identityResult,
  identityResultScore,
}: ProctoredIdentityResult) {
  const verdict = (text: string, isGood: boolean, isBad: boolean) =>
    ({ text, color: isGood ? 'SUCCESS' : isBad ? 'ALERT' : 'WARNING' }) as const;
  if (modifiedResult) return verdict(modifiedResult, modifiedResult === 'Pass', modifiedResult === 'Fail');
  const score = identityResultScore ?? 0;
  return identityResult ? verdict(identityResult, score >= 0.7, score < 0.5) : undefined;
}

/** Sections in the order of their first question, but those named by whole numbers first, as an object keeps them. */
export function getScoreBreakupSectionLevels(questions: QuizQuestionAnswer[], settings: QuizSettings) {
  const sections: Record<string, QuizQuestionAnswer[]> = Object.create(null);
  for (const question of questions) (sections[question.getSectionName()] ??= []).push(question);

  return Object.entries(sections).map(([sectionName, own]) => {
    const score = new QuizScoreBreakdown(own, settings);
    const levels = LEVEL_INDEXES.filter((index) => score.QuestionsInLevel[index]).map((index) => ({
      name: score.getDifficultyLevelText(index + 1),
      answered: score.getDifficultyLevelTotalCount(index),
      points: score.getDifficultyLevelScore(index),
      right: score.getDifficultyLevelRightCount(index),
      wrong: score.getDifficultyLevelWrongCount(index),
      skipped: score.getDifficultyLevelUnAnsweredQuestions(index),
    }));
    return { sectionName, levels };
  });
}

/** At most two decimals, and a minus that stays in front in right-to-left languages. */
export function signedNumber(value: number) {
  const rounded = twoDecimals(value);
  return rounded < 0 ? `\u200e${rounded}` : String(rounded);
}
