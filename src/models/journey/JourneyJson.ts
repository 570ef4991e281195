import type { DateValue } from '@/core/base/dates';
import type { JsonObject } from '@/core/base/json';
import type { ModuleJson, Sent } from '@/models/module/ModuleJson';

/** What a journey's meta text holds. Each member that it shares with the record replaces the record's. */
export interface JourneyMeta extends JsonObject {
  isIdap?: boolean;
  isPushedJourney?: boolean;
  assignmentType?: number;
  assignmentFlow?: number;
  surveyId?: string | number | null;
  syncedToEvaluations?: unknown;
  isCertificateAvailable?: boolean;
  selectedCertificateDesign?: number;
  isPublished?: boolean;
}

/** What the learner's own meta text holds. */
export interface JourneyUserMeta extends JsonObject {
  /** The answers to the journey's survey. */
  webhookResponse?: unknown;
  evaluationRuns?: {
    launchDay: number;
    evaluations?: { evaluationId: number; evaluationRunId: number }[] | null;
  }[];
}

/** One step of a journey, which names a record in the list of its kind. */
export interface LearningItemEntry {
  /** Of an artifact, a text. */
  id: number | string;
  /** One of `LearningItemType`. */
  learningItemType: number;
  /** Days after the journey's publication. */
  launchDay?: number;
  mandatoryId?: number | string | null;
}

/** Surveys and 360-degree evaluations. The server's record is the item itself. */
export interface JourneyEvaluation {
  learningItemType: number;
  evaluationId: number;
  /** 0 until the evaluation is assigned to the learner. */
  evaluationRunId?: number;
  evaluationName?: string;
  evaluationCategory?: number;
  evaluationType?: number;
  evaluationDueDate?: string | null;
  mandatoryId?: number | string;
  journeyId?: number;
  launchDay?: number;
  completedStatus?: number;
  evaluationStatus?: number;
  isCompleted?: boolean;
  /** JSON text: how many are to answer, and how many did. */
  userCompletion?: string | null;
  /** The journey's, which the server wants back when it assigns the evaluation. */
  journeyUserMeta?: string | null;
}

/** Training at work, as the journey lists it beside its entry. */
export type JourneyTrainingJson = JourneyModuleJson & { ojtId: number; ojtName: string };

export type JourneyModuleJson = ModuleJson &
  Sent<{
    id: number;
    journeyModuleKey: number;
    sequenceNumber: number;
    batchStartDate: string | DateValue;
    batchEndDate: string | DateValue;
    batchIdForClassroom: number;
    imageUrl: string;
    /** JSON text, with `order` and `batchId`. */
    metaData: string | JsonObject;
    isAssigned: boolean;
    isEnrolled: boolean;
    learnerStatus: number;
    order: number;
    completedOn: string;
    startedOn: string;
    enrolledOn: string;
    dueDate: string | DateValue;
    batchStatus: number;
    participantBatchStatus: number;
    isLiveAttended: boolean;
    moduleState: number;
    /** JSON text, with `isNominationBatch`. */
    batchMeta: string | JsonObject;
    currUserCompletion: number;
    launchDay: number;
    learningItemType: number;
  }>;

/** An entry of `modules` or `artifacts`. An artifact has a text as `id`, and spells some members its own way. */
export type JourneyLearningItemJson = Sent<{
  id: number | string;
  title: string;
  name: string;
  imageUrl: string;
  image_url: string;
  moduleType: number;
  learningHoursCompleted: number;
  learningItemType: number;
  launchDay: number;
  skillId: number;
  skillName: string;
  skills: string[];
  completedOn: string;
  isComplete: boolean;
  isCompleted: boolean;
  completionPercentage: number;
  percentageCompletion: number;
  startedOn: string;
  enrolledOn: string;
  dueDate: string;
  isEnrolled: boolean;
  sourceImageUrl: string;
  currUserCompletion: number;
  moduleState: number;
  cumulativeTimeSpent: number;
}>;

/** A journey as any of the server's journey requests describes it. */
export type JourneyJson = Sent<{
  journeyId: number;
  journeyName: string;
  journeyDescription: string;
  status: number;
  journeyMonth: number;
  durationDays: number;
  journeyDays: number;
  managerComments: { isLearner?: boolean; comments?: string }[];
  moduleCollection: (JourneyModuleJson & { orderNo?: number })[];
  completedPercentage: number;
  journeyStatus: number;
  enrollmentType: number;
  moduleCount: number;
  learnerName: string;
  anticipatedStartDate: string | DateValue;
  isIdap: boolean;
  isPushedJourney: boolean;
  assignmentType: number;
  assignmentFlow: number;
  journeyType: number;
  userSurveyUrl: string;
  journeyUserMetaData: string;
  journeyUserMeta: string;
  syncedToEvaluations: unknown;
  selectedCertificateDesign: number;
  isCertificateAvailable: boolean;
  currentUserCompletion: number;
  /** JSON text, under one of two spellings. */
  journeyMetaData: string;
  journeyMetadata: string;
  publishedOn: string;
  learningItems: LearningItemEntry[];
  modules: JourneyModuleJson[];
  artifacts: JourneyLearningItemJson[];
  evaluations: JourneyEvaluation[];
  ojts: JourneyTrainingJson[];
  /** Of an adaptive journey, in hours. */
  targetLearningHours: number;
  completedLearningHours: number;
  scorecardId: number;
  /** JSON text, with `isMobileViewEnabled`. */
  scorecardMetaData: string;
  points: number;
}>;
