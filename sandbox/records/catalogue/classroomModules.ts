/*
 * Supplies the safety modules, the batches of its classrooms, and some batches of other modules
 * that are over but not yet closed. Most batches of module 171 differ only in a few settings, so
 * `height` derives the rest from a running number. Dates are reckoned from offsets inside
 * functions, which keeps "an hour ago" or "yesterday" true for each new set of records.
 */
import { coverUrl } from '../addresses';
import type { Batch } from '../batches';
import { inDays, inHours } from '../dates';
import { States } from '../modules';
import { Providers } from '../partners';
import { skills } from '../skills';
import { afterClass, beforeClass, document, inClass, quiz, video } from './activityBuilders';
import { batch, venues } from './makeBatches';
import { classroom, partnerCourse, underSkill } from './moduleBuilders';

/** Classrooms with every kind of batch, and a course that no phone can show. They come only by order. */
export const classroomModules = () =>
  underSkill(skills.safety, [
    classroom(171, 'Working at Height', {
      description: 'Ladders, harnesses and flat roofs, with a rescue exercise from the training tower.',
      estimatedTime: 420,
      moduleImageUrl: coverUrl('module', 110),
      discoverabilityData: { isSelfEnrollmentAllowed: true },
      steps: [beforeClass(video('Three Points of Contact', 4)), inClass(document('Harness Check', 2))],
    }),
    classroom(172, 'Lifting Without Regrets', {
      description: 'Half a day with a physiotherapist, a trolley and a heat pump that weighs as much as you.',
      estimatedTime: 180,
      moduleImageUrl: coverUrl('module', 115),
      discoverabilityData: { isSelfEnrollmentAllowed: true },
      hasCertificate: true,
      steps: [
        beforeClass(video('Why Backs Give Up', 4)),
        inClass(document('Trolleys, Straps and Stairs', 3)),
        afterClass(quiz('Lifting Assessment', 6)),
      ],
    }),
    partnerCourse(
      173,
      'Ergonomics for Drivers',
      { partnerId: Providers.DESKTOP_CONTENT, partnerName: 'Acme Studio', isHostedModule: false },
      {
        description: 'Adjust the seat, the mirrors and the steering wheel to the person behind them.',
        estimatedTime: 25,
        moduleImageUrl: coverUrl('module', 107),
      },
    ),
  ]);

/**
 * Each pair is latitude, then longitude. The key doubles as the city's name in the venue and the
 * batch. classroomBatches numbers the cities in this order, from 17110 to 17125, so a city added
 * in the middle shifts the ids, days and taken seats of those after it.
 */
const DEPOTS = {
  Ahmedabad: [23.0225, 72.5714],
  Bhopal: [23.2599, 77.4126],
  Chennai: [13.0827, 80.2707],
  Coimbatore: [11.0168, 76.9558],
  Goa: [15.4909, 73.8278],
  Guwahati: [26.1445, 91.7362],
  Hyderabad: [17.385, 78.4867],
  Indore: [22.7196, 75.8577],
  Jaipur: [26.9124, 75.7873],
  Kochi: [9.9312, 76.2673],
  Kolkata: [22.5726, 88.3639],
  Lucknow: [26.8467, 80.9462],
  Mumbai: [19.076, 72.8777],
  Nagpur: [21.1458, 79.0882],
  Patna: [25.5941, 85.1376],
  Surat: [21.1702, 72.8311],
} as const;

function depotIn(city: keyof typeof DEPOTS) {
  const [lat, lng] = DEPOTS[city];
  return { venue: `${city} Depot`, location: { lat, lng, locationName: `Industrial Estate, ${city}` } };
}

/** A day at the training tower, numbered from 1. The first are the special ones. */
function height(index: number, batchName: string, changes: Partial<Parameters<typeof batch>[2]> = {}): Batch {
  // The nested `changes` is taken out first and merged on its own below. Spread along with the
  // plan, it would be overwritten whole by the `changes` that sets the module, and the caller's
  // status or sessions would be lost.
  const { changes: own, ...plan } = changes;
  // Number 3 becomes batch 17103, on day 26, with 3 seats taken. The remainder by 7 gives at most
  // 6 taken seats, below the usual capacity of 10, so a batch is full only where its entry says
  // so.
  return batch(17100 + index, batchName, {
    at: venues.depot,
    days: [20 + 2 * index],
    hours: [9, 16],
    capacity: 10,
    taken: index % 7,
    ...plan,
    changes: { moduleId: 171, ...own },
  });
}

/**
 * The first nine each show one case for availableMode or the batch's details. Number 4 has 6 of 6
 * seats taken and no waiting list, so it is closed to newcomers. Number 8 has free seats but
 * allocates them later, so it can't confirm anyone at once. Number 9 has a capacity of 0 and never
 * fills up. The last batch has no sessions, so its own start and end dates alone tell when it
 * takes place.
 */
export const classroomBatches = (): Batch[] => [
  height(1, 'Nominated by Managers', { isNominationBatch: true }),
  height(2, 'Pune, Spring Intake', {
    at: venues.academy,
    changes: { batchStatus: States.DRAFT, batchStartDate: undefined, batchEndDate: undefined, sessions: [] },
  }),
  height(3, 'Mumbai, Last Places', { at: depotIn('Mumbai'), registrationClosingDate: inDays(-1) }),
  height(4, 'Delhi, Small Group', { capacity: 6, taken: 6, allowWaitList: false }),
  height(5, 'Delhi, Evening Group', { capacity: 6, taken: 6 }),
  height(6, 'Theory by Video Call', {
    at: { venue: 'Video meeting' },
    changes: { provider: Providers.ZOOM },
  }),
  // Asha sits in another classroom on that day.
  height(7, 'Pune, Tower 2', { at: venues.academy, days: [8], hours: [13, 17] }),
  height(8, 'Chennai, Seats by Lot', { at: depotIn('Chennai'), allowedEnrollmentType: 1 }),
  height(9, 'Kolkata, Open Day', { at: depotIn('Kolkata'), capacity: 0, costperlearner: 250 }),
  ...(Object.keys(DEPOTS) as (keyof typeof DEPOTS)[]).map((city, index) =>
    height(10 + index, `${city}, Full Day`, { at: depotIn(city) }),
  ),
  // It began an hour ago, and is marked once for the whole batch.
  batch(1721, 'Bengaluru, Morning Group', {
    at: venues.bengaluru,
    days: [0],
    hours: [9, 12],
    capacity: 12,
    taken: 6,
    registrationClosingDate: inDays(-1),
    isPhotoProofRequired: true,
    isStrictAdherence: true,
    changes: {
      batchStatus: States.PUBLISHED,
      batchStartDate: inHours(-1),
      batchEndDate: inHours(2),
      sessions: [],
      attachmentIds: [61],
    },
  }),
];

/** They have been held, and wait for their trainer's word. */
export const batchesToClose = (): Batch[] => {
  // The status stays PUBLISHED although the days are past, so logOf reports missing marks as
  // unmarked and not as absent. `held` is spread last in each plan: a `changes` written above it
  // would be replaced, not merged.
  const held = { changes: { batchStatus: States.PUBLISHED } };
  // The yearly refresher has no taken seats, so its participants can come from enrolments alone.
  // The other two also list colleagues.
  return [
    batch(1059, 'All Depots, Yearly Refresher', {
      at: venues.academy,
      days: [-1],
      hours: [9, 16],
      capacity: 60,
      taken: 0,
      ...held,
    }),
    batch(1389, 'Pune, Morning Group', {
      at: venues.academy,
      days: [-2, -1],
      hours: [9, 12],
      capacity: 8,
      taken: 5,
      isPhotoProofRequired: true,
      ...held,
    }),
    batch(1369, 'Bengaluru, with Examination', {
      at: venues.bengaluru,
      days: [-1, 0],
      hours: [9, 17],
      capacity: 8,
      taken: 6,
      isStrictAdherence: true,
      ...held,
    }),
  ];
};
