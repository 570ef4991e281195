import type { JsonObject } from '@/core/base/json';
import type { LearnerModuleJson, Sent } from '@/models/module/ModuleJson';

export const COACHING_SKILL_CLASSIFICATION = { STRENGTH: 'strength', OPPORTUNITY: 'opportunity' } as const;

/** What acceptance does to a suggested module that the coachee has begun already. */
export const SELECTED_ACTION = { RESET: true, SKIP: false } as const;

export const ACTION_TYPE = { COACHING: 1 } as const;

export type CoachingSession = Sent<{
  /** 0 in a new coaching. */
  coachingId: number;
  coachUserId: number;
  coacheeUserId: number;
  isLive: boolean;
  coachingReasonId: number;
  /** In UTC. */
  coachingDate: string;
  resetModuleProgress: boolean;
  /** False for a draft. */
  isPublished: boolean;
  coachingTextFeedback: string;
  coachingStrength: string;
  coachingOpportunity: string;
  isCoachingAccepted: boolean;
  isCompleted: boolean;
  hasViewed: boolean;
  lastUpdated: string;
}>;

export type CoachingAttachment = Sent<{
  coachingId: number;
  attachmentUrl: string;
  /** Where it can be played or shown. */
  consumableUrl: string;
  /** New ones have none. */
  coachingAttachmentId: number;
}>;

export type CoachingModuleMapping = Sent<{
  coachingId: number;
  moduleId: number;
  skillId: number;
  /** The KPI that the module serves; none for one that the coach added by hand. */
  metricId: number;
  metricName: string;
  /** The coachee has begun with it since the coaching was accepted. */
  hasEnrolled: boolean;
}>;

export type CoachingSkillMapping = Sent<{
  coachingId: number;
  skillId: number;
  skillName: string;
  coachingSkillClassification: (typeof COACHING_SKILL_CLASSIFICATION)[keyof typeof COACHING_SKILL_CLASSIFICATION];
}>;

/** The members that this app doesn't know go back to the server as they came. */
export type CoachingRecord = Sent<{
  coachingId: number;
  session: CoachingSession;
  attachments: CoachingAttachment[];
  moduleMapping: CoachingModuleMapping[];
  skillMapping: CoachingSkillMapping[];
  mappingMetricIds: number[];
}>;

export type CoachingReason = Sent<{ coachingReasonId: number; coachingReasonValue: string }>;

/** Tells the metrics service that a score has been acted on. */
export interface MetricAction {
  userId: number;
  isActionTaken: true;
  actionType: number;
  /** The coaching's id. */
  actionRecordId: number;
  metricId?: number[];
  metricTimeStampId?: number;
}

/** A suggested module as it stands for the coachee. */
export type CoachingModuleInfo = LearnerModuleJson;

export type CoachingModuleDescription = Sent<{ moduleId: number; description: string }>;

/** A module of a skill, as the server's search finds it. */
export type SkillModule = LearnerModuleJson & Sent<{ moduleName: string }>;

export type AssignedSkill = Sent<{ skillId: number; skillName: string; name: string }> & JsonObject;

/** The person whom a coaching screen is about, as its opener knows them: sometimes only by their id. */
export type ReporteeItem = { userId: number } & Sent<{ userName: string; userImageUrl: string }>;
