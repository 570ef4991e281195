import type { JsonObject } from '@/core/base/json';

export interface Person {
  firstName?: string;
  lastName?: string;
}

/** The details of a notification. Which members it has depends on the event type. */
export interface EventData extends JsonObject, Person {
  skillImageUrl?: string;
  moduleId?: number | string;
  moduleName?: string;
  status?: unknown;
  isReminder?: boolean;
  dueDate?: string;
  scheduledDate?: string;
  activityType?: number | string;
  /** Who has commented, replied or submitted. */
  names?: Person[];
  /** The server's spelling. 1 is the ordinary feed. */
  buzzpostTypeId?: number | string;
  buzzTypeName?: string;
  buzzPostText?: string;
  idapStatus?: number;
  /** Who changed a development plan: 1 for the reportee. */
  updatedUserType?: number;
  skillAssessmentGroupId?: number | string;
  reporteeDisplayName?: string;
}

export const wasUpdatedByReportee = (data: EventData) => data.updatedUserType === 1;
