import type { QuizProgressRecord } from '@/models/quiz/QuizProgressRecord';
import type { QuizQuestionAnswer } from '@/models/quiz/QuizQuestionAnswer';
import type { QuizSettings } from '@/models/quiz/QuizSettings';
import type { QuizViewMode } from '@/models/quiz/QuizViewMode';

/** One learner's go at a quiz. It is never changed: each step makes a new one. Times are milliseconds. */
export interface Attempt {
  quizSettings: QuizSettings;
  /** Those before it. */
  attemptCount: number;
  quizViewMode: QuizViewMode;
  /** Apart from the mode: a self-revealing quiz goes on showing its questions once it is accepted. */
  submission: 'none' | 'sending' | 'failed' | 'accepted';
  /** The module knows that the activity is done. */
  isCompleted: boolean;

  quizQuestionAnswers: QuizQuestionAnswer[];
  responseQuestionList: QuizProgressRecord['responseQuestionList'];
  /** From 0. */
  currentQuestionNumber: number;

  /** 0 when the quiz has no clock; at least 1 when it has one. */
  timeLeft: number;
  /** The start of the answering time that the server hasn't been told of. */
  answeringTimeStamp: number;
}
