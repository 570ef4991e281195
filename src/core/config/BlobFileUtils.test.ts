import { status, stubServer } from '@test/server';

import { provideServices } from '@/core/services';

import { BlobFileUtils } from './BlobFileUtils';

const FILE = 'https://store.test/list.json';
const showNotice = jest.fn(() => () => {});

beforeEach(() => {
  jest.useFakeTimers();
  provideServices({ showNotice: showNotice.mockClear() });
});
afterEach(() => jest.useRealTimers());

test('a file is asked for under a new address each time', async () => {
  const sent = stubServer({ 'list.json': () => [1, 2] });
  jest.setSystemTime(1700000000000);
  expect(await BlobFileUtils.getBlobJsonFile(FILE, 'No list')).toEqual([1, 2]);
  jest.advanceTimersByTime(1);
  await BlobFileUtils.getBlobJsonFile(FILE);

  expect(sent.map(({ url }) => url)).toEqual([`${FILE}?v=1700000000000`, `${FILE}?v=1700000000001`]);
  expect(showNotice).not.toHaveBeenCalled();
});

test.each([
  ['is not JSON', () => new Response('<html>')],
  ['is an error page in JSON', () => status(404, { message: 'No such file' })],
  ['takes more than ten seconds', () => new Promise(() => {})],
])('a file that %s is refused, with a notice only for a caller that gave a text', async (_, answer) => {
  stubServer({ 'list.json': answer });
  const outcomes = Promise.allSettled([
    BlobFileUtils.getBlobJsonFile(FILE),
    BlobFileUtils.getBlobJsonFile(FILE, 'No list'),
  ]);
  await jest.advanceTimersByTimeAsync(10_000);

  expect(await outcomes).toMatchObject([{ status: 'rejected' }, { status: 'rejected' }]);
  expect(showNotice.mock.calls).toMatchObject([
    [{ text: 'No list', color: 'ALERT', duration: 'untilDismissed' }],
  ]);
});
