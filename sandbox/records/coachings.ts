/*
 * Makes the sample coaching sessions and shapes a coaching into the answers that are sent.
 * openCoaching fills in every field, and byMateo and makeCoachings build the samples on top of it.
 * A Coaching carries its attachments and mappings inside itself, but the answers keep them apart:
 * sessionOf strips them off, coachingRecord sends them beside the session with names and addresses
 * looked up, and the answer to a new coaching and the list item leave them out.
 */
import { OWN_ADDRESS } from '../server/ownAddress';
import { fileUrlOf } from './attachments';
import { inDays, onDayAt } from './dates';
import { kpis } from './kpis';
import type { Records } from './makeRecords';
import { skills } from './skills';
import { UserIds, type User } from './users';

export interface CoachingAttachment {
  coachingAttachmentId: number;
  /** A video is named by its id in the video service: "vs:vid-12". */
  attachmentUrl: string;
}

export interface CoachingModule {
  moduleId: number;
  /**
   * Null is passed on as it is: the record looks up a metric's name for a module, but no skill's.
   */
  skillId: number | null;
  /** Null for a module that the coach added by hand. */
  metricId: number | null;
  /** Its coachee has begun with it since they accepted the coaching. */
  hasEnrolled?: boolean;
}

export interface CoachedSkill {
  /**
   * Looked up in the records' skills for its name. A number that isn't there gives an undefined
   * skillName, which JSON leaves out.
   */
  skillId: number;
  coachingSkillClassification: 'strength' | 'opportunity';
}

/** A coaching session, in the coaching service's field names, with all that hangs on it. */
export interface Coaching {
  coachingId: number;
  coachUserId: number;
  coacheeUserId: number;
  /**
   * ISO text. The dates made by inDays and onDayAt are in UTC, but that of coaching 80 has no
   * zone, so Date reads it as local time.
   */
  coachingDate: string;
  /**
   * One of coachingReasons, or 0 where no reason is known, as in coaching 80. Whoever looks it up
   * must expect to find nothing.
   */
  coachingReasonId: number;
  coachingTextFeedback: string | null;
  coachingStrength: string | null;
  coachingOpportunity: string | null;
  isLive: boolean;
  isPublished: boolean;
  resetModuleProgress: boolean;
  hasViewed: boolean;
  isCoachingAccepted: boolean;
  isCompleted: boolean;
  /**
   * Follows coachingDate unless it is set, and is null where no update is known. Lists don't send
   * it.
   */
  lastUpdated: string | null;
  attachments: CoachingAttachment[];
  moduleMapping: CoachingModule[];
  skillMapping: CoachedSkill[];
  mappingMetricIds: number[];
}

export const coachingReasons = [
  { coachingReasonId: 1, coachingReasonValue: 'Weekly figures' },
  { coachingReasonId: 2, coachingReasonValue: 'Ride-along' },
  { coachingReasonId: 3, coachingReasonValue: 'Customer feedback' },
];

/**
 * Only these two fields are needed, so a whole User will do, and so will the bare pair that
 * byMateo passes.
 */
type Reference = Pick<User, 'userId' | 'managerId'>;

/** Written by the manager, and not yet seen by the coachee. */
export function openCoaching(
  coachingId: number,
  { userId, managerId }: Reference,
  changes: Partial<Coaching> = {},
): Coaching {
  // Worked out first because two fields need it. A coaching dated 36 days ago is then also last
  // updated 36 days ago, not yesterday. A lastUpdated in the changes still wins, as the null of
  // coaching 80 does.
  const coachingDate = changes.coachingDate ?? inDays(-1);
  // The changes are spread last, so that they replace any default, including the two ids; a key
  // that is present but undefined would replace it too. The empty lists are made anew on each
  // call, so coachings don't share them. Someone without a manager gets Tara as coach.
  return {
    coachingId,
    coachUserId: managerId ?? UserIds.tara,
    coacheeUserId: userId,
    coachingDate,
    coachingReasonId: 1,
    coachingTextFeedback:
      'Three repeat visits last week came from one loose fitting. Let us look at the final check together.',
    coachingStrength: 'Customers ask for you by name.',
    coachingOpportunity: 'Run the full leak test before you pack up.',
    isLive: false,
    isPublished: true,
    resetModuleProgress: false,
    hasViewed: false,
    isCoachingAccepted: false,
    isCompleted: false,
    lastUpdated: coachingDate,
    attachments: [],
    moduleMapping: [],
    skillMapping: [],
    mappingMetricIds: [],
    ...changes,
  };
}

/**
 * Accepting implies having seen it, so the two flags are set together.
 */
const ACCEPTED = { hasViewed: true, isCoachingAccepted: true } as const;
/**
 * Built on ACCEPTED, so that a completed sample can't be one that was never opened or accepted.
 */
const COMPLETED = { ...ACCEPTED, isCompleted: true } as const;

/**
 * The coach is Mateo whatever the records say of the person. For 2008, 2014, 2020 and 2027 this
 * agrees with managerOf in the colleagues, which gives him the numbers 5 to 34.
 */
const byMateo = (coachingId: number, userId: number, changes: Partial<Coaching>) =>
  openCoaching(coachingId, { userId, managerId: UserIds.mateo }, changes);

/** Asha's has been completed. Of the others some are under way, and two wait to be opened. */
export const makeCoachings = (): Coaching[] => [
  byMateo(81, UserIds.asha, {
    coachingDate: onDayAt(-36, 15),
    coachingReasonId: 2,
    coachingTextFeedback: 'A good ride-along. You explain well; now give the customer time to ask.',
    coachingStrength: 'A calm, friendly start at the door.',
    coachingOpportunity: 'Ask one open question before you offer a plan.',
    attachments: [
      { coachingAttachmentId: 811, attachmentUrl: 'vs:vid-12' },
      { coachingAttachmentId: 812, attachmentUrl: `${OWN_ADDRESS}/files/16/Calming_a_Conversation.pdf` },
    ],
    moduleMapping: [
      {
        moduleId: 131,
        skillId: skills.products.skillId,
        metricId: kpis.plans.metricId,
        hasEnrolled: true,
      },
      { moduleId: 111, skillId: skills.service.skillId, metricId: null, hasEnrolled: true },
    ],
    skillMapping: [
      { skillId: skills.company.skillId, coachingSkillClassification: 'strength' },
      { skillId: skills.products.skillId, coachingSkillClassification: 'opportunity' },
      { skillId: skills.service.skillId, coachingSkillClassification: 'opportunity' },
    ],
    mappingMetricIds: [kpis.plans.metricId],
    ...COMPLETED,
  }),
  byMateo(82, UserIds.asha, {
    coachingDate: onDayAt(-120, 11),
    coachingReasonId: 3,
    coachingTextFeedback: 'The Kothrud family wrote to thank you. Keep the short call after each visit.',
    coachingStrength: 'You call back when you said you would.',
    coachingOpportunity: 'Write the part numbers down while you are still on site.',
    ...COMPLETED,
  }),
  // Taken over from the paper forms: only the date and the names were typed in.
  byMateo(80, UserIds.asha, {
    coachingDate: '2017-03-09T00:00:00',
    coachingReasonId: 0,
    coachingTextFeedback: null,
    coachingStrength: null,
    coachingOpportunity: null,
    lastUpdated: null,
    ...COMPLETED,
  }),
  byMateo(83, 2008, {
    coachingDate: onDayAt(-5, 9),
    coachingTextFeedback:
      'We went through the fitting of the drain hose twice. Send me a photo of the next one.',
    coachingStrength: 'You leave every kitchen cleaner than you found it.',
    coachingOpportunity: 'Measure the drain before you open the box.',
    ...ACCEPTED,
  }),
  byMateo(84, 2014, {
    coachingDate: onDayAt(-3, 17),
    coachingTextFeedback:
      'Two deliveries came back because nobody was at home. Let us plan Monday’s round together.',
    coachingStrength: 'No damage in eleven weeks.',
    coachingOpportunity: 'Call each customer the evening before.',
  }),
  byMateo(85, 2020, {
    coachingDate: onDayAt(-6, 10),
    coachingTextFeedback:
      'Your first five installations all hold. Speed comes by itself; the order of the steps doesn’t.',
    coachingStrength: 'You ask when you aren’t sure.',
    coachingOpportunity: 'Lay the parts out in the order of the manual.',
    ...ACCEPTED,
  }),
  byMateo(86, 2027, {
    coachingDate: onDayAt(-2, 16),
    coachingTextFeedback:
      'Customers like you, and then they don’t hear from us. Let us write the follow-up text together.',
    coachingStrength: 'You find the right words in an angry call.',
    coachingOpportunity: 'Offer the service plan at the end, not at the door.',
  }),
];

/**
 * One more than the highest in use: the samples end at 86, so the next is 87. The 0 is for an
 * empty list, where Math.max would otherwise give -Infinity; with it the first number is 1.
 * Nothing is reserved, so two calls without adding a coaching in between return the same number.
 */
export const nextCoachingId = ({ coachings }: Records) =>
  Math.max(0, ...coachings.map(({ coachingId }) => coachingId)) + 1;

/** Where an attachment can be shown or played. */
function consumableUrlOf({ attachments }: Records, { attachmentUrl }: CoachingAttachment) {
  // "vs:vid-12" gives "12". The pattern covers the whole text, so an ordinary address gives
  // undefined.
  const id = /^vs:vid-(\d+)$/.exec(attachmentUrl)?.[1];
  // Attachments have numeric ids, and the match is text, hence Number.
  const attachment = id && attachments.find((each) => each.id === Number(id));
  // Whatever isn't a known video keeps its own address: the PDF of coaching 81 goes out unchanged,
  // and so does a video name whose number isn't among the attachments.
  return attachment ? fileUrlOf(attachment) : attachmentUrl;
}

/**
 * Takes the four lists out and returns the rest as a new object, leaving the coaching untouched. A
 * field added to Coaching therefore reaches the session by itself, while a new list that hangs on
 * it must be named here to stay out.
 */
const sessionOf = ({ attachments, moduleMapping, skillMapping, mappingMetricIds, ...session }: Coaching) =>
  session;

/** One coaching with everything. */
export const coachingRecord = (records: Records, coaching: Coaching) => {
  const { coachingId } = coaching;
  // Each row of the three lists repeats the coachingId, which the stored rows don't have. Gaps are
  // filled on the way: module 111 in coaching 81 has a null metricId, so its metricName is an
  // empty text, and a missing hasEnrolled becomes false.
  return {
    coachingId,
    session: sessionOf(coaching),
    attachments: coaching.attachments.map((attachment) => ({
      coachingId,
      ...attachment,
      consumableUrl: consumableUrlOf(records, attachment),
    })),
    moduleMapping: coaching.moduleMapping.map((mapping) => ({
      coachingId,
      ...mapping,
      metricName: Object.values(kpis).find(({ metricId }) => metricId === mapping.metricId)?.metricName ?? '',
      hasEnrolled: !!mapping.hasEnrolled,
    })),
    skillMapping: coaching.skillMapping.map((mapping) => ({
      coachingId,
      ...mapping,
      skillName: records.skills.find(({ skillId }) => skillId === mapping.skillId)?.name,
    })),
    mappingMetricIds: coaching.mappingMetricIds,
  };
};

/** What a new one is answered with. */
export const createdCoaching = (coaching: Coaching) => ({
  coachingId: coaching.coachingId,
  session: sessionOf(coaching),
});

/** As lists send it. */
export function coachingHistoryItem({ users }: Records, coaching: Coaching) {
  // The names taken out here are the ones that a list doesn't send; everything else in the session
  // goes along, including any field added later. coachUserId is taken out too, but is needed below
  // to find the coach.
  const { coachUserId, coachingReasonId, isLive, isPublished, lastUpdated, ...listed } = sessionOf(coaching);
  // The coach must be among the users. For an unknown one this is undefined, and reading the name
  // below throws.
  const coach = users.find(({ userId }) => userId === coachUserId)!;
  // A person without a picture has an empty text as userImage. The || turns that into null, which
  // ?? would not.
  return {
    ...listed,
    coachUserName: `${coach.firstName} ${coach.lastName}`,
    coachProfilePic: coach.userImage || null,
  };
}
