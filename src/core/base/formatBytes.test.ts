import { formatBytes } from './formatBytes';

test.each([
  [0, 2, '0 Bytes'],
  [undefined, 2, '0 Bytes'],
  [1023, 2, '1023 Bytes'],
  [1024, 2, '1 KB'],
  [1536, -1, '2 KB'],
  [5_000_000, 2, '4.77 MB'],
])('%p bytes with %d decimals are %p', (size, decimals, text) => {
  expect(formatBytes(size, decimals)).toBe(text);
});
