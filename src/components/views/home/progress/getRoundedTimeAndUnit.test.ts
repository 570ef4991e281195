import { getRoundedTimeAndUnit } from './getRoundedTimeAndUnit';

test.each([
  [undefined, '0 mins'],
  [0.4, '0 mins'],
  [0.5, '1 min'],
  [59.6, '60 mins'],
  [61, '1 hr'],
  [66, '1.1 hrs'],
  [75, '1.3 hrs'],
  [119, '2.0 hrs'],
  [600_000, '10000 hrs'],
  [600_030, '10000+ hrs'],
])('%p minutes read "%s"', (minutes, text) => {
  const { roundedTimeSpent, timeSpentUnitText } = getRoundedTimeAndUnit(minutes);
  expect(`${roundedTimeSpent} ${timeSpentUnitText}`).toBe(text);
});
