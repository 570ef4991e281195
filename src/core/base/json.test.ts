import { mergeSafely, parseList, parseObject } from './json';

test.each(['{broken', '', 'null', '7', '"text"', undefined])(
  '%p holds neither an object nor a list',
  (text) => {
    expect(parseObject(text)).toBeUndefined();
    expect(parseList(text)).toEqual([]);
  },
);

test('a layer changes texts, but neither the shape, the base nor a prototype', () => {
  const base = { common: { yes: 'Yes', no: 'No', ok: 'Ok' }, home: { title: 'Home' } };
  const layer = JSON.parse(
    '{"common":{"yes":"Oui","no":{"a":1},"ok":null},"home":"x","__proto__":{"bad":1}}',
  );

  const merged = mergeSafely(base, layer);

  expect(merged).toEqual({ common: { yes: 'Oui', no: 'No', ok: 'Ok' }, home: { title: 'Home' } });
  expect(base.common.yes).toBe('Yes');
  expect('bad' in merged).toBe(false);
});
