import { coverUrl } from './addresses';
import { inDays } from './dates';
import type { Module } from './modules';
import { skills } from './skills';
import { UserIds } from './users';

const Events = {
  ADDED_TO_SKILL: 1,
  MODULE_PUBLISHED: 2,
  LIVE_SCHEDULED: 3,
  CLASSROOM_INVITED: 10,
  BATCH_COMPLETED: 11,
  DUE_DATE_CHANGED: 33,
  REMINDER: 35,
  PARTNER_COURSE_ADDED: 36,
  ASSESSMENT_REQUEST: 84,
} as const;

interface Notice {
  eventType: number;
  entityId: number;
  notificationText: string;
  eventData: Record<string, unknown>;
}

/** Newest first for each user. Those of the last three days are unread. */
export function makeNotifications(modules: Module[]) {
  /** In the text, "%" stands for the module's name. */
  function about(moduleId: number, eventType: number, text: string, more = {}): Notice {
    const { name, moduleType, skillId, skillName, lessonId, metaInformation } = modules.find(
      (module) => module.moduleId === moduleId,
    )!;
    const { scheduledDate } = metaInformation;
    const skill = { skillId, skillName, skillImageUrl: coverUrl('skill', skillId) };
    return {
      eventType,
      entityId: moduleId,
      notificationText: text.replace('%', name),
      eventData: { moduleId, moduleName: name, moduleType, lessonId, scheduledDate, ...skill, ...more },
    };
  }

  const { asha, mateo } = UserIds;
  const { skillId, name: skillName, imageUrl: skillImageUrl } = skills.repair;
  const sent: [userId: number, daysAgo: number, Notice][] = [
    [asha, 0.1, about(107, Events.REMINDER, '% is due tomorrow.', { dueDate: inDays(1) })],
    [asha, 1, about(108, Events.REMINDER, '% is overdue.', { dueDate: inDays(-4) })],
    [asha, 2, about(103, Events.MODULE_PUBLISHED, '% has been assigned to you.')],
    [asha, 4, about(104, Events.LIVE_SCHEDULED, 'You are invited to the live session %.')],
    [asha, 5, about(134, Events.DUE_DATE_CHANGED, 'You have more time for %.', { dueDate: inDays(12) })],
    [asha, 6, about(124, Events.PARTNER_COURSE_ADDED, '% has been assigned to you.')],
    [asha, 8, about(105, Events.CLASSROOM_INVITED, 'You have a seat in the %.', { batchId: 1051 })],
    [
      asha,
      18,
      {
        eventType: Events.ADDED_TO_SKILL,
        entityId: skillId,
        notificationText: `${skillName} has been added to your skills.`,
        eventData: { skillId, skillName, skillImageUrl },
      },
    ],
    [asha, 27, about(110, Events.BATCH_COMPLETED, 'You have completed %.', { batchId: 1101 })],
    [
      mateo,
      1,
      {
        eventType: Events.ASSESSMENT_REQUEST,
        entityId: 71,
        notificationText: 'Asha Rao has asked you to rate two of her skills.',
        eventData: { skillAssessmentGroupId: 71 },
      },
    ],
    [mateo, 2, about(103, Events.MODULE_PUBLISHED, '% has been assigned to you.')],
  ];
  return sent.map(([userId, daysAgo, notice], index) => ({
    notificationId: index + 1,
    userId,
    updatedOn: inDays(-daysAgo),
    isRead: daysAgo > 3,
    ...notice,
  }));
}

export const notificationAnswer = (notification: ReturnType<typeof makeNotifications>[number]) => ({
  ...notification,
  eventData: JSON.stringify(notification.eventData),
});
