import { isProctored } from '@/models/quiz/proctoringRequests';
import type { QuizQuestionAnswer } from '@/models/quiz/QuizQuestionAnswer';
import { QuizViewMode } from '@/models/quiz/QuizViewMode';
import type { QuizParticipantData } from '@/models/quiz/retrieveQuizForParticipant';

import type { Attempt } from './Attempt';
import { allowedTime, completesActivity, isAnswering, isPerQuestion, isTimed } from './attemptRules';

/** Taken off the clock on each return, so that leaving to look an answer up isn't free. */
const COST_OF_RETURNING = 15_000;
/** In a stored record 0 means that no clock has run, which would give the whole time back. */
const RUN_OUT = 1;

export const isCompletedAtLoad = ({ viewStatus, quizQuestionAnswers, quizSettings }: QuizParticipantData) =>
  viewStatus === QuizViewMode.SUBMITTED && completesActivity(quizQuestionAnswers, quizSettings);

/** The save that was to complete the activity may have been lost: its module then still lists it as open. */
export function openAttempt(quiz: QuizParticipantData, now: number, isListedAsCompleted: boolean): Attempt {
  const { quizSettings, quizQuestionAnswers, viewStatus } = quiz;
  const needsPrompt = viewStatus === QuizViewMode.NOT_STARTED && isProctored(quizSettings);
  return {
    quizSettings,
    attemptCount: quiz.attemptCount,
    quizViewMode: needsPrompt ? QuizViewMode.PROCTORED : viewStatus,
    submission: viewStatus === QuizViewMode.SUBMITTED ? 'accepted' : 'none',
    isCompleted: isListedAsCompleted && isCompletedAtLoad(quiz),
    quizQuestionAnswers,
    responseQuestionList: quiz.quizResponseToSave.responseQuestionList,
    currentQuestionNumber: Math.max(0, Math.min(quiz.currentQuestionNumber, quizQuestionAnswers.length) - 1),
    timeLeft: startingTime(quiz),
    answeringTimeStamp: now,
  };
}

function startingTime({ quizSettings, TimeLeftToComplete: stored }: QuizParticipantData) {
  if (!stored || !isTimed(quizSettings)) return allowedTime(quizSettings);
  return stored > COST_OF_RETURNING ? stored - COST_OF_RETURNING : Math.max(RUN_OUT, stored);
}

export const withMode = (attempt: Attempt, quizViewMode: QuizViewMode): Attempt => ({
  ...attempt,
  quizViewMode,
});

export const startAnswering = (attempt: Attempt, now: number): Attempt => ({
  ...attempt,
  quizViewMode: QuizViewMode.ANSWERING,
  answeringTimeStamp: now,
});

/** The report, and a review from it, begin at the first question. */
export const openReport = (attempt: Attempt): Attempt =>
  attempt.submission === 'accepted'
    ? { ...attempt, quizViewMode: QuizViewMode.SUBMITTED, currentQuestionNumber: 0 }
    : attempt;

/** A tap on an option, from 1, of the question at `index`. A tap on a chosen option takes it back. */
export function changeSelectedAnswer(attempt: Attempt, option: number, index: number): Attempt {
  const question = attempt.quizQuestionAnswers[index];
  if (!question || !isAnswering(attempt)) return attempt;
  if (isPerQuestion(attempt.quizSettings) && question.isAnswerSaved()) return attempt;

  const kept = question.doesQuestionHaveMultipleCorrectAnswers() ? question.getParticipantAnswers() : [];
  const answers = question.checkIfParticipantAnswered(option)
    ? kept.filter((each) => each !== option)
    : [...kept, option];
  return {
    ...withQuestion(attempt, index, question.copyWith({ participantAnswerData: { answers } })),
    responseQuestionList: replaced(attempt.responseQuestionList, index, {
      questionNumber: question.questionNo,
      participantAnswers: answers,
    }),
  };
}

export const moveTo = (attempt: Attempt, index: number): Attempt =>
  attempt.quizQuestionAnswers[index] && index !== attempt.currentQuestionNumber
    ? { ...attempt, currentQuestionNumber: index }
    : attempt;

export const withTimeLeft = (attempt: Attempt, timeLeft: number): Attempt => ({
  ...attempt,
  timeLeft: Math.max(RUN_OUT, timeLeft),
});

/** Hands in the current question's answer, which reveals it in a self-revealing quiz. */
export function handInAnswer(attempt: Attempt): Attempt {
  const index = attempt.currentQuestionNumber;
  const question = attempt.quizQuestionAnswers[index];
  if (!question?.isAnswered() || question.isAnswerSaved() || !isAnswering(attempt)) return attempt;
  return withQuestion(attempt, index, question.copyWith({ participantAnswerSaved: true }));
}

/** Marks the answers, for the pass rule and the report. */
export const beginSubmission = (attempt: Attempt): Attempt => ({
  ...attempt,
  submission: 'sending',
  quizQuestionAnswers: attempt.quizQuestionAnswers.map((each) =>
    each.copyWith({ isCorrect: each.isRight(true) }),
  ),
});

export const failSubmission = (attempt: Attempt): Attempt => ({ ...attempt, submission: 'failed' });

export const acceptSubmission = (attempt: Attempt): Attempt => ({
  ...attempt,
  submission: 'accepted',
  quizQuestionAnswers: attempt.quizQuestionAnswers.map((each) =>
    each.copyWith({ participantAnswerSaved: each.isAnswerSaved() || each.isAnswered() }),
  ),
});

const withQuestion = (attempt: Attempt, index: number, question: QuizQuestionAnswer): Attempt => ({
  ...attempt,
  quizQuestionAnswers: replaced(attempt.quizQuestionAnswers, index, question),
});

const replaced = <T>(list: T[], index: number, item: T) =>
  list.map((each, at) => (at === index ? item : each));
