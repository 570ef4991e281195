import { readCode } from './readCode';

test.each([
  ['a digit is added', '24', '246', '246'],
  ['a digit is taken back', '246', '24', '24'],
  ['a full code takes no more', '2468', '24681', '2468'],
  ['a pasted message gives its code', '', 'Your code is 24 68, good for 10 minutes', '2468'],
  ['a code pasted behind a begun one replaces it', '99', '992468', '2468'],
  ['a code pasted behind a wrong one replaces it', '1111', '11112468', '2468'],
  ['autofill replaces the whole text', '24', '2468', '2468'],
  ['Arabic and Hindi digits are read', '', '٢٤६८', '2468'],
])('%s', (_, before, text, code) => {
  expect(readCode(text, before, { length: 4, isNumeric: true })).toBe(code);
});

test('behind a refused code the next digit begins a new one, and the last can still be taken back', () => {
  const refused = { length: 4, isNumeric: true, isWrong: true };
  expect(readCode('13572', '1357', refused)).toBe('2');
  expect(readCode('135', '1357', refused)).toBe('135');
});

test('a code with letters keeps their case, and loses only blanks', () => {
  expect(readCode(' aB 3-x', '', { length: 6, isNumeric: false })).toBe('aB3-x');
});
