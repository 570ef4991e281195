import { getApiUrl } from '@/core/config/addresses';
import { setOfflineEnabled } from '@/core/offline/offlineDatabase';
import { retrievePersistedDataForUser } from '@/core/offline/storedAnswers';
import { EventBus } from '@/core/state/EventBus';
import { session } from '@/core/state/session';
import { clearDatabases } from '@test/platform/storage/database';
import { endlessBody, status, stubServer } from '@test/server';
import { ACCESS_TOKEN, signIn } from '@test/signIn';

import { AjaxCaller, type AjaxOptions } from './AjaxCaller';

/** Everybody who was told of an outcome, in order. */
let told: unknown[][];
const tell =
  (who: string) =>
  (...what: unknown[]) =>
    void told.push([who, ...what]);
const whoWasTold = () => told.map(([who]) => who);

const submit = (options: Partial<AjaxOptions> = {}) =>
  new AjaxCaller({
    serviceUrl: getApiUrl('api/todo'),
    callType: 'GET',
    callback: tell('callback'),
    onFailure: tell('onFailure'),
    ...options,
  }).submitRequest({ successHandler: tell('successHandler'), errorHandler: tell('errorHandler') });

beforeAll(() => {
  for (const name of ['ajax:success', 'ajax:failure', 'crashlytics:report'] as const)
    EventBus.bind(name, tell(name));
});

beforeEach(() => {
  told = [];
  signIn();
  session.isOnline = true;
  setOfflineEnabled(true);
  clearDatabases();
});

afterEach(() => jest.useRealTimers());

describe('what is sent', () => {
  const always = { accept: 'application/json', 'x-requested-with': 'XMLHttpRequest' };
  const identity = { 'access-token': ACCESS_TOKEN, 'user-agent': 'TovrinApp' };
  const json = { 'content-type': 'application/json;charset=UTF-8' };

  test.each<[Partial<AjaxOptions>, string, object, string | undefined]>([
    [{ parameterString: '' }, 'GET', identity, undefined],
    [{ callType: undefined, parameterString: '{}' }, 'POST', { ...identity, ...json }, '{}'],
    [{ callType: 'PUT', isAnonymous: true }, 'PUT', json, undefined],
    [
      { callType: 'DELETE', headers: [{ name: 'a', value: 'b' }] },
      'DELETE',
      { ...identity, a: 'b' },
      undefined,
    ],
  ])('%j', async (options, method, headers, body) => {
    const sent = stubServer();
    await submit(options);

    expect(sent).toMatchObject([{ method, body }]);
    expect(Object.fromEntries(sent[0]!.headers)).toEqual({ ...always, ...headers });
  });

  test.each([
    ['api/module/getPagedToDoList', /ToDoList\?V=\d{13}$/],
    ['api/list?limit=10', /\?limit=10&V=\d{13}$/],
    ['api/list?all', /\?all\?V=\d{13}$/],
  ])('%s ends with the time', async (path, expected) => {
    const sent = stubServer();
    await submit({ serviceUrl: getApiUrl(path) });
    expect(sent[0]?.url).toMatch(expected);
  });

  test('without a token the header is left out', async () => {
    const sent = stubServer();
    session.accessToken = undefined;
    await submit();
    expect(sent[0]?.headers.has('Access-Token')).toBe(false);
  });
});

describe('who is told', () => {
  test.each([
    [200, '{}'],
    [201, '{}'],
    [204, ''],
  ])('%d is a success', async (code, text) => {
    stubServer({ todo: () => status(code) });
    await submit();
    expect(told).toEqual([
      ['callback', text],
      ['successHandler', code, text],
      ['ajax:success', expect.any(AjaxCaller)],
    ]);
  });

  test.each([
    [202, '{}', () => status(202)],
    [400, '{"message":"No","token":"t"}', () => status(400, { message: 'No', token: 't' })],
    [0, '', () => Promise.reject(new Error('No connection'))],
  ])('%d is a failure, reported with the whole answer', async (code, responseText, todo) => {
    stubServer({ todo });
    await submit();
    expect(told).toEqual([
      ['ajax:failure', code, '', responseText],
      ['errorHandler', code, '', responseText],
      ['onFailure', { status: code, statusText: '', responseText }],
    ]);
  });

  test.each<[string, Partial<AjaxOptions>, number, Record<string, string>, unknown[]]>([
    ['is a broken connection', {}, 200, {}, ['ajax:failure', 0, '', '']],
    ['keeps an error status', {}, 401, {}, ['ajax:failure', 401, '', '']],
    ['is in order after a HEAD', { callType: 'HEAD' }, 200, {}, ['callback', '']],
    ['is in order when it was packed', {}, 200, { 'Content-Encoding': 'gzip' }, ['callback', '']],
  ])('an empty body with a length %s', async (_, options, code, headers, outcome) => {
    stubServer({
      todo: () => new Response('', { status: code, headers: { 'Content-Length': '20', ...headers } }),
    });
    await submit(options);
    expect(told[0]).toEqual(outcome);
  });

  test('a body that never ends is a failure after a minute', async () => {
    jest.useFakeTimers();
    stubServer({ todo: endlessBody });
    void submit();
    await jest.advanceTimersByTimeAsync(60_000);
    expect(told[0]).toEqual(['ajax:failure', 0, '', '']);
  });

  test('each of three parallel 401 answers is on the bus once, suppressed or not', async () => {
    stubServer({ todo: () => status(401) });
    await Promise.all([submit(), submit({ suppressEvents: true }), submit({ suppressEvents: true })]);
    expect(whoWasTold().filter((who) => who === 'ajax:failure')).toHaveLength(3);
  });

  test.each<[string, Partial<AjaxOptions>, () => Response]>([
    [
      "for an earlier session's token",
      {},
      () => {
        session.accessToken = 'access-1002';
        return status(401);
      },
    ],
    ['to a request without a token', { isAnonymous: true }, () => status(401)],
  ])('a 401 %s reaches only the caller', async (_, options, todo) => {
    stubServer({ todo });
    await submit(options);
    expect(whoWasTold()).toEqual(['errorHandler', 'onFailure']);
  });

  test('a 401 after a log-out, when there is no token to send, ends no session', async () => {
    session.accessToken = undefined;
    stubServer({ todo: () => status(401) });
    await submit({});
    expect(whoWasTold()).toEqual(['errorHandler', 'onFailure']);
  });

  test.each([
    [503, ['errorHandler', 'onFailure']],
    [200, ['callback', 'successHandler']],
  ])('a suppressed %d reaches only the caller', async (code, expected) => {
    stubServer({ todo: () => status(code) });
    await submit({ suppressEvents: true });
    expect(whoWasTold()).toEqual(expected);
  });

  test('a callback that throws becomes a crash report without secrets, unless that is waived', async () => {
    stubServer({ todo: () => ({ accessToken: 'S3CRET', name: 'Asha' }) });
    const error = new Error('Bug');
    const callback = () => {
      throw error;
    };

    await submit({ callback, serviceUrl: 'https://acme.test/todo?password=S3CRET' });
    const params = {
      serviceUrl: 'https://acme.test/todo?password=[hidden]',
      response: '{"accessToken":"[hidden]","name":"Asha"}',
    };
    expect(told[0]).toEqual(['crashlytics:report', { error, type: 'AjaxCaller', params }]);

    told = [];
    await submit({ callback, ignoreCrashReportOnCallback: true });
    expect(whoWasTold()).toEqual(['successHandler', 'ajax:success']);
  });

  test("raw bytes and the answer's headers are there on request", async () => {
    stubServer({ file: () => new Response(new Uint8Array([0, 255]), { headers: { ETag: 'v1' } }) });
    const callback = jest.fn();
    const request = new AjaxCaller({ serviceUrl: getApiUrl('file'), callback });
    await request.submitRequest({ responseType: 'arraybuffer' });

    expect([...new Uint8Array(callback.mock.calls[0][0])]).toEqual([0, 255]);
    expect(request.getResponseHeader('etag')).toBe('v1');
  });
});

describe('offline', () => {
  const offlineEnabled = { isOfflineEnabled: true, userName: 'asha' };

  test('it must be said whose answers are meant', () => {
    expect(() => submit({ isOfflineEnabled: true })).toThrow(
      'userName or failSilentlyOffline needs to be supplied',
    );
  });

  test('the last successful answer goes to the callback, and to nobody else', async () => {
    stubServer({ todo: () => [1] });
    await submit(offlineEnabled);
    const sent = stubServer({ todo: () => status(500) });
    await submit(offlineEnabled);

    told = [];
    session.isOnline = false;
    await submit(offlineEnabled);
    expect(told).toEqual([['callback', '[1]']]);
    expect(sent).toHaveLength(1);
  });

  test.each([true, false])(
    'with nothing stored the network is tried (offline use allowed: %s)',
    async (isAllowed) => {
      const sent = stubServer();
      setOfflineEnabled(isAllowed);
      session.isOnline = false;

      await submit({ ...offlineEnabled, failSilentlyOffline: true });
      expect([sent, told]).toEqual([[], []]);

      await submit(offlineEnabled);
      await submit({ failSilentlyOffline: true });
      expect(sent).toHaveLength(2);
    },
  );

  test('an empty answer leaves the stored one', async () => {
    for (const text of ['[1]', '']) {
      stubServer({ todo: () => new Response(text) });
      await submit(offlineEnabled);
    }
    expect(await retrievePersistedDataForUser('asha', getApiUrl('api/todo'))).toBe('[1]');
  });

  test("a late answer doesn't reach the organisation that has signed in meanwhile", async () => {
    stubServer({ todo: () => signIn({ user: { dbPointer: 'other' } }) && [1] });
    await submit(offlineEnabled);
    expect(await retrievePersistedDataForUser('asha', getApiUrl('api/todo'))).toBe('');
  });
});
