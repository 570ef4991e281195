import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';
import { requestJson } from '@/core/http/requestJson';
import type { Sent } from '@/models/module/ModuleJson';

/** Something that the user is asked to answer or judge. */
export type PendingEvaluation = Sent<{
  evaluationId: number;
  evaluationRunId: number;
  evaluationName: string;
  /** One of `EvaluationTypes`. */
  evaluationType: number;
  evaluationCategory: number;
  evaluationEndDate: string;
  isMandatory: boolean;
  evaluationStatus: number;
  /** How many answers are saved. */
  completedStatus: number;
}>;

export type EvaluationDetail = PendingEvaluation &
  Sent<{
    completedOn: string;
    /** The round in which the feedback is collected. */
    evaluationRunName: string;
    /** The people whom it is about. */
    evaluateeDetails: Sent<{
      evaluateeUserId: number;
      evaluateeUserName: string;
      evaluateeProfilePic: string;
    }>[];
  }>;

async function retrieveList<Item extends object>(path: string, signal?: AbortSignal) {
  const url = AppConfig.getMicroServiceUrl(AppConfig.MicroServiceTypes.EVALUATIONS, `api/evaluation/${path}`);
  return objectsIn(await requestJson<Item[] | null>(url, { signal }));
}

export const retrieveMyPendingEvaluations = (signal?: AbortSignal) =>
  retrieveList<PendingEvaluation>('getMyPendingEvaluations', signal);

export function retrieveCompletedStandaloneSurveys(pageLimit: number, offset: number, signal?: AbortSignal) {
  const query = `pageLimit=${pageLimit}&offset=${offset}`;
  return retrieveList<EvaluationDetail>(`getMyCompletedStandaloneEvaluations?${query}`, signal);
}

/** The whole list in one answer. */
export function retrieveMyEvaluationDetails(type: number, category: number, signal?: AbortSignal) {
  const query = `evaluationType=${type}&evaluationCategory=${category}&orderByType=asc`;
  return retrieveList<EvaluationDetail>(`getMyEvaluationDetails?${query}`, signal);
}
