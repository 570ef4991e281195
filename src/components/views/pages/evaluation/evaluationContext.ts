import { pageContext } from '@/components/webpage/pageContext';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { LocalStorage } from '@/core/storage/LocalStorage';
import { getAvailableLanguagesForEvaluations } from '@/language/languages';

import type { PeopleEvaluationParams } from '@/components/views/pages/pageRoutes';

/** The answer to the page's request: who answers which evaluation, under the page's own field names. */
export async function evaluationContext(params: PeopleEvaluationParams) {
  const { postMessageType: type, evaluationId, evaluationRunId, evaluationName = '' } = params;
  const { evaluationCategory = 0, isContentSurvey = false, isRadOvizuzClient, skill } = params;
  const languageKey = await LocalStorage.getItem<string>(LocalStorage.keys.keyLanguage);
  const { accessToken, terminologyInfoString, userId, user } = pageContext();

  const context = {
    availableLanguages: JSON.stringify(getAvailableLanguagesForEvaluations()),
    accessToken,
    languageKey: languageKey ?? null,
    terminologyInfoString,
    evaluatorUserId: userId,
    userId,
    evaluationMicroServiceAPIUrl: AppConfig.getMicroServiceUrl(AppConfig.MicroServiceTypes.EVALUATIONS, ''),
    userName: `${user.firstName} ${user.lastName}`,
    canUseTovrinFont: AppConfig.canUseTovrinFont(),
    evaluationName,
    evaluationRunId: 0,
    userCompletion: params.userCompletion && JSON.stringify(params.userCompletion),
    ...(isRadOvizuzClient && { skill, isRadOvizuzClient }),
    ...(!!evaluationId && !!evaluationRunId && { evaluationId, evaluationRunId }),
    ...(type === 'survey-learner-response' && { isContentSurvey }),
  };
  if (type !== 'evaluation-data-response') return { type, surveyLearnerData: context };
  const isFrontlineUsecase = ApplicationConfiguration.isFrontlineUsecaseEnabled;
  return { type, evaluationData: { categoryId: evaluationCategory, isFrontlineUsecase, ...context } };
}
