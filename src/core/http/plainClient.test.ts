import { status, stubServer } from '@test/server';
import { ACCESS_TOKEN, signIn } from '@test/signIn';

import { EventBus } from '@/core/state/EventBus';

import { plainClient, type PlainRequestOptions } from './plainClient';

const URL = 'https://acme.test/api/account/updateUserSession';
const identity = { 'access-token': ACCESS_TOKEN, 'user-agent': 'TovrinApp' };

beforeEach(() => signIn());
afterEach(() => jest.restoreAllMocks());

test.each<[string, PlainRequestOptions, object]>([
  [URL, {}, identity],
  [URL, { isAnonymous: true }, {}],
  ['https://hr.test/check', { headers: [{ name: 'Authorization', value: 't' }] }, { authorization: 't' }],
  ['https://acme.test.evil.test/', {}, {}],
  ['https://acme.test@evil.test/', {}, {}],
  ['https://evil.test/?next=https://acme.test/', {}, {}],
  ['http://acme.test/', {}, {}],
])('a post to %s with %j carries the content type and %j', async (url, options, headers) => {
  const sent = stubServer({ '.test': () => status(202, { done: true }) });
  expect(await plainClient.json(url, { method: 'POST', body: { a: 1 }, ...options })).toEqual({ done: true });

  expect(sent).toMatchObject([{ url, body: '{"a":1}' }]);
  expect(Object.fromEntries(sent[0]!.headers)).toEqual({
    'content-type': 'application/json;charset=UTF-8',
    ...headers,
  });
});

test.each([
  [
    { reason: 'refused', status: 401, responseText: '{"message":"No"}' },
    () => status(401, { message: 'No' }),
  ],
  [{ reason: 'unreadable', status: 200 }, () => new Response('<html>')],
  [{ reason: 'unreachable', status: 0 }, () => Promise.reject(new Error('No connection'))],
])('%j reaches the caller and nobody else', async (failure, updateUserSession) => {
  stubServer({ updateUserSession });
  const fire = jest.spyOn(EventBus, 'fire');
  await expect(plainClient.json(URL)).rejects.toMatchObject(failure);
  expect(fire).not.toHaveBeenCalled();
});
