import { getQuantitativeScore } from './getQuantitativeScore';

test.each([
  [150.5, 151],
  [100.4, 100],
  [99.95, 100],
  [45.678, 45.7],
  [12.25, 12.3],
  [9.04, 9],
  [8.126, 8.13],
  [0.125, 0.13],
  [-0.125, -0.13],
  ['45.678', 45.7],
  [undefined, 0],
  ['good', NaN],
])('the score %p shows as %p', (score, shown) => expect(getQuantitativeScore(score)).toBe(shown));
