import { UrlUtils } from './UrlUtils';

test.each([
  ['acme.example.com', true],
  ['HTTPS://Acme.Example.com/learn/a%20b?x=1&y=2#top', true],
  ['192.168.1.10:443', true],
  ['999.999.999.999', true],
  ['host.ab', true],
  ['', false],
  ['acme', false],
  ['acme.e', false],
  ['-acme.example', false],
  ['acme-.example', false],
  ['acme..example', false],
  ['acme.example/a b', false],
  ['acme.example@evil.example', false],
])('"%s" is an address: %s', (text, expected) => {
  expect(UrlUtils.validURL(text)).toBe(expected);
});

test('long texts that never become an address are refused without trying every split', () => {
  const texts = ['a', 'a-', 'ab.', 'a.bc/'].map((part) => `${part.repeat(5000)} `);
  expect(texts.filter(UrlUtils.validURL)).toEqual([]);
});

test('a query is not encoded, and a missing value leaves its key', () => {
  expect(UrlUtils.getQueryParamsFromObject({ a: 0, b: 'x&y', c: null })).toBe('?a=0&b=x&y&c=');
  expect(UrlUtils.getQueryParamsFromObject({})).toBe('?');
});
