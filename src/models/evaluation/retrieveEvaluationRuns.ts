import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';
import { requestJson } from '@/core/http/requestJson';

interface EvaluationRun {
  evaluationRunId?: number;
}

/** The runs of an evaluation that the user can still answer. */
export async function retrieveEvaluationRuns(evaluationId: number | string) {
  const path = `api/evaluation/getEvaluationRuns?evaluationId=${encodeURIComponent(evaluationId)}`;
  const url = AppConfig.getMicroServiceUrl(AppConfig.MicroServiceTypes.EVALUATIONS, path);
  return objectsIn(await requestJson<EvaluationRun[] | null | undefined>(url));
}
