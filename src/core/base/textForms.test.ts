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

test('rich text has a tag with something in it', () => {
  expect(['a <b>c', '1 < 2', '<>', undefined].map(isRichText)).toEqual([true, false, false, false]);
});

test.each([
  ['abcdefghijkl', 13, 'abcdefghijkl'],
  ['abcdefghijkl', 12, 'abc...ijkl'],
  ['abcdefghijkl', 4, 'a...'],
  ['abcdefghijkl', 1, '...'],
])('%s cut to %i is %s', (text, maximum, expected) => {
  expect(truncateStringFromMiddle(text, maximum)).toBe(expected);
});
