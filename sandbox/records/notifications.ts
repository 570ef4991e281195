/*
 * Makes the notifications that the sandbox's users start with, and turns a stored one into the
 * form that is sent out. Small builders each return the content of one notice, and
 * `makeNotifications` pairs it with a user and an age in days, from which the date, the read state
 * and the id follow. Ages are relative to the moment of the call, so the list looks equally fresh
 * after each reset. `eventData` stays an object in the records and becomes JSON text only in
 * `notificationAnswer`.
 */
import { coverUrl } from './addresses';
import { dueInDays, inDays } from './dates';
import type { Module } from './modules';
import { skills, type Skill } from './skills';
import { UserIds } from './users';

export const Events = {
  ADDED_TO_SKILL: 1,
  MODULE_PUBLISHED: 2,
  LIVE_SCHEDULED: 3,
  CHAT: 9,
  CLASSROOM_INVITED: 10,
  BATCH_COMPLETED: 11,
  INVITED_TO_TEAM: 20,
  ASKED_TO_JOIN_TEAM: 21,
  DUE_DATE_CHANGED: 33,
  REMINDER: 35,
  PARTNER_COURSE_ADDED: 36,
  OJT_STARTED: 70,
  OJT_CONCLUDED: 71,
  OJT_COMPLETE: 72,
  JOURNEY_COMPLETED: 74,
  REPORTEES_ENROLLED: 76,
  ASSESSMENT_REQUEST: 84,
} as const;

interface Notice {
  eventType: number;
  /**
   * What it points to depends on `eventType`: a module for a reminder, a skill, a team or a
   * journey for others, and 0 where there is nothing to open.
   */
  entityId: number;
  notificationText: string;
  eventData: Record<string, unknown> | null;
}

export interface SentNotification extends Notice {
  /**
   * Unique across all users, not per user. Later additions take the highest id plus one.
   */
  notificationId: number;
  userId: number;
  updatedOn: string;
  isRead: boolean;
}

/** A job that deletes a user's notifications, with the percentages that it has yet to report. */
export interface Deletion {
  invocationId: string;
  userId: number;
  notificationIds: number[];
  steps: number[];
}

const notice = (
  eventType: number,
  entityId: number,
  notificationText: string,
  eventData: Notice['eventData'],
): Notice => ({ eventType, entityId, notificationText, eventData });

const addedTo = ({ skillId, name: skillName, imageUrl: skillImageUrl }: Skill) =>
  notice(Events.ADDED_TO_SKILL, skillId, `${skillName} has been added to your skills.`, {
    skillId,
    skillName,
    skillImageUrl,
  });

/**
 * The text is joined from name, deed and team, so `deed` has to read on into the team's name:
 * "Kenji Watanabe has invited you to Heat Pump Study Group."
 */
const aboutTeam = (eventType: number, teamId: number, teamName: string, memberName: string, deed: string) =>
  notice(eventType, teamId, `${memberName} ${deed} ${teamName}.`, {
    teamId,
    teamName,
    memberName,
    skillImageUrl: coverUrl('team', teamId),
  });

/**
 * A function rather than a constant, so that the date is worked out anew at each call. The 33 days
 * match the age that the list below gives this notice.
 */
const ojtPassed = () =>
  notice(Events.OJT_COMPLETE, 91, 'You have passed your Van and Tool Inspection.', {
    ojtName: 'Van and Tool Inspection',
    conductedBy: 'Mateo Lindqvist',
    conductedOn: inDays(-33),
    result: 'Pass',
    score: 92,
  });

/** Long, and with escaped characters, as a server's texts can be. */
const journeyCompleted = () =>
  notice(
    Events.JOURNEY_COMPLETED,
    51,
    'Congratulations! You&#39;ve completed the journey &quot;Welcome &amp; First Visits&quot; four days ahead of plan, and earned 25 points. Your manager has been told, and your next modules are waiting on your home page.',
    { journeyId: 51, journeyName: 'Welcome & First Visits', points: 25 },
  );

/** Of a kind that is newer than many people's app. */
const hoursBooked = () => notice(199, 0, 'Your learning hours of the last quarter have been booked.', null);

/** Newest first for each user. Those of the last three days are unread. */
export function makeNotifications(modules: Module[]): SentNotification[] {
  /** In the text, "%" stands for the module's name. */
  function about(moduleId: number, eventType: number, text: string, more = {}): Notice {
    // Each module id used in the list below must be in the catalogue that was passed in. With an
    // unknown id `find` returns undefined, and taking it apart throws while the records are being
    // made.
    const { name, moduleType, skillId, skillName, lessonId, metaInformation } = modules.find(
      (module) => module.moduleId === moduleId,
    )!;
    const { scheduledDate } = metaInformation;
    const skill = { skillId, skillName, skillImageUrl: coverUrl('skill', skillId) };
    // Only the first "%" is replaced. `more` is spread last, so it can add fields such as
    // `dueDate` or override the module's own. A `lessonId` or `scheduledDate` that is undefined
    // drops out when the data becomes JSON.
    return {
      eventType,
      entityId: moduleId,
      notificationText: text.replace('%', name),
      eventData: { moduleId, moduleName: name, moduleType, lessonId, scheduledDate, ...skill, ...more },
    };
  }

  const { asha, mateo, leo } = UserIds;
  const assigned = (moduleId: number, more = {}) =>
    about(moduleId, Events.MODULE_PUBLISHED, '% has been assigned to you.', more);
  // Nothing sorts these rows, so each user's must be written with the smallest age first.
  // Fractions of a day keep neighbours apart, as with 7, 7.1, 7.2 and 7.3 for Leo.
  const sent: [userId: number, daysAgo: number, Notice][] = [
    [asha, 0.1, about(107, Events.REMINDER, '% is due tomorrow.', { dueDate: dueInDays(1) })],
    [asha, 1, about(108, Events.REMINDER, '% is overdue.', { dueDate: dueInDays(-4) })],
    [asha, 2, assigned(103)],
    [asha, 4, about(104, Events.LIVE_SCHEDULED, 'You are invited to the live session %.')],
    [asha, 5, about(134, Events.DUE_DATE_CHANGED, 'You have more time for %.', { dueDate: dueInDays(12) })],
    [asha, 6, about(124, Events.PARTNER_COURSE_ADDED, '% has been assigned to you.')],
    [
      asha,
      8,
      about(105, Events.CLASSROOM_INVITED, 'You have a seat in the %.', {
        batchId: 1051,
        status: 'confirmed',
      }),
    ],
    [asha, 9, hoursBooked()],
    [
      asha,
      10,
      aboutTeam(Events.INVITED_TO_TEAM, 204, 'Heat Pump Study Group', 'Kenji Watanabe', 'has invited you to'),
    ],
    [
      asha,
      12,
      aboutTeam(Events.ASKED_TO_JOIN_TEAM, 202, 'Safety Champions', 'Diego Ferreira', 'would like to join'),
    ],
    [asha, 18, addedTo(skills.repair)],
    [asha, 27, about(110, Events.BATCH_COMPLETED, 'You have completed %.', { batchId: 1101 })],
    [asha, 30, journeyCompleted()],
    [asha, 33, ojtPassed()],
    [asha, 34, assigned(108)],
    [
      mateo,
      1,
      {
        eventType: Events.ASSESSMENT_REQUEST,
        entityId: 71,
        notificationText: 'Asha Rao has asked you to rate two of her skills.',
        eventData: { reporteeDisplayName: 'Asha Rao', skillAssessmentGroupId: 71 },
      },
    ],
    [mateo, 2, assigned(103)],
    [leo, 0.2, assigned(101, { isReminder: true, dueDate: dueInDays(2) })],
    [leo, 2, about(132, Events.LIVE_SCHEDULED, 'You are invited to the live session %.')],
    [leo, 3.1, assigned(130)],
    [leo, 3.2, addedTo(skills.products)],
    [leo, 3.5, about(115, Events.DUE_DATE_CHANGED, 'You have more time for %.', { dueDate: dueInDays(5) })],
    [leo, 4, assigned(115)],
    [leo, 4.1, addedTo(skills.data)],
    [leo, 6.5, assigned(106, { isReminder: true, dueDate: dueInDays(-5) })],
    [leo, 7, assigned(101)],
    [leo, 7.1, assigned(106)],
    [leo, 7.2, addedTo(skills.safety)],
    [leo, 7.3, addedTo(skills.company)],
  ];
  // Ids run through the whole list in its written order: Asha's fifteen rows get 1 to 15, and
  // Mateo's begin at 16. The read state comes from the age alone: 3.1 days counts as read, 2 days
  // does not.
  return sent.map(([userId, daysAgo, content], index) => ({
    notificationId: index + 1,
    userId,
    updatedOn: inDays(-daysAgo),
    isRead: daysAgo > 3,
    ...content,
  }));
}

/**
 * Leaves out the owner's id and sends the data as JSON text. Null is passed on as null, since
 * stringifying it would give the text "null".
 */
export const notificationAnswer = ({ userId, eventData, ...notification }: SentNotification) => ({
  ...notification,
  eventData: eventData && JSON.stringify(eventData),
});
