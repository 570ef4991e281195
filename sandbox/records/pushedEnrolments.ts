/*
 * Finds or creates one person's enrolment in a module's newest id, with a seat in a batch if one
 * is given.
 */
import { availableMode, Modes, type Batch } from './batches';
import { inDays } from './dates';
import { EnrolledBy, type Enrolment } from './enrolments';
import type { Records } from './makeRecords';
import { newestIdOf, type Module } from './modules';

/** Enrols somebody at a manager's word. Whoever is enrolled already only changes the batch. */
export function pushInto(records: Records, userId: number, module: Module, batch?: Batch) {
  const moduleId = newestIdOf(module);
  // Without a batch this is undefined, and both the assign and the spread below then add nothing,
  // so an enrolment that is already there stays as it was.
  const seat = batch && {
    batchId: batch.batchId,
    isInWaitlist: availableMode(records, batch) === Modes.WAITING,
  };
  const present = records.enrolments.find((each) => each.userId === userId && each.moduleId === moduleId);
  if (present) return void Object.assign(present, seat);
  const enrolment: Enrolment = {
    userId,
    moduleId,
    enrollmentType: EnrolledBy.PUSH,
    enrolledOn: inDays(0),
    isMandatory: false,
    completionPercentage: 0,
    ...seat,
  };
  records.enrolments.push(enrolment);
}
