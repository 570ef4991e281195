/*
 * Turns short plans into full batch records for the classroom modules. Days are counted from today
 * and hours are the same for each session, so the batches keep their distance from the present
 * whenever the records are made. A batch finds its module through its number alone, and
 * makeProgress refers to the same batch numbers when it places learners.
 */
import type { Batch, BatchMeta } from '../batches';
import { onDayAt } from '../dates';
import { States } from '../modules';
import { Providers } from '../partners';

/**
 * Pass these objects themselves as a plan's place. The provider is set by comparing with
 * venues.online by identity, so a copy with the same text would be left without one.
 */
export const venues = {
  academy: {
    venue: 'Acme Academy, Room 2, Pune',
    location: { lat: 18.5362, lng: 73.8939, locationName: '14 Bund Garden Road, Pune, Maharashtra 411001' },
  },
  depot: {
    venue: 'North Depot Workshop, Delhi',
    location: { lat: 28.6304, lng: 77.2177, locationName: 'Okhla Phase II, New Delhi 110020' },
  },
  bengaluru: {
    venue: 'R&D Block #4, Bengaluru',
    location: { lat: 12.9716, lng: 77.5946, locationName: 'Residency Road, Bengaluru, Karnataka 560025' },
  },
  online: { venue: 'Online' },
};

interface Plan extends Partial<BatchMeta> {
  at: Pick<BatchMeta, 'venue' | 'location'>;
  /** A session on each of these days from today. */
  days: number[];
  /**
   * Whole hours of the day, used for each session: [9, 16] runs from nine to four.
   */
  hours: [from: number, to: number];
  capacity: number;
  /** How many seats colleagues have taken. */
  taken: number;
  /**
   * Spread over the finished batch last, so it replaces whole fields: the attachmentIds of batch
   * 1051 take the place of the empty list.
   */
  changes?: Partial<Batch>;
}

/** The batches of module 105 are 1051, 1052 and so on. */
export function batch(batchId: number, batchName: string, plan: Plan): Batch {
  // What remains in meta is the capacity and any other BatchMeta field, such as isNominationBatch.
  // It is spread after the defaults, so a plan can set its own waiting list or closing date.
  const { at, days, hours, taken, changes, ...meta } = plan;
  const [from, to] = hours;
  // The days may come in any order for the start and end dates, but the sessions are numbered as
  // listed. There must be at least one day, as the minimum of nothing is Infinity. A batch whose
  // last day is today (0) still counts as published, and registration closes at 18 on the day
  // before the first.
  const [firstDay, lastDay] = [Math.min(...days), Math.max(...days)];
  return {
    batchId,
    moduleId: Math.floor(batchId / 10),
    batchName,
    batchStatus: lastDay < 0 ? States.COMPLETED : States.PUBLISHED,
    batchStartDate: onDayAt(firstDay, from),
    batchEndDate: onDayAt(lastDay, to),
    meta: {
      ...at,
      allowWaitList: true,
      waitlistCapacity: 5,
      registrationClosingDate: onDayAt(firstDay - 1, 18),
      ...meta,
    },
    sessions: days.map((day, index) => ({
      sessionName: `Session ${index + 1}`,
      sessionStartDate: onDayAt(day, from),
      sessionEndDate: onDayAt(day, to),
    })),
    provider: at === venues.online ? Providers.LIVE_V2 : undefined,
    taken,
    attachmentIds: [],
    ...changes,
  };
}

export const makeBatches = (): Batch[] => [
  batch(1051, 'Pune, Full Day', {
    at: venues.academy,
    days: [8],
    hours: [9, 16],
    capacity: 12,
    taken: 7,
    changes: { attachmentIds: [61, 62], assistant: 'Meera Joshi' },
  }),
  batch(1052, 'Delhi, Two Mornings', {
    at: venues.depot,
    days: [12, 13],
    hours: [9, 12],
    capacity: 12,
    taken: 3,
  }),
  batch(1101, 'Delhi, New Starters', {
    at: venues.depot,
    days: [-27],
    hours: [9, 13],
    capacity: 8,
    taken: 6,
  }),
  batch(1271, 'West Region', { at: venues.academy, days: [19, 20], hours: [10, 16], capacity: 8, taken: 7 }),
  batch(1272, 'North Region', {
    at: venues.depot,
    days: [40, 41],
    hours: [10, 16],
    capacity: 8,
    taken: 1,
    isNominationBatch: true,
  }),
  batch(1361, 'Delhi, with Examination', {
    at: venues.depot,
    days: [24],
    hours: [9, 17],
    capacity: 6,
    taken: 2,
  }),
  batch(1381, 'Pune, Afternoon', { at: venues.academy, days: [10], hours: [14, 17], capacity: 6, taken: 5 }),
  batch(1391, 'All Regions', { at: venues.online, days: [4, 11], hours: [16, 17], capacity: 20, taken: 7 }),
];
