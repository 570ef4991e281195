import { restingHeight } from './restingHeight';

test.each([
  ['a short pull up falls back', 480, 0, 400],
  ['a long pull up opens it', 650, 0, 800],
  ['a flick upwards opens it', 430, -1.5, 800],
  ['a short pull down falls back', 330, 0, 400],
  ['a flick downwards shuts it', 370, 1.5, 0],
  ['a hard flick from the top stops at the low height', 760, 9, 400],
  ['a tap leaves it', 400, 0, 400],
])('%s', (_, height, speed, rest) => {
  expect(restingHeight([0, 400, 800], height, speed)).toBe(rest);
});
