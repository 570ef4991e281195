import { REGIONS } from './colleagues';
import { inDays } from './dates';
import type { Records } from './makeRecords';
import { Events, type SentNotification } from './notifications';
import { performanceOf } from './performance';
import { person, type User } from './users';

/** When a person was placed under a manager. Those who always were have no entry. */
export interface ReporteeMapping {
  userId: number;
  managerId: number;
  mappedOn: string;
}

// Eleven and thirteen names: 143 people pass before one comes again.
const firstNames = [
  'Aarav',
  'Beatriz',
  'Chidi',
  'Divya',
  'Emil',
  'Fatima',
  'Gaurav',
  'Hana',
  'Isaac',
  'Jyoti',
  'Karim',
];
const lastNames = [
  'Kulkarni',
  'Moreau',
  'Adeyemi',
  'Iyer',
  'Novak',
  'Siddiqui',
  'Deshmukh',
  'Sato',
  'Fernandes',
  'Banerjee',
  'Mansour',
  'Joshi',
  'Venkataraghavan',
];

const newcomer = (userId: number, number: number, managerId: number) =>
  person(userId, `ac${userId}`, {
    firstName: firstNames[number % firstNames.length]!,
    lastName: lastNames[number % lastNames.length]!,
    roleName: 'Field Officer',
    region: REGIONS[number % REGIONS.length]!,
    managerId,
  });

const newUserId = ({ users }: Records) => Math.max(...users.map((user) => user.userId)) + 1;

/** Gives a manager exactly so many people. Those who have to go are left without a manager. */
export function setTeamSize(records: Records, { userId: managerId }: User, size: number) {
  const { users, performances } = records;
  const present = users.filter((user) => user.managerId === managerId);
  for (const user of present.slice(size)) user.managerId = undefined;
  const firstId = newUserId(records);
  for (let number = 0; number < size - present.length; number++) {
    users.push(newcomer(firstId + number, number, managerId));
    performances.push(performanceOf(firstId + number));
  }
}

/** Hires people for a manager, and tells the manager so. */
export function addReportees(records: Records, { userId: managerId }: User, count: number) {
  const { users, reporteeMappings, notifications } = records;
  const mappedOn = inDays(0);
  for (let added = 0; added < count; added++) {
    const user = newcomer(newUserId(records), reporteeMappings.length, managerId);
    users.push(user);
    reporteeMappings.push({ userId: user.userId, managerId, mappedOn });
  }
  const notification: SentNotification = {
    notificationId: Math.max(0, ...notifications.map(({ notificationId }) => notificationId)) + 1,
    userId: managerId,
    updatedOn: mappedOn,
    isRead: false,
    eventType: Events.REPORTEES_ENROLLED,
    entityId: managerId,
    notificationText:
      count === 1 ? 'A new colleague now reports to you.' : `${count} new colleagues now report to you.`,
    eventData: { mappedOn },
  };
  notifications.unshift(notification);
  return notification;
}
