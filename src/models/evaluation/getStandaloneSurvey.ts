import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';
import { requestJson } from '@/core/http/requestJson';
import { EvaluationTypes } from '@/models/codes/evaluationCodes';
import type { Sent } from '@/models/module/ModuleJson';

/** Something that the user is asked to answer or judge. */
export type PendingEvaluation = Sent<{
  evaluationId: number | string;
  evaluationRunId: number | string;
  evaluationName: string;
  /** One of `EvaluationTypes`. */
  evaluationType: number;
  evaluationEndDate: string;
  isMandatory: boolean;
}>;

/** The user's open surveys in the server's order. Feedback on people is no survey, even where it is mandatory. */
export async function getStandaloneSurvey() {
  const answer = await requestJson<PendingEvaluation[] | null>(
    AppConfig.getMicroServiceUrl(
      AppConfig.MicroServiceTypes.EVALUATIONS,
      'api/evaluation/getMyPendingEvaluations',
    ),
  );
  const surveys = objectsIn(answer).filter(
    ({ evaluationType }) => evaluationType !== EvaluationTypes.FEEDBACK_360_DEGREE,
  );
  return {
    mandatorySurveys: surveys.filter(({ isMandatory }) => isMandatory),
    optionalSurveys: surveys.filter(({ isMandatory }) => isMandatory !== true),
  };
}
