import { calculateDistanceBetweenTwoCoordinates as distance } from './distance';

test.each([
  [undefined, 111.19],
  ['N', 60],
  ['M', 69.09],
])('a degree along the equator in the unit %s is %d', (unit, expected) => {
  expect(distance(0, 0, 0, 1, unit)).toBeCloseTo(expected, 2);
});

test('degrees of longitude shrink towards the poles', () => {
  expect(distance(60, 10, 60, 11)).toBeCloseTo(55.59, 2);
});

test('rounding gives no NaN for the nearest and the farthest points', () => {
  for (let latitude = 0; latitude < 90; latitude += 0.5) {
    expect(distance(latitude, 7, latitude, 7 + 1e-12)).toBeCloseTo(0, 2);
    expect(distance(latitude, 0, -latitude, 180)).toBeCloseTo(20014, 0);
  }
});
