import { Base64 } from './Base64';

test('every byte survives the round trip, whatever the last group holds', () => {
  const bytes = String.fromCharCode(...Array(256).keys());
  for (const text of [bytes, bytes.slice(1), bytes.slice(2), ''])
    expect(Base64.atob(Base64.btoa(text))).toBe(text);
});

test('decoding skips what is no digit', () => {
  expect(['YWJj', 'YW Jj==', 'YW\nI', 'YWJjZ'].map(Base64.atob)).toEqual(['abc', 'abc', 'ab', 'abc']);
});

test('a character above 255 is refused', () => {
  expect(() => Base64.btoa('a€')).toThrow(
    "'btoa' failed: The string to be encoded contains characters outside",
  );
});
