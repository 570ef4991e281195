import type { DateValue } from '@/core/base/dates';
import type { JsonObject } from '@/core/base/json';
import type { Activity, ActivityJson } from '@/models/activity/Activity';

/** The server leaves out any member, or sends null for it. */
export type Sent<Members> = { [Name in keyof Members]?: Members[Name] | null };

export interface PreRequisiteModule {
  moduleId: number;
  name: string;
  moduleType?: number;
}

export interface ModuleAttribute {
  attributeId?: number;
  attributeName?: string | null;
  /** JSON text, with `isPrivate`. */
  attributeMeta?: string | null;
  attributeValue?: string | null;
}

export interface DiscoverabilityData {
  moduleTags?: unknown[];
  moduleAttributeValues?: ModuleAttribute[];
  udfValues?: unknown[];
  isSelfEnrollmentAllowed?: boolean;
}

/** The learner's batch of a classroom module. */
export interface BatchInfo {
  batchId: number;
  batchName?: string;
  batchStartDate?: string;
  batchEndDate?: string;
  batchStatus?: number;
  attachments?: JsonObject[];
  /** JSON text. */
  batchMetaData?: string | null;
}

/** Each version of a module is a module of its own. */
export interface ModuleVersionEntry {
  versionNumber: number;
  versionName: string;
  moduleId: number;
}

/** What `metaInformation` holds. Screens read further keys of their own. */
export interface ModuleMeta extends JsonObject {
  surveyId?: string;
  isSurveyEnabled?: boolean;
  /** The survey's page. */
  previewUrl?: string;
  moduleCourseType?: number;
  isCertificateAvailable?: boolean;
  selectedTheme?: number;
  isCertificateTrack?: boolean;
  maintainSequence?: boolean;
  scheduledDate?: string;
  /** In minutes. */
  sessionDuration?: number;
  meetingEndTime?: string;
  recordSession?: boolean;
  isRecordingAvailable?: boolean;
  isFixedDueDate?: boolean;
  versionSetting?: { isVersionEnabled?: boolean };
  /** The server's spelling. */
  mobileCompatability?: boolean;
  learnerCount?: number;
  sessionPresenterId?: number;
  sessionPresenterUserName?: string;
  sessionPresenterName?: string;
}

/** A module as the server describes it, or as another record does. */
export type ModuleJson = Sent<{
  moduleId: number;
  moduleType: number;
  lessonId: number;
  estimatedTime: number;
  authorUserId: number;
  authorName: string;
  name: string;
  description: string;
  state: number;
  publishDate: string | DateValue;
  moduleDueDate: string | DateValue;
  moduleImageUrl: string;
  moduleTypeImageUrl: string;
  autoPublish: boolean;
  activityCount: number;
  activities: (ActivityJson | Activity)[];
  metaInformation: string;
  preRequisiteModules: PreRequisiteModule[];
  skillId: number;
  skillName: string;
  programName: string;
  enrollmentType: number;
  isCompleted: boolean;
  isCertificateAvailable: boolean;
  selectedTheme: number;
  maintainSequence: boolean;
  completionPercentage: number;
  completionDueDate: string;
  audienceMeta: string;
  participationLog: string;
  isRecordingAvailable: boolean;
  matchedActivityName: string;
  isEnrolledAlready: boolean;
  isEnrolledInSkill: boolean;
  skillCompetencyLevel: number;
  allCompetencyLevels: unknown[];
  mentorId: number;
  completedLearnersCount: number;
  allLearnersCount: number;
  moduleCourseType: number;
  moocPartnerId: number;
  moocCourseProviderName: string;
  enrollmentUrl: string;
  discoverabilityData: DiscoverabilityData;
  batchInfo: BatchInfo;
  moduleBatches: JsonObject[];
  isComplete: boolean;
  isMandatory: boolean;
  isAccessible: boolean;
  isInWaitlist: boolean;
  sharableLink: string;
  rating: number;
  modulePrice: number;
  moduleCost: number;
  isCertificateTrack: boolean;
  evaluationRunId: number;
  evaluationId: number;
  evaluationName: string;
  isMappedUnderJourney: boolean;
  versionNumber: number;
}>;

export type LearnerModuleJson = ModuleJson &
  Sent<{
    enrolledAlready: boolean;
    completedOn: string | DateValue;
    peersCount: number;
    peersAheadCount: number;
    entityType: number | string;
    activityIdToTrigger: number;
    liveModuleAttendanceStatus: number;
    canViewReplay: boolean;
    providerMeta: string | JsonObject;
    moduleCompletionPoints: JsonObject;
    moocModuleId: number;
    providerName: string;
    isHostedModule: boolean;
    startedOn: string;
    missedOn: string;
    versionDetail: Partial<ModuleVersionEntry>;
    /** Newest first. */
    versionList: ModuleVersionEntry[];
    classRoomBatches: { batchId: number; batchName?: string | null }[];
  }>;
