import { arrangeByWeek, seriesOf, TOTAL_SCORE } from './kpiHistory';

const value = (metricId: number, metricDate: string, metricValue: number, metricName = 'Calls') => ({
  metricId,
  metricName,
  metricDate,
  metricValue,
});

test('each figure stands under its own KPI and week, and a missing one is a gap', () => {
  const { kpis, weeks } = arrangeByWeek(
    [
      value(1, '2026-12-20T00:00:00Z', 3),
      value(2, '2026-12-20T00:00:00Z', 30),
      value(2, '2026-12-27T00:00:00Z', 20),
      value(1, '2027-01-03T00:00:00Z', 1),
      value(2, '2027-01-03T00:00:00Z', 10),
    ],
    [
      { metricDate: '2027-01-03', metricScore: 6.5 },
      { metricDate: '2026-12-20', metricScore: 4 },
    ],
  );

  expect(kpis.map(({ metricId }) => metricId)).toEqual([1, 2]);
  // Weeks begin on Sunday, and the first one holds 1 January. The day is the same in every time zone.
  expect(weeks.map(({ number }) => number)).toEqual([2, 1, 52]);
  expect(seriesOf(weeks, 1)).toEqual([1, undefined, 3]);
  expect(seriesOf(weeks, 2)).toEqual([10, 20, 30]);
  expect(seriesOf(weeks, TOTAL_SCORE)).toEqual([6.5, undefined, 4]);
});
