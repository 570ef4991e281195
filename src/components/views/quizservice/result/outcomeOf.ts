import { mainScoreOf, type SubmitAllResponse } from '@/components/views/quizservice/records';

/** What the result view says of an attempt. `score` is missing where the quiz doesn't publish one. */
export function outcomeOf(result: SubmitAllResponse) {
  const main = mainScoreOf(result);
  const score = result.quizData?.settings?.doNotPublishResults ? undefined : main;
  const isFail = main?.isPassed === false;

  if (!score) return { score, isFail, title: 'thankYouMessage' } as const;
  if (isFail) return { score, isFail, title: 'failQuiz' } as const;
  return { score, isFail, title: score.isPassed === true ? 'passedQuiz' : 'congratulations' } as const;
}
