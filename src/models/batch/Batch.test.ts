/*
 * Checks how a batch, its participants and its sessions are built from what the server sends, in
 * which further data sits inside JSON texts. Each test makes a record from a small JSON object and
 * reads the fields, getters or saved form derived from it. The cases concentrate on fallbacks:
 * missing ids and dates, unreadable texts, zeros and empty strings that must survive, and learners
 * enrolled in more than one batch.
 */
import { moment } from '@/core/base/dates';

import { Batch } from './Batch';
import { BatchParticipant } from './BatchParticipant';
import { getBatchAudienceMeta } from './getBatchAudienceMeta';
import { IltBatchSession } from './IltBatchSession';
import { ParticipantMode } from '@/models/codes/enrolmentTypes';

const { CONFIRMED, WAITING } = ParticipantMode;
/**
 * The first enrolment lies at the top, and the further one in `additionalBatches`: confirmed in
 * 10, waiting in 11.
 */
const IN_TWO_BATCHES = JSON.stringify({
  batchId: 10,
  participantMode: CONFIRMED,
  additionalBatches: [{ batchId: 11, participantMode: WAITING, enrollmentType: 2 }],
});

test('a batch is new until the server has given it an id', () => {
  const batch = new Batch();
  // Without an id from the server, `batchId` is filled from the clock, so it can't tell a new
  // batch from a saved one; `isNew` does.
  expect([batch.isNew, batch.batchId > 0]).toEqual([true, true]);
  batch.setBatchId(10);
  expect([batch.isNew, new Batch({ batchId: 10 }).isNew]).toEqual([false, false]);
});

test('a date text becomes a date, and no date stays empty', () => {
  const batch = new Batch({ batchStartDate: '2026-03-05T09:30:00Z' });
  expect(moment(batch.batchStartDate).toISOString()).toBe('2026-03-05T09:30:00.000Z');
  expect(typeof batch.batchStartDate).toBe('object');
  expect(batch.batchEndDate).toBe('');
});

test('what the metadata names replaces the default, even 0, and is saved as numbers', () => {
  const batch = new Batch({
    batchMetaData: '{"venue":"Pune","capacity":"25","mincapacity":0,"location":{}}',
  });
  // The parsed metadata is spread over the defaults, so a 0 that is present wins over the default
  // of 1, while `allowWaitList`, which the text leaves out, stays false.
  expect([batch.venue, batch.mincapacity, batch.allowWaitList]).toEqual(['Pune', 0, false]);
  expect(batch.getMetaInformationObject()).toMatchObject({ capacity: 25, mincapacity: 0 });
  // The saved form is built from a fixed set of names, so a key such as `location` is dropped.
  expect(batch.getMetaInformationObject()).not.toHaveProperty('location');
});

test.each(['', '{"venue":', 'null', '"Pune"'])('the text %p counts as missing wherever it stands', (text) => {
  const batch = new Batch({
    batchId: 10,
    batchMetaData: text,
    batchParticipants: [{ batchId: 9, metaInfo: text, participationLog: text }],
    iltBatchSessions: [
      {
        additionalNote: 'Bring a laptop',
        iltBatchSessionMeta: text,
        liveProviderDetail: { mappingMetaData: text },
      },
    ],
  });
  expect(batch.toJSON()).toMatchObject({ venue: '', capacity: 0, mincapacity: 1 });
  expect(batch.batchParticipants[0]?.toJSON()).toMatchObject({
    batchId: 9,
    participantMode: '',
    attendance: 0,
    comments: '',
  });
  // The participant belongs to batch 9 and has no readable list of further batches, so their mode
  // in batch 10 is undefined and matches nothing.
  expect(batch.getParticipantsInMode(CONFIRMED)).toEqual([]);
  expect(batch.iltBatchSessions[0]?.additionalNote).toBe('Bring a laptop');
  expect(batch.iltBatchSessions[0]?.isProviderMeetingDelivered()).toBe(false);
  expect(getBatchAudienceMeta(text, 10)).toBeUndefined();
});

test.each([
  [10, CONFIRMED, 1],
  [10, WAITING, 0],
  [11, CONFIRMED, 0],
  [11, WAITING, 1],
  [12, CONFIRMED, 0],
])('a learner confirmed in 10 and waiting in 11 counts in batch %i, mode %i: %i', (batchId, mode, count) => {
  // The `batchId` in `metaInfo` outranks the one beside it. For batch 11 the participant still
  // reports 10 as their first batch, and the mode WAITING comes from the additional list.
  const batch = new Batch({ batchId, batchParticipants: [{ batchId, metaInfo: IN_TWO_BATCHES }] });
  expect(batch.getParticipantsInMode(mode)).toHaveLength(count);
});

test("a learner's enrolment is found in their first batch or a further one", () => {
  const modes = [10, 11, 12].map((id) => getBatchAudienceMeta(IN_TWO_BATCHES, id)?.participantMode);
  expect(modes).toEqual([CONFIRMED, WAITING, undefined]);
});

test('attendance and comments come from the log', () => {
  const participant = new BatchParticipant({ participationLog: '{"attendance":1,"comments":"Ill"}' });
  expect([participant.attendance, participant.comments]).toEqual([
    Batch.ParticipantAttendanceStatus.ABSENT,
    'Ill',
  ]);
});

test("a session's note is the edited one, else that of its metadata", () => {
  const session = new IltBatchSession({
    additionalNote: 'Old',
    iltBatchSessionMeta: '{"additionalNote":""}',
  });
  // An empty note in the metadata is a note that was cleared, so it must not fall back to 'Old'.
  expect(session.additionalNote).toBe('');
  session.setNote(null, { target: { value: 'Room 4' } });
  expect(session.getSessionMetaData()).toEqual({ additionalNote: 'Room 4' });
});

test.each([
  [null, false],
  ['2026-03-05T09:30:00', true],
])(
  'a meeting that the presenter started at %p is delivered: %s',
  (sessionPresenterStartTime, isDelivered) => {
    const liveProviderDetail = { mappingMetaData: JSON.stringify({ sessionPresenterStartTime }) };
    expect(new IltBatchSession({ liveProviderDetail }).isProviderMeetingDelivered()).toBe(isDelivered);
  },
);
