import { formatSecondsToText, formatToTimeString } from './durations';
import { TimeUtils } from './TimeUtils';

const DAY = 86_400;

test.each([
  [0, ''],
  [61, '1 min 1 sec '],
  [3725, '1 hr 2 mins 5 secs '],
  [30 * DAY, '30 days '],
  [31 * DAY, '1 month '],
  [400 * DAY, '1 year 1 month 4 days '],
])('%d seconds in words are %p', (seconds, words) => {
  expect(formatSecondsToText(seconds)).toBe(words);
});

test('a timer rounds to the second and counts minutes past the hour', () => {
  expect([0, 59_500, 4_503_000].map(formatToTimeString)).toEqual(['00:00', '01:00', '75:03']);
});

test('a short duration has one unit, rounded up', () => {
  expect([59.2, 60, 61, 3600, 3601].map(TimeUtils.getDurationWithReadableSuffix)).toEqual([
    '60sec',
    '1min',
    '2min',
    '1hrs',
    '2hrs',
  ]);
});
