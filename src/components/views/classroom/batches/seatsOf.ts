import { moment } from '@/core/base/dates';
import { texts } from '@/language/texts';
import type { Batch } from '@/models/batch/Batch';
import { ParticipantMode } from '@/models/codes/enrolmentTypes';

/** The room in a batch, as the rules of enrolment speak of it. */
export interface Room {
  /** A new learner would go on the waiting list. */
  isWaiting: boolean;
  isFull: boolean;
  /** Infinity without a limit. */
  freeSeats: number;
  /** Infinity without a limit. */
  freeWaitingPlaces: number;
  isRegistrationClosed: boolean;
  /** There is a closing date, and it lies ahead. */
  closesLater: boolean;
}

export function roomIn(batch: Batch): Room {
  const { capacity, waitlistCapacity, registrationClosingDate } = batch;
  const placesLeft = (limit: number, mode: number) =>
    Number(limit) > 0 ? limit - batch.getParticipantsInMode(mode).length : Infinity;
  const isWaiting = batch.availableEnrollmentMode === ParticipantMode.WAITING;
  const freeSeats = placesLeft(capacity, ParticipantMode.CONFIRMED);
  const closing = registrationClosingDate ? moment(registrationClosingDate) : undefined;
  return {
    isWaiting,
    isFull: !isWaiting && freeSeats <= 0,
    freeSeats,
    freeWaitingPlaces: placesLeft(waitlistCapacity, ParticipantMode.WAITING),
    isRegistrationClosed: !!closing?.isBefore(),
    closesLater: !!closing?.isAfter(),
  };
}

interface Seats {
  heading: string;
  value: string;
  /** How many may still wait; nothing where nobody need to. */
  waitlist?: string;
}

/** What the card says of them. Managers fill a nomination batch, so that it says nothing. */
export function seatsOf(batch: Batch): Seats | undefined {
  if (batch.isNominationBatch) return undefined;
  const { module } = texts();
  const { isWaiting, freeSeats, freeWaitingPlaces, isRegistrationClosed } = roomIn(batch);
  const none = { heading: '', value: module.noSeatsAvailableLabel };
  const countOf = (places: number) => (places === Infinity ? module.unlimitedText : String(places));

  if (isRegistrationClosed) return none;
  if (!isWaiting && freeSeats > 0) return { heading: module.seatsAvailableLabel, value: countOf(freeSeats) };
  if (freeWaitingPlaces <= 0 || (!isWaiting && !batch.allowWaitList)) return none;
  const isAllocatedLater = isWaiting && batch.allowedEnrollmentType === 1;
  return {
    heading: module.seatsHeadingLabel,
    value: isAllocatedLater ? module.seatsPendingAllocation : module.seatsFull,
    waitlist: countOf(freeWaitingPlaces),
  };
}
