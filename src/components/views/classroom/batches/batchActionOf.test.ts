import { Batch, type BatchJson } from '@/models/batch/Batch';
import { EnrollmentStatus, ParticipantMode } from '@/models/codes/enrolmentTypes';
import { LearnerModule, type LearnerModuleJson } from '@/models/module/LearnerModule';

import { batchActionOf, isActionHidden, labelText, type Standing } from './batchActionOf';
import { getEnrolledBatchIds, moveLearner } from './enrolledBatches';
import { seatsOf } from './seatsOf';

const { CONFIRMED, WAITING } = ParticipantMode;
const { NOT_ENROLLED, ENROLLING_ON_SERVER, ENROLLING_TO_NEW_SKILL, COMPLETED } = EnrollmentStatus;
const [YESTERDAY, TOMORROW] = [-1, 1].map((days) => new Date(Date.now() + days * 86_400_000).toISOString());

interface Plan {
  /** `batchMetaData` */
  meta?: object;
  confirmed?: number;
  waiting?: number;
  json?: BatchJson;
}

function batchOf({ meta, confirmed = 0, waiting = 0, json }: Plan = {}) {
  const seat = (participantMode: number) => (_: unknown, index: number) => ({
    participantId: 100 * participantMode + index,
    metaInfo: JSON.stringify({ batchId: 12, participantMode }),
  });
  return new Batch({
    batchId: 12,
    batchStatus: 2,
    batchStartDate: TOMORROW,
    batchEndDate: TOMORROW,
    availableEnrollmentMode: CONFIRMED,
    batchMetaData: JSON.stringify(meta ?? {}),
    batchParticipants: [
      ...Array.from({ length: confirmed }, seat(CONFIRMED)),
      ...Array.from({ length: waiting }, seat(WAITING)),
    ],
    ...json,
  });
}

function standing(json: LearnerModuleJson = {}, changes: Partial<Standing> = {}): Standing {
  const module = new LearnerModule({ moduleId: 1, ...json });
  return {
    module,
    userId: 7,
    hasReportees: true,
    enrollStatus: NOT_ENROLLED,
    batchToEnroll: undefined,
    enrolledBatchId: module.batchInfo?.batchId ?? 0,
    enrolledBatchIds: getEnrolledBatchIds(module),
    isFromNotification: false,
    isJourneyMode: false,
    journeyEnrollmentType: 0,
    ...changes,
  };
}

const FULL = { meta: { capacity: 10 }, confirmed: 10 };
const WAITLISTED = { meta: { capacity: 10, allowWaitList: true }, confirmed: 10 };
const waitingMode = { availableEnrollmentMode: WAITING };

test.each<[string, Plan, string]>([
  ['no limit', {}, 'Seats available: Unlimited'],
  ['six of ten left', { meta: { capacity: 10 }, confirmed: 4 }, 'Seats available: 6'],
  ['full', FULL, 'No seats available'],
  ['full, with an endless waiting list', WAITLISTED, 'Seats status: Full Unlimited'],
  ['waiting', { ...WAITLISTED, json: waitingMode }, 'Seats status: Full Unlimited'],
  [
    'seats by lot',
    { meta: { allowedEnrollmentType: 1, waitlistCapacity: 5 }, waiting: 2, json: waitingMode },
    'Seats status: Pending allocation 3',
  ],
  [
    'the waiting list full',
    { meta: { waitlistCapacity: 5 }, waiting: 5, json: waitingMode },
    'No seats available',
  ],
  ['registration closed', { meta: { registrationClosingDate: YESTERDAY } }, 'No seats available'],
  ['a nomination batch', { meta: { isNominationBatch: true } }, ''],
])('the seats of a batch: %s', (_, plan, text) => {
  const { heading = '', value = '', waitlist } = seatsOf(batchOf(plan)) ?? {};
  expect([heading + value, waitlist].filter(Boolean).join(' ')).toBe(text);
});

const seated = (participantMode: number, batchId = 12): LearnerModuleJson => ({
  batchInfo: { batchId },
  audienceMeta: JSON.stringify({ batchId, participantMode }),
});
/** First in batch 13, and here as well. */
const inTwo = (first: number, here: number): LearnerModuleJson => ({
  batchInfo: { batchId: 13 },
  audienceMeta: JSON.stringify({
    batchId: 13,
    participantMode: first,
    additionalBatches: [{ batchId: 12, participantMode: here }],
  }),
});
const enrolling = (enrollStatus: Standing['enrollStatus']) => ({ enrollStatus, batchToEnroll: 12 });
const nomination = { meta: { isNominationBatch: true } };

test.each<[string, Plan, Standing, string, object]>([
  ['free', {}, standing(), 'Enroll Now', { press: 'enrol', offersReportees: true }],
  ['full', FULL, standing(), 'Registrations Closed', { press: undefined, offersReportees: false }],
  ['full, waiting list without a closing date', WAITLISTED, standing(), 'Enroll Now', { press: 'enrol' }],
  [
    'full, waiting list that closes later',
    { ...WAITLISTED, meta: { ...WAITLISTED.meta, registrationClosingDate: TOMORROW } },
    standing(),
    'Waitlist yourself!',
    { press: 'enrol' },
  ],
  ['waiting', { json: waitingMode }, standing(), 'Waitlist yourself!', { press: 'enrol' }],
  ['closed', { json: { availableEnrollmentMode: 0 } }, standing(), 'Registrations Closed', {}],
  [
    'registration over',
    { meta: { registrationClosingDate: YESTERDAY } },
    standing(),
    'Registrations Closed',
    { press: undefined, offersReportees: false },
  ],
  ['enrolling here', {}, standing({}, enrolling(ENROLLING_ON_SERVER)), 'Enrolling', { press: undefined }],
  [
    'enrolling elsewhere',
    {},
    standing({}, { enrollStatus: ENROLLING_ON_SERVER, batchToEnroll: 13 }),
    'Enroll Now',
    { isDisabled: true },
  ],
  ['adding the skill', {}, standing({}, enrolling(ENROLLING_TO_NEW_SKILL)), 'Please wait', {}],
  ['enrolled just now', {}, standing({}, enrolling(COMPLETED)), 'Learn Now', { press: 'open' }],
  ['seated', { json: waitingMode }, standing(seated(CONFIRMED)), 'Learn Now', { press: 'open' }],
  ['on the waiting list', {}, standing(seated(WAITING)), 'Enrolled As Waitlisted', { press: undefined }],
  [
    'moved here, and not loaded yet',
    {},
    standing(seated(WAITING, 13), { enrolledBatchIds: [12] }),
    'Learn Now',
    {},
  ],
  [
    'moved to its last seat, and not loaded yet',
    {
      json: {
        ...waitingMode,
        batchParticipants: [{ participantId: 7, metaInfo: seated(CONFIRMED).audienceMeta }],
      },
    },
    standing(seated(WAITING, 13), { enrolledBatchIds: [12] }),
    'Learn Now',
    { press: 'open' },
  ],
  [
    'seated, and waiting in another batch',
    {},
    standing(inTwo(WAITING, CONFIRMED)),
    'Learn Now',
    { press: 'open' },
  ],
  [
    'waiting, and seated in another batch',
    {},
    standing(inTwo(CONFIRMED, WAITING)),
    'Enrolled As Waitlisted',
    {},
  ],
  [
    'an open nomination',
    nomination,
    standing(),
    'Register yourself',
    { offersReportees: false, offersDecline: false },
  ],
  [
    'an invitation',
    nomination,
    standing({}, { isFromNotification: true }),
    'Register yourself',
    { press: 'enrol', offersDecline: true },
  ],
  [
    'nominated',
    nomination,
    standing(seated(WAITING), { isFromNotification: true }),
    'Nominated',
    { press: undefined, offersDecline: false },
  ],
  [
    'nominations over',
    { meta: { isNominationBatch: true, registrationClosingDate: YESTERDAY } },
    standing(),
    'Nominations Closed',
    { isDisabled: true },
  ],
  ['nomination of an enrolled learner', nomination, standing({ isEnrolledAlready: true }), '', {}],
])('the button of a batch: %s', (_, plan, where, label, rest) => {
  const action = batchActionOf(batchOf(plan), where);
  expect([labelText(action.label), action]).toMatchObject([label, rest]);
});

test('a draft tells only that it is one, and an approval that is pending only that', () => {
  const where = standing(seated(CONFIRMED));
  const draft = batchOf({ json: { batchStatus: 1 } });
  expect([batchActionOf(draft, where), batchActionOf(draft, where, true)]).toMatchObject([
    { label: 'batchYetToBeFinalized', press: undefined, isDisabled: true },
    { label: 'pendingApproval', press: undefined, isDisabled: true },
  ]);
});

const allowed = { discoverabilityData: { isSelfEnrollmentAllowed: true } };
const elsewhere = seated(CONFIRMED, 13);

test.each<[string, Standing, boolean]>([
  ['without a batch', standing(), false],
  ['assigned', standing({ ...elsewhere, ...allowed, enrollmentType: 1 }), true],
  ['by own choice', standing({ ...elsewhere, ...allowed, enrollmentType: 2 }), false],
  ['by own choice, where nobody may choose', standing({ ...elsewhere, enrollmentType: 2 }), true],
  [
    'by own choice, in a journey',
    standing({ ...elsewhere, enrollmentType: 2 }, { isJourneyMode: true, journeyEnrollmentType: 2 }),
    false,
  ],
  [
    'and has attended',
    standing({
      ...elsewhere,
      ...allowed,
      enrollmentType: 2,
      participationLog: JSON.stringify({ batchId: 13, attendance: 0 }),
    }),
    true,
  ],
  ['the author', standing({ ...elsewhere, authorUserId: 7 }), false],
  ['nominated', standing({ batchInfo: { batchId: 13, batchMetaData: '{"isNominationBatch":true}' } }), false],
])('whether the button of another batch is hidden: %s', (_, where, isHidden) => {
  expect(isActionHidden(batchOf(), where)).toBe(isHidden);
});

test('a learner who moves takes the seat along', () => {
  const seatIn = (batchId: number) => ({
    participantId: 7,
    metaInfo: JSON.stringify({ batchId, participantMode: CONFIRMED }),
  });
  const from = batchOf({
    meta: { capacity: 1 },
    json: { batchId: 13, ...waitingMode, batchParticipants: [seatIn(13)] },
  });
  const to = batchOf({ meta: { capacity: 10 }, confirmed: 4 });
  moveLearner([from, to], 7, 13, 12);
  expect([from, to].map((batch) => seatsOf(batch)?.value)).toEqual(['1', '5']);
});
