import { makeCatalogue } from '../records/catalogue/makeCatalogue';
import { quizModules } from '../records/catalogue/quizModules';
import { firstWrongOption } from './Question';
import { questionsOf } from './questionsOf';

/** For orders and the log: the quiz service's save has no name of its own. */
export const SERVICE_SAVE = /quiz-learners\/[\da-f-]{36}$/;

/** For stops and tests: what a quiz asks, and an option to press for a right and for a wrong answer. */
export function quizTexts(activityId: number, language?: string) {
  const activities = [...makeCatalogue().activities, ...quizModules().flatMap((entry) => entry.activities)];
  const activity = activities.find((each) => each.activityId === activityId);
  if (!activity) throw new Error(`The sandbox has no activity ${activityId}.`);
  return questionsOf(activity, language).map((question) => {
    const options = question.options.map(({ text }) => text);
    return {
      question: question.text,
      options,
      rightAnswers: question.rightAnswers,
      right: options[(question.rightAnswers[0] ?? 1) - 1]!,
      wrong: options[firstWrongOption(question) - 1]!,
      explanation: question.explanation?.text ?? '',
    };
  });
}
