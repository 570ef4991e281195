import { AppConfig } from '@/core/AppConfig';
import { objectsIn } from '@/core/base/json';
import { doWithout } from '@/core/http/doWithout';
import { RequestError, requestJson, requestText } from '@/core/http/requestJson';
import type { SkillAssessmentStatus } from '@/models/codes/skillAssessmentCodes';
import type { SortOrder } from '@/models/codes/sortKeys';
import type { AssessmentSkillEntry } from '@/models/skillAssessment/AssessmentSkillEntry';

import type { SkillLevel } from './skillLevels';

export type AssessmentStatus = keyof typeof SkillAssessmentStatus;

/** What a reportee asks of their manager: a level for each of some skills. */
export interface ReporteeAssessmentRequest {
  id: string | number;
  reporteeDisplayName?: string | null;
  status: AssessmentStatus;
  requestedOn?: string | null;
  skillAssessmentGroupId: string | number;
}

export interface RequestQuery {
  pageSize: number;
  orderBy: string;
  orderByType: SortOrder;
  /** The server takes exactly three, of which one may be empty. */
  statuses: readonly [string, string, string];
}

interface ManagerRatingUpdate {
  skillAssessmentGroupId: string | number;
  status: AssessmentStatus;
  assessmentResponsesToUpdate: SkillLevel[];
}

const urlOf = (path: string) =>
  AppConfig.getMicroServiceUrl(AppConfig.MicroServiceTypes.LXP_SKILL_SERVICE, `v1/skill-assessments/${path}`);

// The id may come from a notification.
const groupUrl = (groupId: string | number) =>
  urlOf(`groups/${encodeURIComponent(groupId)}/reportee-assessments`);

/** A manager's side of the skill assessments. Each call rejects when it fails. */
export const ReporteeSkillAssessments = {
  /** The first `pageSize` requests. An answer without a body means none. */
  async getPendingRequest({ pageSize, orderBy, orderByType, statuses }: RequestQuery, signal?: AbortSignal) {
    const status = statuses.map((each) => `&assessmentStatus=${each}`).join('');
    const query = `pageSize=${pageSize}&orderBy=${orderBy}&orderByType=${orderByType}${status}`;
    const answer = await requestJson<{ items?: ReporteeAssessmentRequest[] } | null | undefined>(
      urlOf(`reportees?${query}&continuationToken=null&skillAssessmentGroupIds=null`),
      { signal },
    );
    if (answer === null) throw new RequestError('unreadable');
    return objectsIn(answer?.items);
  },

  /** The skills of a request. An answer without a body means none. */
  async getManagerRatingForReportee(groupId: string | number, signal?: AbortSignal) {
    const answer = await requestJson<AssessmentSkillEntry[] | null | undefined>(groupUrl(groupId), {
      signal,
    });
    if (answer === null) throw new RequestError('unreadable');
    return objectsIn(answer);
  },

  setManagerRatingForReportee: (update: ManagerRatingUpdate) =>
    requestText(groupUrl(update.skillAssessmentGroupId), { method: 'POST', body: update }),

  /** Never rejects: any failure means no. */
  getIsRequestAvailableForManager: (signal: AbortSignal) =>
    requestText(urlOf('reportees/pending'), { method: 'HEAD', signal }).then(
      () => true,
      doWithout(signal, false),
    ),
};
