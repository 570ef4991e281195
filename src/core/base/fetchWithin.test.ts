import { status, stubServer } from '@test/server';

import { fetchWithin } from './fetchWithin';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('an answer in time is given whatever its status, and leaves no timer behind', async () => {
  stubServer({ file: () => status(404, { message: 'Gone' }) });
  const response = await fetchWithin(1000, 'https://acme.test/file');

  expect([response.ok, response.status, await response.json()]).toEqual([false, 404, { message: 'Gone' }]);
  expect(jest.getTimerCount()).toBe(0);
});

test.each([
  ['no answer', () => new Promise(() => {})],
  ['a body that never ends', () => new Response(new ReadableStream())],
])('%s is given up at the limit', async (_, answer) => {
  stubServer({ file: answer });
  const outcome = fetchWithin(1000, 'https://acme.test/file').catch(String);

  await jest.advanceTimersByTimeAsync(1000);
  expect(await outcome).toBe('Error: No answer within 1000 ms');
});
