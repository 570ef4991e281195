import type { LearnerModuleJson } from '@/models/module/ModuleJson';

import { surveyUrl } from './addresses';
import { batchInfo, isNominated, seatOf, type Batch } from './batches';
import { inDays } from './dates';
import type { Records } from './makeRecords';
import { moduleAnswer, ModuleTypes, newestIdOf, States, type Module } from './modules';
import type { User } from './users';

export const EnrolledBy = { PUSH: 1, SELF: 2 } as const;

/** A place in a classroom's batch. */
export interface Seat {
  batchId?: number;
  enrollmentType: number;
  isInWaitlist?: boolean;
  /** Of a live module too. */
  isAttended?: boolean;
  attendedSessionIds?: number[];
}

/** One learner's place in one module, in the server's field names. */
export interface Enrolment extends Seat {
  userId: number;
  moduleId: number;
  enrolledOn: string;
  isMandatory: boolean;
  completionPercentage: number;
  completionDueDate?: string;
  lastAccessedOn?: string;
  completedOn?: string;
  /** In other batches of the same module. */
  furtherSeats?: Seat[];
  /** The server keeps no attendance of this learner until it is marked. */
  isUnlogged?: boolean;
  /** Of a live module: its recording has been shared with this learner. */
  isRecordingAvailable?: boolean;
  /** What the form's provider reported when the module's survey was answered. Sent in `audienceMeta`. */
  webhookResponse?: string;
  /** What it took from the wallet. */
  pricePaid?: number;
  /** What completing it put into the wallet. */
  rewardPoint?: number;
}

export interface ApprovalRequest {
  userId: number;
  moduleId: number;
  batchId: number;
  requestedById: number;
  requestedOn: string;
  /** The module's name, then "~" and the batch's, as the asking app wrote them. */
  entityName?: string;
  /** Missing until the learner's manager has decided. */
  isApproved?: boolean;
}

export const findApprovalRequest = (
  { approvalRequests }: Records,
  userId: number,
  moduleId: number,
  isWanted: (request: ApprovalRequest) => boolean,
) =>
  approvalRequests.find(
    (request) => request.userId === userId && request.moduleId === moduleId && isWanted(request),
  );

/** Somebody without a manager has nobody to ask. */
export const awaitsApproval = (records: Records, user: User, moduleId: number) =>
  !!user.managerId && !findApprovalRequest(records, user.userId, moduleId, ({ isApproved }) => !!isApproved);

export type LearnerModule = Module & Enrolment & { batch?: Batch };

/** The modules that a user is enrolled in, each with the user's own progress. */
export function learnerModules({ modules, enrolments, batches }: Records, { userId }: User): LearnerModule[] {
  const modulesById = new Map(modules.map((module) => [module.moduleId, module]));
  const own = enrolments.filter((entry) => entry.userId === userId);
  const completedIds = new Set(own.filter((entry) => entry.completedOn).map((entry) => entry.moduleId));
  return own.flatMap((entry) => {
    const module = modulesById.get(entry.moduleId);
    const batch = entry.batchId ? batches.find(({ batchId }) => batchId === entry.batchId) : undefined;
    // A learner is told only of the prerequisites that are still pending.
    const preRequisiteModules = module?.preRequisiteModules?.filter(
      ({ moduleId }) => !completedIds.has(moduleId),
    );
    return module ? { ...module, ...entry, batch, preRequisiteModules } : [];
  });
}

/** A session that has been held is no longer to do, whether the learner came or not. */
export const isHeld = ({ moduleType, state, batch }: Module & { batch?: Batch }) =>
  moduleType === ModuleTypes.LIVE ? state !== States.DRAFT : batch?.batchStatus === States.COMPLETED;

/** Every module as a list would send it to this user: with their progress, where they are enrolled. */
export function catalogueAnswer(records: Records, user: User) {
  const own = new Map(
    learnerModules(records, user).map((module) => [module.moduleId, learnerModuleAnswer(module)]),
  );
  return records.modules
    .filter((module) => newestIdOf(module) === module.moduleId)
    .map((module) => own.get(module.moduleId) ?? offerAnswer(records, user, module));
}

export const hasSkill = ({ learnerSkills }: Records, user: User, skillId: number) =>
  learnerSkills.some((held) => held.userId === user.userId && held.skillId === skillId);

/** A module for somebody who isn't enrolled in it. */
export const offerAnswer = (records: Records, user: User, module: Module) => ({
  ...moduleAnswer(module),
  isEnrolledAlready: false,
  isEnrolledInSkill: hasSkill(records, user, module.skillId),
});

export const isLocked = ({ metaInformation, completionDueDate, completedOn }: LearnerModule) =>
  !!metaInformation.isDueLockNeeded && !completedOn && !!completionDueDate && completionDueDate < inDays(0);

/** The whole record of a module, with one learner's place in it. */
export function learnerModuleAnswer(place: LearnerModule) {
  const { batch, batchId, webhookResponse, furtherSeats, isUnlogged, isAttended, ...inModule } = place;
  const { attendedSessionIds, pricePaid, rewardPoint, userId, enrolledOn, lastAccessedOn, ...module } =
    inModule;
  const seat = batch && seatOf(place, batch);
  const { metaInformation, enrollmentType } = module;
  const previewUrl = metaInformation.surveyId ? surveyUrl(metaInformation.surveyId, userId) : undefined;
  return {
    ...moduleAnswer({ ...module, metaInformation: { ...metaInformation, previewUrl } }),
    isEnrolledAlready: !isNominated(place, batch),
    // Whoever is enrolled in a module has its skill too.
    isEnrolledInSkill: true,
    isCompleted: module.completedOn !== undefined,
    isComplete: module.completedOn !== undefined,
    isAccessible: !isLocked(place),
    moduleDueDate: module.completionDueDate,
    startedOn: lastAccessedOn,
    batchInfo: batch && batchInfo(batch),
    audienceMeta: seat?.metaInfo ?? JSON.stringify({ enrollmentType, batchId: 0, webhookResponse }),
    participationLog: seat?.participationLog,
  } satisfies LearnerModuleJson;
}

/** What the learner's own lists tell of a module: enough for its card, and to open it by its id. */
const LISTED = [
  ...['moduleId', 'moduleType', 'lessonId', 'name', 'description', 'state', 'publishDate', 'moduleImageUrl'],
  ...['skillId', 'skillName', 'isMandatory', 'isAccessible', 'preRequisiteModules', 'metaInformation'],
  ...['activityCount', 'completedLearnersCount', 'completionPercentage', 'moduleDueDate', 'startedOn'],
  ...['completedOn', 'isComplete', 'isRecordingAvailable', 'enrollmentType', 'isInWaitlist', 'batchInfo'],
  ...['audienceMeta', 'participationLog', 'moocPartnerId', 'providerName', 'enrollmentUrl'],
];

/** These fields of a longer record. What it lacks is sent as null. */
export const shortRecord = (record: object, names: string[]) =>
  Object.fromEntries(names.map((name) => [name, (record as Record<string, unknown>)[name] ?? null]));

export const listedAnswer = (place: LearnerModule) =>
  shortRecord({ ...learnerModuleAnswer(place), providerName: place.moocCourseProviderName }, LISTED);
