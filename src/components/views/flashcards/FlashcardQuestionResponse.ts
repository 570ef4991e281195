import { objectsIn, parseJson } from '@/core/base/json';
import type { Sent } from '@/models/module/ModuleJson';

import {
  type Answer,
  computeScore,
  type FlashcardQuestionConfig,
  isCorrect,
} from './FlashcardQuestionConfig';

export const ANSWER_STATE = { OPEN: 1, ANSWERED: 2, TIMED_OUT: 3 } as const;

interface Attempt {
  answerState: number;
  isCorrect: boolean;
  score: number;
  /** Milliseconds on the card. */
  timeSpent: number;
  /** An `Answer` as JSON text. */
  answer: string;
}

/** The learner's response to a question, and as it stands the body of its save. */
export interface FlashcardQuestionResponse extends Attempt {
  pastAttemptsCount: number;
  /** Oldest first. */
  pastAttempts: Attempt[];
}

export const readQuestionResponse = (json: Sent<FlashcardQuestionResponse>): FlashcardQuestionResponse => ({
  answerState: json.answerState || ANSWER_STATE.OPEN,
  isCorrect: json.isCorrect || false,
  score: json.score || 0,
  timeSpent: json.timeSpent || 0,
  answer: json.answer || '',
  pastAttemptsCount: json.pastAttemptsCount || 0,
  pastAttempts: objectsIn(json.pastAttempts),
});

/** A question whose time ran out is answered too. */
export const isAnswered = ({ answerState }: FlashcardQuestionResponse) => answerState !== ANSWER_STATE.OPEN;

export function getAnswer({ answer }: FlashcardQuestionResponse): Answer {
  const stored = parseJson<unknown>(answer, undefined);
  if (Array.isArray(stored)) return stored;
  return answer ? [answer] : [];
}

export const reattemptsLeft = (config: FlashcardQuestionConfig, response: FlashcardQuestionResponse) =>
  Math.max(0, config.reattemptCount - response.pastAttemptsCount);

export interface Submission {
  /** The open response that it closes. */
  response: FlashcardQuestionResponse;
  answer: Answer;
  isTimedOut?: boolean;
}

/** A time-out is never right and keeps no answer, but what was chosen at that moment decides its points. */
export function respond(
  config: FlashcardQuestionConfig,
  { response, answer, isTimedOut }: Submission,
  timeSpent: number,
): FlashcardQuestionResponse {
  const outcome = isTimedOut
    ? { answerState: ANSWER_STATE.TIMED_OUT, isCorrect: false }
    : {
        answerState: ANSWER_STATE.ANSWERED,
        isCorrect: isCorrect(config, answer),
        answer: JSON.stringify(answer),
      };
  return { ...response, ...outcome, score: computeScore(config, answer), timeSpent };
}

/** Open again, with the attempt moved into the history. */
export const performReattempt = ({
  pastAttemptsCount,
  pastAttempts,
  ...attempt
}: FlashcardQuestionResponse) =>
  readQuestionResponse({
    pastAttemptsCount: pastAttemptsCount + 1,
    pastAttempts: [...pastAttempts, attempt],
  });

/** Open for the last time: the attempts that the learner gives up go into the history empty. */
export function giveUpReattempts(config: FlashcardQuestionConfig, response: FlashcardQuestionResponse) {
  let last = response;
  while (reattemptsLeft(config, last) > 0) last = performReattempt(last);
  return last;
}
