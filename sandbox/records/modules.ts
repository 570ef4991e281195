import type {
  DiscoverabilityData,
  ModuleJson,
  ModuleMeta,
  PreRequisiteModule,
} from '@/models/module/ModuleJson';

import { partners } from './partners';

export const ModuleTypes = { SELFPACED: 1, LIVE: 2, MOOC: 3, CLASSROOM: 4, ARTIFACT: 5, OJT: 8 } as const;

/** A live module is a draft until it has been held. Only a batch is ever completed. */
export const States = { DRAFT: 1, PUBLISHED: 2, COMPLETED: 3 } as const;

/** A module as the catalogue holds it, in the server's field names, but for those after `metaInformation`. */
export interface Module {
  moduleId: number;
  moduleType: number;
  name: string;
  description: string;
  /** In minutes. */
  estimatedTime: number;
  activityCount: number;
  skillId: number;
  skillName: string;
  programName: string;
  state: number;
  authorUserId: number;
  authorName: string;
  publishDate: string;
  moduleImageUrl?: string;
  completedLearnersCount?: number;
  rating?: number;
  modulePrice?: number;
  /** The price again, as the approval workflow is told it. */
  moduleCost?: number;
  discoverabilityData?: DiscoverabilityData;
  preRequisiteModules?: PreRequisiteModule[];
  lessonId?: number;
  moocPartnerId?: number;
  moocCourseProviderName?: string;
  enrollmentUrl?: string;
  /** Sent as JSON text. */
  metaInformation: ModuleMeta;
  /** Enrolment waits for the learner's manager. */
  needsApproval?: boolean;
  /** Why the organisation's webhook turns every enrolment down. */
  refusal?: string;
  /** The description as its author formatted it, in HTML. */
  about?: string;
  /** The evaluation that is asked for at its end. */
  feedbackId?: number;
  /** Who is enrolled in the newest version may open them all. */
  version?: { versionNumber: number; versionName: string; newestId: number };
  /** No longer open to anybody. */
  isWithdrawn?: boolean;
  /** Can be taken only through its journey. */
  isLockedInJourney?: boolean;
  /** The number that a hosted course has in its partner's own catalogue. */
  idAtPartner?: number;
}

/** The id under which a module's learners are enrolled. */
export const newestIdOf = ({ moduleId, version }: Module) => version?.newestId ?? moduleId;

export const isHosted = ({ moocPartnerId }: Module) => moocPartnerId === partners.hosted.partnerId;

export const moduleAnswer = ({
  needsApproval,
  refusal,
  about,
  feedbackId,
  version,
  isWithdrawn,
  isLockedInJourney,
  idAtPartner,
  ...module
}: Module) => ({ ...module, metaInformation: JSON.stringify(module.metaInformation) }) satisfies ModuleJson;
