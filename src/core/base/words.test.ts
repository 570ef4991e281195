import { capitalizeFirstLetter, capitalizeOrEmpty, stringifyNumber } from './words';

test('ordinals are words up to 99 and digits from there', () => {
  expect([0, 13, 20, 21, 40, 99, 100].map(stringifyNumber).join(' ')).toBe(
    'zeroth thirteenth twentieth twenty-first fortieth ninety-ninth 100',
  );
});

test('the two ways to capitalise differ for a missing text', () => {
  expect([capitalizeFirstLetter('an iPad'), capitalizeFirstLetter(null), capitalizeOrEmpty(null)]).toEqual([
    'An iPad',
    null,
    '',
  ]);
});
