import { InteractiveVideoModel } from './InteractiveVideoModel';
import { VideoUsageAnalyticsModel } from './VideoUsageAnalyticsModel';
import { resumePoint } from './watchingRules';

/** Stretches in seconds. */
const visit = (...stretches: [number, number][]) =>
  stretches.map(([start, end]) => ({ start: start * 1000, end: end * 1000 }));

const usageOf = (...previousUsageAnalytics: unknown[]) =>
  new VideoUsageAnalyticsModel({ previousUsageAnalytics, playbackDuration: 100_500 });

test.each([
  ['never watched', [], undefined, false],
  ['records of another form', [[900, 700], { seen: 3 }, 'text', []], undefined, false],
  [
    'the last visit stopped before the furthest point',
    [visit([0, 60]), visit([60, 70], [10, 20])],
    20,
    false,
  ],
  ['a last visit without watching', [visit([0, 8]), []], 8, false],
  ['stopped at the end, with a part left out', [visit([0, 30], [80, 100.2])], 30, false],
  ['stopped at the end, the beginning left out', [visit([40, 100.5])], 0, false],
  ['the same half, three times', [visit([0, 50]), visit([0, 50], [0, 50])], 50, false],
  ['just under 95 %', [visit([0, 95.4])], 95.4, false],
  ['95 % in two visits, with a small gap', [visit([0, 50]), visit([50.9, 95.5])], 95.5, true],
  ['a gap of a whole second counts', [visit([0, 50]), visit([51, 95.5])], 95.5, false],
  ['a record of a longer file', [visit([60, 400])], 0, false],
])('%s', (_, visits, resumesAt, isComplete) => {
  const usage = usageOf(...visits);
  expect(resumePoint(new InteractiveVideoModel(), usage)).toBe(resumesAt);
  expect([usage.isUsageAlreadyComplete(), usage.isUsageComplete()]).toEqual([isComplete, isComplete]);
});

test('a visit saves its own stretches, which the next one reads back', () => {
  const usage = usageOf(visit([0, 10]));
  usage.updateCurrentUsageAnalytics(true, 40);
  usage.updateCurrentUsageAnalytics(false, 45);
  usage.updateCurrentUsageAnalytics(false, 0);
  usage.updateCurrentUsageAnalytics(true, 90);

  expect(usage.getCurrentUsageAnalytics()).toEqual(visit([40, 45]));
  expect(usage.getPlaybackAnalytics()).toEqual(visit([0, 10], [40, 45]));
  expect([5, 20, 42, 90].map((at) => usage.hasLocationBeenSeen(at * 1000))).toEqual([
    true,
    false,
    true,
    false,
  ]);
  expect(usageOf(JSON.parse(JSON.stringify(usage.getCurrentUsageAnalytics()))).getStartPoint()).toBe(45_000);
});
