import { EventBus } from '@/core/state/EventBus';
import { EventTypes } from '@/core/tables/notificationEventTypes';
import { applyDefaultTerms } from '@/language/defaultTerms';
import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { Notification } from './Notification';
import type { EventData } from './EventData';

/** As the server writes it: UTC, without saying so. */
const inHours = (hours: number) => new Date(Date.now() + hours * 3_600_000).toISOString().slice(0, 19);

beforeEach(() => {
  applyDefaultTerms();
  signIn();
});

test("a company's notification shows the server's sentence, and reads numbers sent as texts", () => {
  const notification = new Notification({
    id: 7,
    eventType: '12',
    entityId: '31',
    eventData: '{"skillImageUrl":"skill.png","status":"CONFIRMED"}',
    updatedOn: inHours(-3),
    notificationText: 'Ravi has submitted',
  });
  expect(notification.toJSON()).toMatchObject({
    notificationId: 7,
    eventType: 12,
    entityId: 31,
    title: 'Ravi has submitted',
    skillImageUrl: 'skill.png',
    createdTimeDisplay: '3 hours ago',
    desiredUserContext: 2,
  });
  expect(notification.isConfirmed()).toBe(true);
});

test.each([undefined, '{"moduleId":', 'null', '5'])(
  'with the event data %p it shows without',
  (eventData) => {
    const notification = new Notification({ eventData, notificationText: 'Welcome' });
    expect([notification.title, notification.eventData, notification.isConfirmed()]).toEqual([
      'Welcome',
      {},
      false,
    ]);
  },
);

describe('at a school', () => {
  const names = ['Ann Lee', 'Bo Kim', 'Cy Rao'].map((name) => ({
    firstName: name.split(' ')[0],
    lastName: name.split(' ')[1],
  }));
  const typed = { buzzpostTypeId: '2', buzzTypeName: 'Idea' };
  const notificationOf = (event: keyof typeof EventTypes, eventData: EventData = {}) =>
    new Notification({
      eventType: EventTypes[event],
      eventData,
      updatedOn: inHours(-3),
      notificationText: 'Unused',
    });

  beforeEach(() => signIn({ user: { clientSegment: 'K12' } }));

  test.each<[keyof typeof EventTypes, EventData, string]>([
    ['CHAT', {}, ''],
    ['INVITED_TO_TEAM', { teamName: 'Chess' }, 'You have been invited to join Chess'],
    ['INVITED_TO_TEAM', {}, 'You have been invited to join '],
    ['SELF_PACED_MODULE_PUBLISHED', { moduleName: 'Maths' }, 'A new Module Maths has been assigned to you'],
    [
      'SELF_PACED_MODULE_PUBLISHED',
      { moduleName: 'Maths', isReminder: true, dueDate: '2026-03-05T14:30:00' },
      'The Module Maths is due on 05 Mar, 2026 02:30 PM',
    ],
    [
      'LIVE_MODULE_SCHEDULED',
      { moduleName: 'Maths', scheduledDate: inHours(2) },
      'The Live Module Maths will start in 2 hours',
    ],
    ['BUZZ_POST_CREATED', { ...names[0], buzzPostText: 'Hi' }, 'Ann Lee has shared a new Buzz post: Hi'],
    ['BUZZ_POST_CREATED', { ...names[0], ...typed, buzzPostText: 'Hi' }, 'New post: Idea Hi Ann Lee'],
    [
      'BUZZ_POST_COMMENT_RECEIVED',
      { ...typed, names },
      'Ann Lee,Bo Kim and 1 more have commented on your Idea post',
    ],
    [
      'BUZZ_POST_COMMENT_RECEIVED',
      { buzzpostTypeId: 1, names: names.slice(2) },
      'Cy Rao has commented on your Buzz post',
    ],
    [
      'BUZZ_POST_REPLY_RECEIVED',
      { names: names.slice(1) },
      'Bo Kim,Cy Rao have replied to your comment on a Buzz post',
    ],
    ['BUZZ_POST_REPLY_RECEIVED', { names: [] }, ''],
    ['ASSIGNMENT_SUBMITTED', { names }, 'Ann Lee, Bo Kim and 1 more have submitted an assignment'],
    ['ASSIGNMENT_SUBMITTED', {}, ''],
    [
      'HOME_ACTIVITY_LAUNCHED',
      { activityName: 'Sums', courseName: 'Maths' },
      'Sums has been assigned to you under Maths',
    ],
    [
      'HOME_ACTIVITY_LAUNCHED',
      { activityName: 'Sums', courseName: 'Maths', activityType: 3 },
      'A new Quiz Sums has been assigned to you under Maths',
    ],
    ['IDAP_APPROVED', { idapStatus: 3, userFullName: 'Bo Kim' }, 'Development plan Approved by Bo Kim'],
    ['IDAP_APPROVED', { idapStatus: 4, userFullName: 'Bo Kim' }, 'Development plan Rejected by Bo Kim'],
    [
      'IDAP_JOURNEY_STATUS_UPDATED',
      { updatedUserType: 1, userFullName: 'Bo Kim', statusText: 'Started' },
      'Reportee Bo Kim has changed the status of the development plan to Started',
    ],
  ])('%s with %j reads "%s"', (event, eventData, title) => {
    expect(notificationOf(event, eventData).title).toBe(title);
  });

  test.each<[keyof typeof EventTypes, EventData, number]>([
    ['INVITED_TO_TEAM', {}, 5],
    ['MODULE_PROGRESS_RESET', {}, 2],
    ['IDAP_JOURNEY_STATUS_UPDATED', { updatedUserType: 1 }, 2],
    ['IDAP_JOURNEY_STATUS_UPDATED', { updatedUserType: 2 }, 1],
  ])('%s with %j is meant for the context %i', (event, eventData, context) => {
    expect(notificationOf(event, eventData).desiredUserContext).toBe(context);
  });

  test('a live module has always just started', () => {
    expect(notificationOf('LIVE_MODULE_STARTED').createdTimeDisplay).toBe('a few seconds ago');
  });
});

test('the unread count is handed over, and a failure to get it tells nobody', async () => {
  const callback = jest.fn();
  const onFailure = jest.fn();
  EventBus.bind('ajax:failure', onFailure);

  stubServer({ 'svc/notification/currentuser/notifications/count': () => 0 });
  await Notification.fetchNotificationCountAndUpdate({ callback });
  stubServer({ count: () => status(500) });
  await Notification.fetchNotificationCountAndUpdate({ callback });

  expect(callback.mock.calls).toEqual([[{ notificationsCount: 0 }]]);
  expect(onFailure).not.toHaveBeenCalled();
});

test("attendance is recorded under the module's id, which can't change the path", async () => {
  const sent = stubServer();
  await new Notification({ eventData: { moduleId: '3/31' } }).recordLiveModuleAttendance();
  expect(sent[0]?.url).toContain('https://acme.test/api/module/joinLiveModule/3%2F31?');
});
