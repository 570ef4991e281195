import { coverUrl } from '../addresses';
import type { Batch } from '../batches';
import { inDays } from '../dates';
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

const CITIES =
  'Ahmedabad Bhopal Chennai Coimbatore Goa Guwahati Hyderabad Indore Jaipur Kochi Kolkata Lucknow Mumbai Nagpur Patna Surat'.split(
    ' ',
  );

/** A day at the training tower, numbered from 1. The first are the special ones. */
function height(index: number, batchName: string, changes: Partial<Parameters<typeof batch>[2]> = {}): Batch {
  const { changes: own, ...plan } = changes;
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

export const classroomBatches = (): Batch[] => [
  height(1, 'Nominated by Managers', { isNominationBatch: true }),
  height(2, 'Pune, Spring Intake', {
    changes: { batchStatus: States.DRAFT, batchStartDate: undefined, batchEndDate: undefined, sessions: [] },
  }),
  height(3, 'Mumbai, Last Places', { registrationClosingDate: inDays(-1) }),
  height(4, 'Delhi, Small Group', { capacity: 6, taken: 6, allowWaitList: false }),
  height(5, 'Delhi, Evening Group', { capacity: 6, taken: 6 }),
  height(6, 'Theory by Video Call', {
    at: { venue: 'Video meeting' },
    changes: { provider: Providers.ZOOM },
  }),
  // Asha sits in another classroom on that day.
  height(7, 'Pune, Tower 2', { at: venues.academy, days: [8], hours: [13, 17] }),
  height(8, 'Chennai, Seats by Lot', { allowedEnrollmentType: 1 }),
  height(9, 'Kolkata, Open Day', { capacity: 0, costperlearner: 250 }),
  ...CITIES.map((city, index) => height(10 + index, `${city}, Full Day`)),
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
      batchStartDate: inDays(-1 / 24),
      batchEndDate: inDays(2 / 24),
      sessions: [],
      attachmentIds: [61],
    },
  }),
];

/** They have been held, and wait for their trainer's word. */
export const batchesToClose = (): Batch[] => {
  const held = { changes: { batchStatus: States.PUBLISHED } };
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
