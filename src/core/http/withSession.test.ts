import { provideServices } from '@/core/services';
import { renewAccessToken } from '@/core/state/accessToken';
import { EventBus } from '@/core/state/EventBus';
import { session } from '@/core/state/session';
import { status, stubServer } from '@test/server';
import { ACCESS_TOKEN, signIn } from '@test/signIn';

import { plainClient } from './plainClient';
import { postMultipart } from './postMultipart';
import { requestJson } from './requestJson';

const URL = 'https://acme.test/api/todo';
const NEXT_TOKEN = 'access-1002';

const renewSession = jest.fn<Promise<boolean>, []>();
const onFailure = jest.fn();

/** Takes the newest token only, as a server does once the first has run out. */
const serve = () =>
  stubServer({
    '.test': ({ headers }) => (headers.get('Access-Token') === NEXT_TOKEN ? { total: 3 } : status(401)),
  });

const tokensOf = (sent: ReturnType<typeof serve>) => sent.map(({ headers }) => headers.get('Access-Token'));
const outcomeOf = (request: Promise<unknown>) => request.catch(({ reason, status: code }) => [reason, code]);

beforeAll(() => {
  provideServices({ renewSession });
  EventBus.bind('ajax:failure', onFailure);
});

beforeEach(() => {
  jest.clearAllMocks();
  signIn();
  session.isOnline = true;
  renewSession.mockImplementation(async () => {
    renewAccessToken(NEXT_TOKEN);
    return true;
  });
});
afterEach(() => jest.useRealTimers());

test('every client sends again with the next token, also where the caller has written the old one', async () => {
  const sent = serve();
  const headers = { 'Access-Token': ACCESS_TOKEN, type: 'attachment' };
  const answers = await Promise.all([
    requestJson(URL, { headers: [{ name: 'userToken', value: ACCESS_TOKEN }] }),
    plainClient.json(URL),
    postMultipart(URL, { headers, parts: [] }),
  ]);
  expect(answers).toEqual([{ total: 3 }, { total: 3 }, expect.objectContaining({ status: 200 })]);
  expect(tokensOf(sent)).toEqual([...Array(3).fill(ACCESS_TOKEN), ...Array(3).fill(NEXT_TOKEN)]);
  expect(sent.filter(({ headers }) => headers.get('userToken') === NEXT_TOKEN)).toHaveLength(1);
  expect(renewSession).toHaveBeenCalledTimes(1);
});

test.each<[string, () => Promise<boolean>, unknown, number, number]>([
  ['is refused', async () => false, ['refused', 401], 1, 1],
  ['gets no answer', () => Promise.reject(new Error('No connection')), ['unreachable', 0], 1, 0],
  [
    'brings a token that is refused too',
    async () => {
      renewAccessToken('access-1003');
      return true;
    },
    ['refused', 401],
    2,
    1,
  ],
  [
    'outlasts the session: somebody else has signed in',
    async () => {
      session.accessToken = 'access-2001';
      return true;
    },
    ['refused', 401],
    1,
    0,
  ],
])('when the renewal %s', async (_, renewal, outcome, requests, endings) => {
  renewSession.mockImplementation(renewal);
  const sent = serve();
  expect(await outcomeOf(requestJson(URL))).toEqual(outcome);
  expect(sent).toHaveLength(requests);
  expect(onFailure.mock.calls.filter(([code]) => code === 401)).toHaveLength(endings);
});

test('a session is not renewed for a request without its token, nor while the user logs out', async () => {
  serve();
  await outcomeOf(requestJson(URL, { isAnonymous: true }));
  await outcomeOf(plainClient.json('https://hr.test/check'));
  session.isEnding = true;
  await outcomeOf(requestJson(URL));
  session.isEnding = false;
  expect(renewSession).not.toHaveBeenCalled();
});

test('a request that is given up while it waits is not sent again', async () => {
  jest.useFakeTimers();
  let renew!: (isRenewed: boolean) => void;
  renewSession.mockReturnValue(new Promise((resolve) => (renew = resolve)));
  const sent = serve();
  const controller = new AbortController();
  const outcomes = [requestJson(URL, { signal: controller.signal }), requestJson(URL, { timeout: 5000 })].map(
    outcomeOf,
  );
  await jest.advanceTimersByTimeAsync(1000);
  controller.abort();
  await jest.advanceTimersByTimeAsync(4000);
  expect(await Promise.all(outcomes)).toEqual([
    ['aborted', 0],
    ['unreachable', 0],
  ]);
  renewAccessToken(NEXT_TOKEN);
  renew(true);
  await jest.advanceTimersByTimeAsync(0);
  expect(sent).toHaveLength(2);
});
