import type { LearnerModuleJson } from '@/models/module/ModuleJson';

import { batchInfo, seatOf, type Batch } from './batches';
import { inDays } from './dates';
import type { Records } from './makeRecords';
import { moduleAnswer, ModuleTypes, States, type Module } from './modules';
import type { User } from './users';

export const EnrolledBy = { PUSH: 1, SELF: 2 } as const;

/** One learner's place in one module, in the server's field names. */
export interface Enrolment {
  userId: number;
  moduleId: number;
  enrollmentType: number;
  enrolledOn: string;
  isMandatory: boolean;
  completionPercentage: number;
  completionDueDate?: string;
  lastAccessedOn?: string;
  completedOn?: string;
  /** Of a classroom module. */
  batchId?: number;
  isInWaitlist?: boolean;
  /** Of a classroom or live module. */
  isAttended?: boolean;
  /** Of a live module: its recording has been shared with this learner. */
  isRecordingAvailable?: boolean;
}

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
  return records.modules.map((module) => own.get(module.moduleId) ?? moduleAnswer(module));
}

const isLocked = ({ metaInformation, completionDueDate, completedOn }: LearnerModule) =>
  !!metaInformation.isDueLockNeeded && !completedOn && !!completionDueDate && completionDueDate < inDays(0);

export function learnerModuleAnswer({ batch, ...module }: LearnerModule) {
  const seat = batch && seatOf(module, batch);
  return {
    ...moduleAnswer(module),
    isEnrolledAlready: true,
    // Whoever is enrolled in a module has its skill too.
    isEnrolledInSkill: true,
    isCompleted: module.completedOn !== undefined,
    isComplete: module.completedOn !== undefined,
    isAccessible: !isLocked(module),
    moduleDueDate: module.completionDueDate,
    startedOn: module.lastAccessedOn,
    batchInfo: batch && batchInfo(batch),
    audienceMeta: seat?.metaInfo,
    participationLog: seat?.participationLog,
  } satisfies LearnerModuleJson;
}
