/*
 * Describes classroom batches and works out who has a place in them. Seats come from two sources:
 * the batch's own count `taken`, for colleagues without an enrolment, and the learners'
 * enrolments, searched through seatIn. availableMode adds up both to tell what a new learner would
 * get. batchAnswer joins that mode, the files, the sessions and the participants, whose places
 * seatOf writes as JSON text.
 */
import type { BatchJson } from '@/models/batch/Batch';

import { elsewhere } from './addresses';
import { attachmentsFor } from './attachments';
import type { Enrolment, Seat } from './enrolments';
import type { Records } from './makeRecords';
import { States } from './modules';
import { Providers } from './partners';
import { UserIds, type User } from './users';

/**
 * Used in two ways: as the mode of a seat that is held, which is CONFIRMED or WAITING, and as the
 * mode on offer to a newcomer, which can also be CLOSED.
 */
export const Modes = { CLOSED: 0, CONFIRMED: 1, WAITING: 2 } as const;
/**
 * PRESENT is 0 and therefore falsy, so compare with these values and don't test an attendance for
 * truth.
 */
export const Attendance = { PRESENT: 0, ABSENT: 1, UNMARKED: 2 } as const;

/** People who take seats but never sign in. */
const colleagues = [
  'Imran Sheikh',
  'Lucie Marchand',
  'Wei Chen',
  'Priya Nair',
  'Jonas Weber',
  'Amara Diallo',
  'Rohit Verma',
];

/** Sent as JSON text. */
export interface BatchMeta {
  venue: string;
  location?: { lat: number; lng: number; locationName: string };
  /** 0 for no limit, of the waiting list too. */
  capacity: number;
  allowWaitList: boolean;
  waitlistCapacity: number;
  registrationClosingDate?: string;
  /** 1: whoever enrols waits until seats are allocated. */
  allowedEnrollmentType?: number;
  costperlearner?: number;
  /** Managers name people for it, who wait until they are given a seat. */
  isNominationBatch?: boolean;
  isUnenrollRestricted?: boolean;
  isPhotoProofRequired?: boolean;
  isStrictAdherence?: boolean;
}

export interface Batch {
  batchId: number;
  moduleId: number;
  batchName: string;
  batchStatus: number;
  batchStartDate?: string;
  batchEndDate?: string;
  meta: BatchMeta;
  sessions: {
    sessionName: string;
    sessionStartDate: string;
    sessionEndDate: string;
    additionalNote?: string;
  }[];
  /** Of its sessions' meetings. */
  provider?: number;
  /**
   * Seats of people who have no enrolment. They count towards the capacity, and batchAnswer lists
   * them under the names in `colleagues`, so at most seven are shown.
   */
  taken: number;
  attachmentIds: number[];
  /** Who helps Tara. */
  assistant?: string;
}

/** The channel, and the provider's id, of a session of an online batch. */
export const classroomChannel = (batchId: number, sessionIndex: number) =>
  `batch-${batchId}-${sessionIndex + 1}`;

/**
 * The second session of batch 1059 is 10592. Ids of neighbouring batches stay apart for up to ten
 * sessions. Attendance is stored by these ids, so changing the order of a batch's sessions moves
 * the marks to other sessions.
 */
export const sessionIdOf = ({ batchId }: Batch, index: number) => batchId * 10 + index + 1;

export const batchInfo = ({
  batchId,
  batchName,
  batchStatus,
  batchStartDate,
  batchEndDate,
  meta,
}: Batch) => ({
  batchId,
  batchName,
  batchStatus,
  batchStartDate,
  batchEndDate,
  batchMetaData: JSON.stringify(meta),
});

/** Of the learner, their place in this batch. */
export const seatIn = (enrolment: Enrolment, batchId: number): Seat | undefined =>
  [enrolment, ...(enrolment.furtherSeats ?? [])].find((seat) => seat.batchId === batchId);

/**
 * The waiting flag alone means an ordinary waiting list; only the batch tells that the learner was
 * named by a manager. Without a batch the answer is false.
 */
export const isNominated = ({ isInWaitlist }: Partial<Seat>, batch?: Batch) =>
  !!isInWaitlist && !!batch?.meta.isNominationBatch;

function logOf({ isAttended, attendedSessionIds = [] }: Partial<Seat>, batch: Batch) {
  // Nobody counts as absent before the batch is completed; until then a missing mark is just
  // unmarked.
  const otherwise = batch.batchStatus === States.COMPLETED ? Attendance.ABSENT : Attendance.UNMARKED;
  const marked = (isPresent?: boolean) => (isPresent ? Attendance.PRESENT : otherwise);
  // Sessions are logged one by one only when at least one was attended. With 13891 attended in the
  // two-session batch 1389, the log says 0 for 13891 and 2 for 13892, and the 2 becomes 1 once the
  // batch is completed.
  const sessionIds = attendedSessionIds.length
    ? batch.sessions.map((_, index) => sessionIdOf(batch, index))
    : [];
  return {
    batchId: batch.batchId,
    attendance: marked(isAttended),
    sessionParticipationLog: sessionIds.map((sessionId) => ({
      sessionId,
      attendance: marked(attendedSessionIds.includes(sessionId)),
    })),
  };
}

/** A learner's places in a module's batches, as the two JSON texts in which the server keeps them. */
export function seatOf(enrolment: Partial<Enrolment>, batch: Batch) {
  // The batch passed in must be the one that the enrolment itself names, since the top-level seat
  // is written under its id. The learner's other seats go into the additional lists.
  const { furtherSeats = [], webhookResponse, isUnlogged, isAttended } = enrolment;
  const metaOf = ({ enrollmentType, isInWaitlist }: Partial<Seat>, batchId: number) => ({
    batchId,
    enrollmentType,
    participantMode: isInWaitlist ? Modes.WAITING : Modes.CONFIRMED,
  });
  const furtherLogs = furtherSeats.map(({ batchId, isAttended }) => ({
    batchId,
    attendance: isAttended ? Attendance.PRESENT : Attendance.UNMARKED,
  }));
  // JSON.stringify leaves out keys that are undefined, so a seat without a webhookResponse or an
  // enrollmentType has no such key in its text. An unlogged enrolment has no participation log
  // until it is marked as attended.
  return {
    metaInfo: JSON.stringify({
      ...metaOf(enrolment, batch.batchId),
      webhookResponse,
      ...(furtherSeats.length > 0 && {
        additionalBatches: furtherSeats.map((seat) => metaOf(seat, seat.batchId!)),
      }),
    }),
    participationLog:
      isUnlogged && !isAttended
        ? undefined
        : JSON.stringify({
            ...logOf(enrolment, batch),
            ...(furtherLogs.length > 0 && { additionalParticipationLogs: furtherLogs }),
          }),
  };
}

/** What a new learner would get. */
export function availableMode({ enrolments }: Records, { batchId, batchStatus, meta, taken }: Batch) {
  if (batchStatus === States.COMPLETED) return Modes.CLOSED;
  // An enrolment without a seat in this batch gives an empty list, which flatMap drops.
  const seats = enrolments.flatMap((enrolment) => seatIn(enrolment, batchId) ?? []);
  const waiting = seats.filter(({ isInWaitlist }) => isInWaitlist).length;
  // People who wait take no seat. With a capacity of 10, 6 taken and 5 enrolled of whom 2 wait, 9
  // seats are used and one is free. A capacity of 0 is never full.
  const isFull = meta.capacity > 0 && taken + seats.length - waiting >= meta.capacity;
  // A batch whose seats are allocated later never confirms at once, however empty it is; it goes
  // on to the waiting list rule below.
  if (!isFull && !meta.allowedEnrollmentType) return Modes.CONFIRMED;
  return meta.allowWaitList ? Modes.WAITING : Modes.CLOSED;
}

export function batchAnswer(records: Records, batch: Batch) {
  const { batchId, moduleId, provider, taken } = batch;
  const { batches, enrolments, modules, users } = records;
  const isOver = batch.batchStatus === States.COMPLETED;
  // The user must exist in the records; an unknown id would make participant throw on undefined.
  const person = (id: number) => participant(users.find(({ userId }) => userId === id)!);

  return {
    ...batchInfo(batch),
    moduleId,
    availableEnrollmentMode: availableMode(records, batch),
    attachments: attachmentsFor(records, batch.attachmentIds),
    batchInstructors: [person(UserIds.tara)],
    batchParticipants: [
      ...colleagues.slice(0, taken).map((participantName, index) => ({
        participantId: 1101 + index,
        participantName,
        ...seatOf({ isAttended: isOver }, batch),
      })),
      ...enrolments.flatMap((entry) => {
        // A learner may sit here by a further seat while the enrolment names another batch. seatOf
        // needs that other batch for the main seat, so it is looked up first, and an enrolment
        // whose own batch isn't found is left out.
        const own = batches.find((each) => each.batchId === entry.batchId);
        return own && seatIn(entry, batchId) ? { ...person(entry.userId), ...seatOf(entry, own) } : [];
      }),
    ],
    iltBatchSessions: batch.sessions.map((session, index) => ({
      ...session,
      moduleSessionRecordId: sessionIdOf(batch, index),
      moduleId,
      batchId,
      ...(provider && {
        liveProviderDetail: {
          providerType: provider,
          providerMeetingId: classroomChannel(batchId, index),
        },
      }),
      ...(provider &&
        provider !== Providers.LIVE_V2 && {
          joinUrl: elsewhere(modules.find((module) => module.moduleId === moduleId)?.name ?? ''),
        }),
    })),
  } satisfies BatchJson;
}

const participant = ({ userId, userName, firstName, lastName, email }: User) => ({
  participantId: userId,
  participantName: `${firstName} ${lastName}`,
  userName,
  emailId: email,
});
