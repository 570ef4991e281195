import type { Sandbox } from '../../sandbox/makeSandbox';
import { Events } from '../../sandbox/records/notifications';
import type { Stop } from '../stops/Stop';

const route = 'NotificationView';

const onlyOf =
  (...eventTypes: number[]) =>
  ({ records }: Sandbox) => {
    records.notifications = records.notifications.filter(({ eventType }) => eventTypes.includes(eventType));
  };

export const stops: Stop[] = [
  { name: 'notifications', route, shows: ['Clear All', 'notification'] },
  { name: "a pupil's notifications", user: 'leo', route, shows: ['Clear All', 'notification'] },
  {
    name: 'a long notification, expanded',
    arrange: onlyOf(Events.JOURNEY_COMPLETED, Events.OJT_COMPLETE, Events.REMINDER),
    route,
    steps: [{ press: 'Read More' }],
    shows: ['Read Less'],
  },
  {
    name: 'clear all, asked',
    route,
    steps: [{ press: 'Clear All' }],
    shows: ['Are you sure want to clear all notifications?'],
  },
  {
    name: 'all cleared',
    route,
    steps: [{ press: 'Clear All' }, { press: 'Yes' }],
    shows: ['There are no notifications as yet.'],
  },
  {
    name: 'training passed',
    arrange: onlyOf(Events.OJT_COMPLETE),
    route,
    steps: [{ press: 'You have passed your Van and Tool Inspection.' }],
    shows: ['Congratulations!', 'View Details'],
  },
  {
    name: 'training failed',
    route,
    params: {
      fromOjtCompleteModule: true,
      notification: {
        ojtName: 'Working Safely on Ladders',
        conductedBy: 'Mateo Lindqvist',
        conductedOn: '2026-03-10T09:30:00',
        result: 'Fail',
        score: 45,
      },
    },
    shows: ['You have completed'],
  },
  {
    name: 'new reportees, from the list',
    user: 'mateo',
    arrange: ({ orders }) => void orders.enrolReportees(),
    route,
    steps: [{ press: '60 new colleagues now report to you.' }],
    shows: ['User Name'],
  },
  {
    name: 'training without a result, from a push',
    route,
    params: {
      fromOjtCompleteModule: true,
      notification: JSON.stringify({
        ojtName: 'Shadowing a Senior Technician on Commercial Heat Pump Visits',
        conductedBy: 'Mateo Lindqvist',
        conductedOn: '2026-03-10T09:30:00',
      }),
    },
    shows: ['You have successfully completed'],
  },
];
