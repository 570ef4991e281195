import { requestJson } from '@/core/http/requestJson';
import { stubServer } from '@test/server';

import { fetchWithin } from './fetchWithin';

const URL = 'https://acme.test/pack.json';

test.each([
  ['a request', () => requestJson(URL)],
  ['a file', async () => (await fetchWithin(1000, URL)).json()],
])('%s whose JSON begins with a byte order mark is read on phones too', async (_, read) => {
  stubServer({ [URL]: () => Object.assign(new Response(), { text: async () => '\uFEFF{"version":2}' }) });
  expect(await read()).toEqual({ version: 2 });
});

test('a byte order mark alone is an empty answer, and no lost one', async () => {
  const answer = new Response('', { headers: { 'Content-Length': '3' } });
  stubServer({ [URL]: () => Object.assign(answer, { text: async () => '\uFEFF' }) });
  expect(await (await fetchWithin(1000, URL)).text()).toBe('');
});
