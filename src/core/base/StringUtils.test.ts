import { StringUtils } from './StringUtils';

const { addPrefix, addSuffix, replaceAllTextOccurrences, uniqueByProperty } = StringUtils;

test('arguments can be given at once or one at a time', () => {
  expect([addPrefix('^', ''), addPrefix('^')('a'), addSuffix('$')('a')]).toEqual(['^', '^a', 'a$']);
  expect(replaceAllTextOccurrences('a+', '$&', 'bAab a')).toBe('b$&b $&');
  expect([replaceAllTextOccurrences('a', '')('aba'), replaceAllTextOccurrences('a')('-')('aba')]).toEqual([
    'b',
    '-b-',
  ]);
});

test('a pattern gives the same answer each time it is tested', () => {
  const pattern = StringUtils.createRegexPattern(StringUtils.escapeForwardSlashes('api/module'));
  const path = StringUtils.removeQueryParams(' API/Module?x=1 ');
  expect([path, StringUtils.regexTest(pattern, path), StringUtils.regexTest(pattern, path)]).toEqual([
    'API/Module',
    true,
    true,
  ]);
});

test('of items with the same property the first is kept', () => {
  const items = [
    { id: 1, name: 'a' },
    { id: 2, name: 'b' },
    { id: 1, name: 'c' },
  ];
  expect(uniqueByProperty(items, 'id')).toEqual(items.slice(0, 2));
  expect(uniqueByProperty(items)('name')).toEqual(items);
});
