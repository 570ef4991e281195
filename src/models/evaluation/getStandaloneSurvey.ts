import { EvaluationTypes } from '@/models/codes/evaluationCodes';

import { retrieveMyPendingEvaluations } from './myEvaluations';

/** The user's open surveys in the server's order. Feedback on people is no survey, even where it is mandatory. */
export async function getStandaloneSurvey(signal?: AbortSignal) {
  const pending = await retrieveMyPendingEvaluations(signal);
  const surveys = pending.filter(
    ({ evaluationType }) => evaluationType !== EvaluationTypes.FEEDBACK_360_DEGREE,
  );
  return {
    mandatorySurveys: surveys.filter(({ isMandatory }) => isMandatory),
    optionalSurveys: surveys.filter(({ isMandatory }) => isMandatory !== true),
  };
}
