/*
 * Describes the artifact viewer with an article, a video and a podcast, together with its rating
 * dialog and the reviews screen. viewer() turns a number into the route and params, 4 giving
 * artifact-4. Failures are arranged in the sandbox, while the other states are reached by presses
 * and page messages.
 */
import type { Stop } from '../stops/Stop';

const viewer = (number: number) =>
  ({ route: 'ArtifactView', params: { artifact: { moduleId: `artifact-${number}` } } }) as const;

/**
 * An init message and then a height of 400, delivered as if the embedded page had sent them.
 */
const pageHasLoaded = [
  { pageSays: { type: 'tovrin_initArtifacts' } },
  { pageSays: { type: 'tovrin_dimensions', height: 400 } },
];

/**
 * In the stop with the notification, the calendar is opened and left again, and the rating begun
 * before has to be still there.
 */
export const stops: Stop[] = [
  { name: 'an article', ...viewer(4), steps: pageHasLoaded, shows: ['Mark as done', 'Related'] },
  {
    name: 'rating it',
    ...viewer(4),
    steps: [{ press: 'Mark as done' }, { press: 'star-4' }],
    shows: ['AWESOME !!', 'Add a comment (Optional)'],
  },
  {
    name: 'a rating begun, after a notification',
    platform: 'android',
    ...viewer(4),
    steps: [{ press: 'Mark as done' }, { press: 'star-4' }, { open: 'CalendarView' }, { back: true }],
    shows: ['AWESOME !!'],
  },
  { name: 'a rating given', ...viewer(1), steps: [{ press: 'Completed' }], shows: ['AWESOME !!'] },
  { name: 'a video', ...viewer(15), shows: ['Related', 'rating-summary'] },
  {
    name: 'YouTube is blocked',
    ...viewer(15),
    // Infinity keeps the script unavailable on a repeated request too.
    arrange: ({ orders }) => orders.dropConnection('youtube/iframe_api', { times: Infinity }),
    shows: ['Video Playback Unavailable'],
  },
  {
    name: 'a podcast',
    ...viewer(18),
    steps: [{ press: 'Play' }, { press: 'Pause' }],
    shows: ['audioSeekBar', 'Mark as done'],
  },
  {
    name: 'a podcast without its sound',
    ...viewer(18),
    arrange: ({ orders }) => orders.changeArtifact('artifact-18', { url: '' }),
    shows: ['Something went wrong', 'Try Again'],
  },
  {
    name: 'reviews',
    route: 'ArtifactRateAndCommentView',
    params: { moduleId: 'artifact-1', defaultArtifactCount: 10 },
    shows: ['Rating and Comments'],
  },
];
