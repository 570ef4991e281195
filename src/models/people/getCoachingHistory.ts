import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';
import { RequestError, requestJson } from '@/core/http/requestJson';
import type { Sent } from '@/models/module/ModuleJson';

export type CoachingHistoryItem = Sent<{
  coachingId: number;
  coacheeUserId: number;
  coachUserName: string;
  coachProfilePic: string;
  /** In UTC. */
  coachingDate: string;
  coachingTextFeedback: string;
  coachingStrength: string;
  coachingOpportunity: string;
  resetModuleProgress: boolean;
  hasViewed: boolean;
  isCoachingAccepted: boolean;
  isCompleted: boolean;
}>;

export const ANY_COACH = 0;

/** The coachings that a person has been given. An empty answer is a failure: "none" comes as an empty list. */
export async function getCoachingHistory(coachId: number, coacheeId: number, isDraftOnly: boolean) {
  const url = AppConfig.getMicroServiceUrl(
    AppConfig.MicroServiceTypes.COACHING,
    `api/coaching/getAll?coachId=${coachId}&coacheeId=${coacheeId}&isDraftOnly=${isDraftOnly}`,
  );
  const answer = await requestJson<CoachingHistoryItem[] | undefined>(url);
  if (!Array.isArray(answer)) throw new RequestError('unreadable', { status: 200 }, url);
  return objectsIn(answer);
}
