import type { ModuleJson, ModuleMeta, PreRequisiteModule } from '@/models/module/ModuleJson';

export const ModuleTypes = { SELFPACED: 1, LIVE: 2, MOOC: 3, CLASSROOM: 4, ARTIFACT: 5, OJT: 8 } as const;

/** A live module is a draft until it has been held. Only a batch is ever completed. */
export const States = { DRAFT: 1, PUBLISHED: 2, COMPLETED: 3 } as const;

/** A module as the catalogue holds it, in the server's field names, but for the last two. */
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
}

export const moduleAnswer = ({ needsApproval, refusal, ...module }: Module) =>
  ({ ...module, metaInformation: JSON.stringify(module.metaInformation) }) satisfies ModuleJson;
