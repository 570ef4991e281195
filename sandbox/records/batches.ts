import type { BatchJson } from '@/models/batch/Batch';

import { onDayAt } from './dates';
import type { Enrolment } from './enrolments';
import type { Records } from './makeRecords';
import { States } from './modules';
import { Providers } from './partners';
import { UserIds, type User } from './users';

const Modes = { CLOSED: 0, CONFIRMED: 1, WAITING: 2 } as const;
const Attendance = { PRESENT: 0, ABSENT: 1, UNMARKED: 2 } as const;

export const ONLINE = 'Online';
const ACADEMY = 'Acme Academy, Room 2, Pune';
const DEPOT = 'North Depot Workshop, Delhi';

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

interface Plan {
  venue: string;
  /** A session on each of these days from today. */
  days: number[];
  hours: [from: number, to: number];
  capacity: number;
  /** How many seats colleagues have taken. */
  taken: number;
  /** Managers name people for it, who wait until they are given a seat. */
  isNominationBatch?: boolean;
}

/** The batches of module 105 are 1051, 1052 and so on. */
function batch(
  batchId: number,
  batchName: string,
  { venue, days, hours: [from, to], capacity, taken, isNominationBatch }: Plan,
) {
  const [firstDay, lastDay] = [Math.min(...days), Math.max(...days)];
  return {
    batchId,
    moduleId: Math.floor(batchId / 10),
    batchName,
    batchStatus: (lastDay < 0 ? States.COMPLETED : States.PUBLISHED) as number,
    batchStartDate: onDayAt(firstDay, from),
    batchEndDate: onDayAt(lastDay, to),
    meta: {
      venue,
      capacity,
      isNominationBatch,
      allowWaitList: true,
      waitlistCapacity: 5,
      registrationClosingDate: onDayAt(firstDay - 1, 18),
    },
    sessions: days.map((day, index) => ({
      sessionName: `Session ${index + 1}`,
      sessionStartDate: onDayAt(day, from),
      sessionEndDate: onDayAt(day, to),
    })),
    taken,
  };
}

export type Batch = ReturnType<typeof batch>;

export const makeBatches = (): Batch[] => [
  batch(1051, 'Pune, Full Day', { venue: ACADEMY, days: [8], hours: [9, 16], capacity: 12, taken: 7 }),
  batch(1052, 'Delhi, Two Mornings', {
    venue: DEPOT,
    days: [12, 13],
    hours: [9, 12],
    capacity: 12,
    taken: 3,
  }),
  batch(1101, 'Delhi, New Starters', { venue: DEPOT, days: [-27], hours: [9, 13], capacity: 8, taken: 6 }),
  batch(1271, 'West Region', { venue: ACADEMY, days: [19, 20], hours: [10, 16], capacity: 8, taken: 7 }),
  batch(1272, 'North Region', {
    venue: DEPOT,
    days: [40, 41],
    hours: [10, 16],
    capacity: 8,
    taken: 1,
    isNominationBatch: true,
  }),
  batch(1361, 'Delhi, with Examination', { venue: DEPOT, days: [24], hours: [9, 17], capacity: 6, taken: 2 }),
  batch(1381, 'Pune, Afternoon', { venue: ACADEMY, days: [10], hours: [14, 17], capacity: 6, taken: 5 }),
  batch(1391, 'All Regions', { venue: ONLINE, days: [4, 11], hours: [16, 17], capacity: 20, taken: 7 }),
];

/** The channel, and the provider's id, of a session of an online batch. */
export const classroomChannel = (batchId: number, sessionIndex: number) =>
  `batch-${batchId}-${sessionIndex + 1}`;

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

/** A learner's place in a batch, as the two JSON texts in which the server keeps it. */
export function seatOf(
  { enrollmentType, isInWaitlist, isAttended }: Partial<Enrolment>,
  { batchId, batchStatus }: Batch,
) {
  const participantMode = isInWaitlist ? Modes.WAITING : Modes.CONFIRMED;
  const otherwise = batchStatus === States.COMPLETED ? Attendance.ABSENT : Attendance.UNMARKED;
  return {
    metaInfo: JSON.stringify({ batchId, enrollmentType, participantMode }),
    participationLog: JSON.stringify({ batchId, attendance: isAttended ? Attendance.PRESENT : otherwise }),
  };
}

export function batchAnswer({ enrolments, users }: Records, batch: Batch) {
  const { batchId, moduleId, meta, taken } = batch;
  const isOver = batch.batchStatus === States.COMPLETED;
  const enrolled = enrolments.filter((entry) => entry.batchId === batchId);
  const isFull = taken + enrolled.filter(({ isInWaitlist }) => !isInWaitlist).length >= meta.capacity;
  const person = (id: number) => participant(users.find(({ userId }) => userId === id)!);

  return {
    ...batchInfo(batch),
    moduleId,
    availableEnrollmentMode: isOver ? Modes.CLOSED : isFull ? Modes.WAITING : Modes.CONFIRMED,
    batchInstructors: [person(UserIds.tara)],
    batchParticipants: [
      ...colleagues.slice(0, taken).map((participantName, index) => ({
        participantId: 1101 + index,
        participantName,
        ...seatOf({ isAttended: isOver }, batch),
      })),
      ...enrolled.map((entry) => ({ ...person(entry.userId), ...seatOf(entry, batch) })),
    ],
    iltBatchSessions: batch.sessions.map((session, index) => ({
      ...session,
      moduleSessionRecordId: batchId * 10 + index + 1,
      moduleId,
      batchId,
      ...(meta.venue === ONLINE && {
        liveProviderDetail: {
          providerType: Providers.LIVE_V2,
          providerMeetingId: classroomChannel(batchId, index),
        },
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
