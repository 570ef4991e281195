import type { Stop } from '../stops/Stop';

const journey = (journeyId: number) => ({ route: 'JourneyView', params: { journeyId } }) as const;

export const stops: Stop[] = [
  { name: 'in order', ...journey(52), shows: ['Run Your Week', 'Start'] },
  { name: 'by date', ...journey(53), shows: ['Ready for Heat Pumps', 'Duration: 26 mins'] },
  { name: 'thirty steps', ...journey(54), shows: ['A Year on the Road', 'Un-Enroll'] },
  {
    name: 'leave it?',
    ...journey(54),
    steps: [{ press: 'Un-Enroll' }],
    shows: ['Cancel'],
  },
  { name: 'evaluations and training', ...journey(55), shows: ['Selling Side by Side', 'Peer'] },
  { name: 'completed', ...journey(51), shows: ['Score Card', 'Take your Survey'] },
  { name: 'points', ...journey(51), steps: [{ press: '25pts' }], shows: ['+25'] },
  {
    name: 'points, by notification',
    route: 'NotificationView',
    params: {
      fromJourneyCompletionPointsModal: true,
      notification: { journeyName: 'Welcome & First Visits', points: 25 },
    },
    shows: ['+25'],
  },
  {
    name: 'scorecard',
    ...journey(51),
    steps: [{ press: 'Score Card' }, { pageSays: { type: 'journey-data-request' } }],
  },
  {
    name: 'withdrawn',
    ...journey(52),
    arrange: ({ orders }) => orders.changeJourney(52, { isPublished: false }),
    shows: ['Run Your Week', 'Ok'],
  },
];
