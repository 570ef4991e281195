import { makeArtifacts } from './artifacts';
import { makeAttachments } from './attachments';
import { makeBatches } from './batches';
import { makeCatalogue } from './catalogue/makeCatalogue';
import { makeProgress } from './catalogue/makeProgress';
import { makeLanguageLayers } from './languageLayers';
import { makeLearnerSkills, makeSkillAssessments } from './learnerSkills';
import { makeNotifications } from './notifications';
import { makeOrganisation } from './organisation';
import type { Session } from './sessions';
import { makeSkills } from './skills';
import { makeUserDefinedFields } from './userDefinedFields';
import { makeUsers } from './users';

export type Records = ReturnType<typeof makeRecords>;

/** All that the sandbox knows, made anew at every reset. A new kind of record is one more line here. */
export const makeRecords = ({ modules, activities } = makeCatalogue()) => ({
  organisation: makeOrganisation(),
  /** The paths that have moved to the modular application, by db pointer. */
  modularApis: { acme: { allowedApis: ['api/module/{moduleId}/details'] } } as Record<
    string,
    { allowedApis: string[] }
  >,
  languageLayers: makeLanguageLayers(),
  users: makeUsers(),
  sessions: [] as Session[],
  userDefinedFields: makeUserDefinedFields(),
  skills: makeSkills(),
  learnerSkills: makeLearnerSkills(),
  skillAssessments: makeSkillAssessments(),
  modules,
  activities,
  ...makeProgress(activities),
  batches: makeBatches(),
  artifacts: makeArtifacts(),
  approvalRequests: [] as { userId: number; moduleId: number; batchId: number; requestedById: number }[],
  /** The live sessions that an order has started, by module id. */
  runningSessions: new Map<number, { end(): void }>(),
  notifications: makeNotifications(modules),
  attachments: makeAttachments(),
});
