import { chartScale, ticksFor } from './chartScale';

test.each([
  [
    [3.2, 6.5],
    [3, 4, 5, 6, 7],
  ],
  [
    [0.11, 0.42],
    [0.1, 0.2, 0.3, 0.4, 0.5],
  ],
  [[0], [0, 0.2]],
  [
    [-40, 260],
    [-100, 0, 100, 200, 300],
  ],
])('%j has the ticks %j', (values, ticks) => expect(ticksFor(values)).toEqual(ticks));

test('the line breaks off where a week has no value', () => {
  const frame = { width: 100, height: 100, inset: { top: 0, bottom: 0, left: 0, right: 0 } };
  const { lines, points } = chartScale([2, 4, undefined, 3], frame);
  expect(lines.map((line) => line.map(({ index }) => index))).toEqual([[0, 1], [3]]);
  expect(points.map(({ x }) => Math.round(x))).toEqual([0, 33, 100]);
});
