import { render, renderHook } from '@testing-library/react-native';
import { useEffect } from 'react';

import { stubServer } from '@test/server';
import { ACCESS_TOKEN, signIn } from '@test/signIn';

import { AppConfig } from '@/core/AppConfig';
import { buildSettings } from '@/core/state/buildSettings';

import { LogType, RemoteLogger } from './RemoteLogger';
import { useTrackLoadingTime } from './useTrackLoadingTime';

let sent: ReturnType<typeof stubServer>;
const lastRecord = () => JSON.parse(sent.at(-1)?.body ?? '');

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2031-03-04T05:06:07Z') });
  jest.spyOn(AppConfig, 'isDevMode', 'get').mockReturnValue(false);
  sent = stubServer({ '/logs/': () => ({}) });
  signIn();
});
afterEach(() => jest.useRealTimers());

test("a record says who, where and when, under the app's tag and the collector's own token", async () => {
  await RemoteLogger.logInfo({ logSender: 'Home' });

  expect(sent[0]?.url).toBe(`${buildSettings.LOG_COLLECTOR_URL}/TovrinApp`);
  expect([...(sent[0]?.headers.keys() ?? [])].sort()).toEqual(['authorization', 'content-type']);
  expect(sent[0]?.headers.get('Authorization')).toBe(`Bearer ${buildSettings.LOG_TOKEN}`);
  expect(lastRecord()).toMatchObject({
    userName: 'asha',
    dbPointer: 'acme',
    timestampUTC: 'Tue, 04 Mar 2031 05:06:07 GMT',
    logSender: 'Home',
    level: 'INFO',
  });
  expect(JSON.parse(lastRecord().userAgentString)).toMatchObject({
    platformName: 'ios',
    bundleVersionInfo: `v${buildSettings.VERSION}`,
  });
});

test("the caller's fields win over the defaults", async () => {
  await RemoteLogger.logInfo({ userName: 'mateo', level: LogType.DEBUG });
  expect(lastRecord()).toMatchObject({ userName: 'mateo', level: 'DEBUG' });
});

const error = Object.assign(new TypeError('No name'), { stack: 'at save' });
const componentStack = '\n    at Card\n    at List';

test.each([
  ['while drawing', { componentStack }, 'TypeError: No name', 'Error Occured at Card', componentStack],
  ['outside drawing', {}, 'TypeError: No name', 'Error Occured ', 'at save'],
  ['with a message', { errorMsg: 'Not saved' }, 'Not saved', 'Error Occured ', 'at save'],
  ['that is a record', { error: { status: 500 } }, '{"status":500}', 'Error Occured ', undefined],
  [
    'of a lower level',
    { logType: LogType.INFO, routeName: 'Home', componentStack },
    'TypeError: No name',
    'Error Occured in Card at Home',
    'at save',
  ],
])('an error %s', async (_case, options, exceptionMessage, exceptionType, stacktrace) => {
  await RemoteLogger.logError({ error, componentName: 'Card', ...options });
  expect(lastRecord().exception).toEqual({ exceptionMessage, exceptionType, stacktrace });
});

test('no secret leaves the device, whichever way a record takes', async () => {
  const address = `https://acme.test/file?token=${ACCESS_TOKEN}`;
  const params: Record<string, unknown> = { response: JSON.stringify({ accessToken: ACCESS_TOKEN }) };
  params.itself = params;

  await RemoteLogger.logError({ componentName: 'Card', error: new Error(`No file at ${address}`), params });
  await RemoteLogger.logInfo({ additionalData: { serviceUrl: address } });
  RemoteLogger.logPush({ logText: JSON.stringify({ id_token: ACCESS_TOKEN }) });

  expect(sent).toHaveLength(3);
  expect(JSON.stringify(sent)).not.toContain(ACCESS_TOKEN);
});

test.each([
  ['cannot be reached', () => Promise.reject(new Error('No connection'))],
  ['never answers', () => new Promise(() => {})],
])('a collector that %s neither fails nor holds up the caller', async (_case, answer) => {
  stubServer({ '/logs/': answer });
  await expect(RemoteLogger.logInfo({})).resolves.toBeUndefined();
});

test('a development build sends nothing', async () => {
  jest.spyOn(AppConfig, 'isDevMode', 'get').mockReturnValue(true);
  await RemoteLogger.logError({ error, componentName: 'Card' });
  RemoteLogger.logPush({});
  expect(sent).toEqual([]);
});

test('load times are real seconds, counted from the first drawing, the last end or the last start', async () => {
  const tracker = renderHook(useTrackLoadingTime).result.current;
  async function timeTakenAfter(ms: number) {
    jest.advanceTimersByTime(ms);
    await tracker.endTrackLoadingTime({ logSender: 'Skills' });
    return lastRecord().timeTaken;
  }

  expect(await timeTakenAfter(2340)).toBe(2.3);
  expect(await timeTakenAfter(75_400)).toBe(75.4);
  jest.advanceTimersByTime(9000);
  tracker.startTrackLoadingTime();
  expect(await timeTakenAfter(1050)).toBe(1.1);
});

test("a widget's tracker stays the same, so that an effect can depend on it", async () => {
  function Widget({ name }: { name: string }) {
    const { endTrackLoadingTime } = useTrackLoadingTime();
    useEffect(() => void endTrackLoadingTime({ logSender: name }), [name, endTrackLoadingTime]);
    return null;
  }

  render(<Widget name="Skills" />).rerender(<Widget name="Skills" />);
  await jest.runAllTimersAsync();
  expect(sent).toHaveLength(1);
  expect(lastRecord()).toMatchObject({ logSender: 'Skills', timeTaken: 0 });
});
