import { AppAlert } from '@/components/dialogs/AppAlert';
import { RequestError } from '@/core/http/RequestError';
import { QUIZ_ERROR_CODES } from '@/core/tables/quizErrorCodes';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import type { RemedialModule } from '@/models/quiz/attemptRequests';

/** The words for the two refusals that end the visit. After any other failure the learner can submit again. */
export function finalRefusalOf(error: unknown) {
  const code = error instanceof RequestError ? error.answer.errorCode : undefined;
  if (code === QUIZ_ERROR_CODES.EXHAUSTED_ATTEMPTS) return texts().activity.quiz.quizAttemptsExhausted;
  return code === '' ? texts().common.alert.somethingWentWrong : undefined;
}

const namesOf = (modules: RemedialModule[]) => modules.map(({ name }) => name).join('\n');

export function announceRemedials(modules: RemedialModule[]) {
  const { module, terms } = texts();
  const term = modules.length === 1 ? terms.module : terms.modules;
  AppAlert.show({
    title: module.alert.remedialModule,
    message: `${module.alert.remedialRequiredText} ${term}:\n${namesOf(modules)}`,
  });
}

export function announceRemedialsAfterLastAnswer(modules: RemedialModule[]) {
  const { activity, common } = texts();
  AppAlert.show({
    title: common.infoText,
    message: stringTemplateParser(activity.quiz.failedQuiz, {
      moduleNames: namesOf(modules),
    }),
  });
}
