import { parseObject } from '@/core/base/json';
import { texts } from '@/language/texts';
import type { Batch } from '@/models/batch/Batch';
import { getBatchAudienceMeta } from '@/models/batch/getBatchAudienceMeta';
import { EnrollmentStatus, ParticipantMode } from '@/models/codes/enrolmentTypes';
import { JourneyEnrollmentType } from '@/models/codes/journeyStatus';
import { ModuleStates } from '@/models/codes/moduleStates';
import type { Module } from '@/models/module/Module';
import type { EnrollStatus } from '@/models/module/ModuleDetailsViewContext';

import { roomIn } from './seatsOf';

/** Where the learner stands among the batches of a module. */
export interface Standing {
  module: Module;
  userId: number | undefined;
  hasReportees: boolean;
  enrollStatus: EnrollStatus;
  /** The batch whose enrolment runs or has just ended. */
  batchToEnroll: number | undefined;
  /** As the host has loaded it; 0 for none. */
  enrolledBatchId: number;
  /** Changed by each enrolment, before the host has loaded anything. */
  enrolledBatchIds: readonly number[];
  isFromNotification: boolean;
  isJourneyMode: boolean;
  journeyEnrollmentType: number;
}

type Label =
  | 'enrollNow'
  | 'registrationClosed'
  | 'waitListYourself'
  | 'enrollAsWaitListed'
  | 'learnNow'
  | 'enrollingText'
  | 'pleaseWaitText'
  | 'registerYourself'
  | 'nominated'
  | 'nominationsClosed'
  | 'batchYetToBeFinalized'
  | 'pendingApproval'
  | 'none';

export interface BatchAction {
  label: Label;
  look: 'enrol' | 'waitlist' | 'closed' | 'muted';
  /** A button without one only tells. */
  press?: 'enrol' | 'open';
  isDisabled: boolean;
  offersReportees: boolean;
  offersDecline: boolean;
}

const CLOSED = { label: 'registrationClosed', look: 'closed', press: undefined } as const;
const WAITLIST = { label: 'waitListYourself', look: 'waitlist', press: 'enrol' } as const;
const WAITLISTED = { label: 'enrollAsWaitListed', look: 'waitlist', press: undefined } as const;
const LEARN = { label: 'learnNow', look: 'enrol', press: 'open' } as const;
const PLEASE_WAIT = { label: 'pleaseWaitText', look: 'muted', press: undefined } as const;

/** The one button of a batch. The rules run in order, and each changes only what it names. */
export function batchActionOf(batch: Batch, standing: Standing, isApprovalPending = false): BatchAction {
  const { module, enrollStatus } = standing;
  const { isWaiting, isFull, freeWaitingPlaces, isRegistrationClosed, closesLater } = roomIn(batch);
  const { isNominationBatch } = batch;
  const isWaitlistFull = freeWaitingPlaces <= 0;
  const isEnrollingHere = standing.batchToEnroll === batch.batchId;
  const isEnrolledHere = standing.enrolledBatchIds.includes(batch.batchId);
  const isOnServer = enrollStatus === EnrollmentStatus.ENROLLING_ON_SERVER;
  const isAddingSkill = enrollStatus === EnrollmentStatus.ENROLLING_TO_NEW_SKILL;

  const action: BatchAction = {
    label: 'enrollNow',
    look: 'enrol',
    press: 'enrol',
    isDisabled: isOnServer,
    offersReportees: standing.hasReportees,
    offersDecline: false,
  };
  const set = (changes: Partial<BatchAction>) => void Object.assign(action, changes);

  if (isNominationBatch || isRegistrationClosed) set({ offersReportees: false });
  if (
    !batch.availableEnrollmentMode ||
    batch.isCompleted() ||
    (isFull && (!batch.allowWaitList || isWaitlistFull)) ||
    (isWaiting && isWaitlistFull)
  )
    set({ ...CLOSED, offersReportees: false });
  else if (isWaiting || (isFull && closesLater)) set(WAITLIST);

  if (isEnrolledHere) set(isWaitlisted(batch, standing) ? WAITLISTED : LEARN);
  else {
    if (isWaiting) set(WAITLIST);
    if (isRegistrationClosed) set({ ...CLOSED, offersReportees: false });
    if (isEnrollingHere && isOnServer) set({ label: 'enrollingText', look: 'enrol', press: undefined });
    if (isEnrollingHere && isAddingSkill) set(PLEASE_WAIT);
    if (isEnrollingHere && enrollStatus === EnrollmentStatus.COMPLETED)
      set(isWaiting || !batch.batchStartDate || !batch.batchEndDate ? WAITLISTED : LEARN);
  }

  if (isNominationBatch) {
    const told = { look: 'muted', press: undefined, offersDecline: false } as const;
    set({ label: 'registerYourself', offersDecline: standing.isFromNotification });
    if (standing.enrolledBatchId === batch.batchId) set({ ...told, label: 'nominated' });
    if (isEnrollingHere && (isOnServer || isAddingSkill)) set({ ...told, label: 'pleaseWaitText' });
    if (isRegistrationClosed || isWaitlistFull)
      set({ ...told, label: 'nominationsClosed', isDisabled: true, offersReportees: false });
    if (module.isEnrolledAlready) set({ ...told, label: 'none', isDisabled: true });
  }

  const told = { look: 'muted', press: undefined, isDisabled: true } as const;
  if (batch.batchStatus === ModuleStates.DRAFT) set({ ...told, label: 'batchYetToBeFinalized' });
  if (isApprovalPending) set({ ...told, label: 'pendingApproval' });
  return action;
}

/** Of a learner who is enrolled in the batch: whether they still wait for a seat. */
function isWaitlisted(batch: Batch, { module, userId }: Standing) {
  const { batchId, batchParticipants, availableEnrollmentMode } = batch;
  const seat = getBatchAudienceMeta(module.audienceMeta, batchId);
  if (seat) return seat.participantMode !== ParticipantMode.CONFIRMED;
  // Once the learner has moved, the module tells only of the batch that they left.
  const own = batchParticipants.find(({ participantId }) => participantId === userId);
  return (own?.modeIn(batchId) || availableEnrollmentMode) === ParticipantMode.WAITING;
}

/** Whoever has a batch sees the button of another one only where they may move there. */
export function isActionHidden(batch: Batch, standing: Standing) {
  const { module, userId, enrolledBatchId, enrolledBatchIds } = standing;
  if (module.authorUserId === userId || !enrolledBatchId || enrolledBatchIds.includes(batch.batchId))
    return false;
  if (parseObject(module.batchInfo?.batchMetaData)?.isNominationBatch) return false;

  const isOwnChoice = module.isUserSelfEnrolledToModule();
  const mayChoose =
    !!module.discoverabilityData.isSelfEnrollmentAllowed ||
    (standing.isJourneyMode && standing.journeyEnrollmentType === JourneyEnrollmentType.SELF_ENROLLABLE) ||
    (module.isMappedUnderJourney && isOwnChoice);
  return !(mayChoose && !module.isUserPresentInModule() && (isOwnChoice || batch.isCompleted()));
}

export function labelText(label: Label) {
  if (label === 'none') return '';
  const { module, activity } = texts();
  return label === 'pendingApproval' ? activity.quiz.faceCapture.pendingApproval : module[label];
}
