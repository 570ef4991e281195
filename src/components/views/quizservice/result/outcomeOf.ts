import { mainScoreOf, type SubmitAllResponse } from '@/components/views/quizservice/records';

/** What the result view says of an attempt. `score` is missing where the quiz doesn't publish one. */
export function outcomeOf(result: SubmitAllResponse) {
  const main = mainScoreOf(result);
  const score = result.quizData?.settings?.doNotPublishResults ? undefined : main;
  // Of the published score only: else the circle's colour and the sound would give a hidden verdict away.
  const isFail = score?.isPassed === false;

  if (!score) return { score, isFail, title: 'thankYouMessage' } as const;
  if (isFail) return { score, isFail, title: 'failQuiz' } as const;
  return { score, isFail, title: score.isPassed === true ? 'passedQuiz' : 'congratulations' } as const;
}
