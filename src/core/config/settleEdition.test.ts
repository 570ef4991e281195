import { buildSettings } from '@/core/state/buildSettings';
import { EncryptionConstants, getDecryptedValue, getEncryptedValue } from '@/core/storage/cipher';
import { storedTexts } from '@test/platform/storage/keyValueStore';
import { status, stubServer } from '@test/server';

import { buildAppSwitchLink } from './appSwitchLink';

const { KEY, IV } = EncryptionConstants;
const LINK_START = `${buildSettings.MAKER_WEB_URL}/appswitch/`;
const CLIENT = {
  WEBURL: 'https://client.test/#!/home',
  SERVER: 'https://api.client.test/',
  THEME_NAME: 'Hodalex',
};
const LOGO = { toplogo: 'https://client.test/logo.png' };
const MODULE_LINK = 'https://acme.test/module/7';

const linkTo = (payload: unknown) => LINK_START + getEncryptedValue(KEY, IV, JSON.stringify(payload));
const noConnection = () => Promise.reject(new Error('No connection'));

interface Circumstances {
  link?: string;
  logo?: () => unknown;
  /** What the build's look-up service says of the link's client. */
  server?: () => unknown;
  build?: object;
  isStoreBroken?: boolean;
}

/** One start of the app: a fresh process on the same device. */
async function start({
  link,
  logo = () => LOGO,
  server = () => ({ isAuthenticated: false }),
  build,
  isStoreBroken,
}: Circumstances = {}) {
  jest.resetModules();
  Object.assign((await import('@/core/state/buildSettings')).buildSettings, build);
  (await import('@test/platform/links/launchLink')).setLaunchLink(link);
  if (isStoreBroken) {
    const { keyValueStore } = await import('@test/platform/storage/keyValueStore');
    jest.spyOn(keyValueStore, 'get').mockRejectedValue(new Error('Busy'));
  }
  const { AppSwitchConfig } = await import('./AppSwitchConfig');
  const sent = stubServer({ getLogoConfig: logo, getAuthUrl: server });

  const settling = (await import('./settleEdition')).settleEdition();
  await jest.advanceTimersByTimeAsync(10_000);
  return {
    ...(await settling),
    isSwitched: AppSwitchConfig.getIsSwitchedFromWhiteLabelApp(),
    config: AppSwitchConfig.getWhiteLabelAppConfig(),
    logo: AppSwitchConfig.getClientLogoConfig(),
    sent,
  };
}

const OWN = { isSwitched: false, themeName: 'Tovrin' };
const SWITCHED = { isSwitched: true, themeName: 'Hodalex', config: CLIENT };

beforeEach(() => {
  jest.useFakeTimers();
  storedTexts.clear();
});
afterEach(() => jest.useRealTimers());

test.each([
  [undefined, undefined],
  ['null', undefined],
  [MODULE_LINK, MODULE_LINK],
])("a first start with the link %s is the build's own edition, for good", async (link, initialUrl) => {
  expect(await start({ link })).toMatchObject({ ...OWN, initialUrl, sent: [] });
  expect(await start({ link: linkTo(CLIENT) })).toMatchObject({ ...OWN, sent: [] });
});

test('a handed-over edition starts with its logo, now and at every later start', async () => {
  const first = await start({ link: linkTo(CLIENT) });
  expect(first).toMatchObject({ ...SWITCHED, logo: LOGO, initialUrl: undefined });
  expect(first.sent).toMatchObject([
    {
      method: 'POST',
      url: expect.stringMatching(/getLogoConfig\/\?v=\d{13}$/),
      body: '{"url":"https://client.test/home"}',
    },
  ]);

  expect(await start({ link: MODULE_LINK })).toMatchObject({
    ...SWITCHED,
    logo: LOGO,
    initialUrl: MODULE_LINK,
  });
  expect(await start({ link: linkTo({ WEBURL: 'https://other.test/' }) })).toMatchObject(SWITCHED);
});

test("any JSON counts as the logo's answer, and an edition without a theme takes the build's", async () => {
  const link = linkTo({ WEBURL: 'https://client.test/#!a#!' });
  const started = await start({ link, logo: () => status(404), build: { THEME_NAME: 'Own' } });

  expect(started).toMatchObject({ isSwitched: true, themeName: 'Own' });
  expect(started.sent[0]?.body).toBe('{"url":"https://client.test/a#!"}');
  expect(await start({ build: { THEME_NAME: '' } })).toMatchObject({ themeName: 'Tovrin' });
});

test.each([
  ['fails', noConnection],
  ['never answers', () => new Promise(() => {})],
  ['answers with a web page', () => new Response('<html>')],
])('when the logo service %s, a hand-over is tried again and a settled edition stays', async (_, logo) => {
  expect(await start({ link: linkTo(CLIENT), logo })).toMatchObject(OWN);
  expect(await start({ logo })).toMatchObject(OWN);
  expect(await start()).toMatchObject(SWITCHED);

  const withoutLogo = await start({ logo });
  expect(withoutLogo).toMatchObject(SWITCHED);
  expect(withoutLogo.logo).toEqual({});
});

describe('a link whose client the look-up service knows', () => {
  const server = () => ({
    isAuthenticated: true,
    apiUrl: 'https://api.client.test/v2/',
    webUrl: 'https://client.test/',
  });
  const ofClient = { server, logo: () => ({ ...LOGO, clientIdentifier: 'client' }) };

  test('is taken when it names that server', async () => {
    const started = await start({ ...ofClient, link: linkTo(CLIENT) });
    expect(started).toMatchObject(SWITCHED);
    expect(started.sent[1]).toMatchObject({ body: '{"clientIdentifier":"client"}' });
    // What was checked once needs no network to go on.
    expect(await start({ server: noConnection })).toMatchObject(SWITCHED);
  });

  test.each([
    ['server', { SERVER: 'https://api.client.test.evil.test/' }, ofClient],
    ['web application', { WEBURL: 'https://evil.test/', DBPOINTER: 'client' }, { server }],
  ])('is refused for good when it names another %s', async (_, forged, answers) => {
    expect(await start({ ...answers, link: linkTo({ ...CLIENT, ...forged }) })).toMatchObject({
      ...OWN,
      logo: {},
    });
    expect(await start(answers)).toMatchObject({ ...OWN, sent: [] });
  });

  test('waits for the next start when the service does not answer', async () => {
    const down = () => status(503);
    expect(await start({ ...ofClient, link: linkTo(CLIENT), server: down })).toMatchObject(OWN);
    expect(await start(ofClient)).toMatchObject(SWITCHED);
  });
});

test("one start on which the store can't be read doesn't cost the edition", async () => {
  await start({ link: linkTo(CLIENT) });
  expect(await start({ isStoreBroken: true })).toMatchObject(OWN);
  expect(await start()).toMatchObject(SWITCHED);
});

test.each([
  ["a stranger's address", linkTo(CLIENT).replace(LINK_START, 'https://evil.test/appswitch/')],
  ["a stranger's address that mentions the maker's", `https://evil.test/?${linkTo(CLIENT)}`],
  ['no payload', LINK_START],
  ['a damaged payload', linkTo(CLIENT).slice(0, -9)],
  ['a list', linkTo([CLIENT])],
  ['no web address', linkTo({ ...CLIENT, WEBURL: 7 })],
  ['a server without https', linkTo({ ...CLIENT, SERVER: 'http://api.client.test/' })],
  ['a sign-on service without https', linkTo({ ...CLIENT, THIRD_PARTY_SSO: 'http://sso.client.test/' })],
  ['a script for a sign-in page', linkTo({ ...CLIENT, OTP_LOGIN_URL: 'javascript:steal()' })],
])('a link with %s is ignored and stores nothing', async (_, link) => {
  const started = await start({ link, build: { AUTHURL: 'https://auth.test/' } });
  expect(started).toMatchObject({ ...OWN, initialUrl: undefined, sent: [] });
  expect(storedTexts.size).toBe(0);
});

test("only an edition's own texts are taken over, also from a link that was encoded on its way", async () => {
  const link = linkTo({ ...CLIENT, STORAGE_PASSPHRASE: 'theirs', ALLOW_SSO: true });
  const encoded = `${LINK_START}${encodeURIComponent(link.slice(LINK_START.length))}?source=mail`;
  expect((await start({ link: encoded })).config).toEqual(CLIENT);
});

test("a link that this build makes is understood, and leaves the build's secrets behind", async () => {
  const link = buildAppSwitchLink({ ...buildSettings, WEBURL: 'http://localhost:4000/web/' });
  const carried = JSON.parse(getDecryptedValue(KEY, IV, link.slice(LINK_START.length)));

  expect(carried).toMatchObject({ API_TOKEN: buildSettings.API_TOKEN, ENV: 'sandbox' });
  for (const secret of ['STORAGE_PASSPHRASE', 'KEY', 'IV', 'LOG_TOKEN'])
    expect(carried).not.toHaveProperty(secret);
  expect(await start({ link })).toMatchObject({ isSwitched: true, config: carried });
});
