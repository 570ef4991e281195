import { getFormattedFieldKey, getProfileAlias, isRichText, truncateStringFromMiddle } from './textForms';

test('only the first word of a field key is in lower case', () => {
  expect(['Employee Code', 'GRADE'].map(getFormattedFieldKey)).toEqual(['employee_Code', 'grade']);
});

test.each([
  [' Mary Ann Lee ', 'ML'],
  ['J Smith', 'S'],
  ['Jo', 'J'],
  ['𠮷田 太郎', '𠮷太'],
  [null, ''],
])('the initials of %j are "%s"', (name, expected) => {
  expect(getProfileAlias(name)).toBe(expected);
});

test.each([
  ['a <b>c', true],
  ['one<br/>two', true],
  ['<P\nclass="x" hidden>', true],
  ['<img alt="" src=a.png>', true],
  ['x</h2>', true],
  ['Tara <tara@example.com>', false],
  ['<b.patel@example.com>', false],
  ['Map<String, Integer> and <https://x.test>', false],
  ['Pune<Nashik, Delhi>Agra', false],
  ['a <b and c> d, 1 < 2', false],
  ['<>', false],
  [undefined, false],
])('%j holds HTML: %s', (text, expected) => {
  expect(isRichText(text)).toBe(expected);
});

test.each([
  ['abcdefghijkl', 13, 'abcdefghijkl'],
  ['abcdefghijkl', 12, 'abc...ijkl'],
  ['abcdefghijkl', 4, 'a...'],
  ['abcdefghijkl', 1, '...'],
])('%s cut to %i is %s', (text, maximum, expected) => {
  expect(truncateStringFromMiddle(text, maximum)).toBe(expected);
});
