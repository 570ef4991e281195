import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { appSwitch, buildSettings } from '@/core/state/buildSettings';

import {
  getApiUrl,
  getLiveApiUrl,
  getModularMonolithApiUrl,
  getServerUrl,
  getWebUrl,
  setApiUrl,
} from './addresses';
import { getMicroServiceUrl, MicroServiceTypes, setMicroServiceApis } from './microServices';
import { fetchModularMonolithConfig, setModularMonolithApiList } from './modularRouting';

beforeEach(() => {
  Object.assign(buildSettings, { ISSPECIFIC: 'false', SERVER: 'https://built.test/' });
  Object.assign(appSwitch, { isSwitched: false, config: {} });
  signIn();
});

describe("the organisation's addresses", () => {
  test('an answer replaces all four, also those it leaves out', () => {
    setApiUrl({ apiUrl: 'https://other.test/' });
    expect([getApiUrl('api/a'), getWebUrl(), getLiveApiUrl('api/b')]).toEqual([
      'https://other.test/api/a',
      '',
      'api/b',
    ]);
  });

  test("an app for one organisation ignores the answer, and a switched one its own build's too", () => {
    buildSettings.ISSPECIFIC = 'true';
    setApiUrl({ apiUrl: 'https://other.test/' });
    expect(getServerUrl()).toBe('https://built.test/');

    buildSettings.ISSPECIFIC = 'false';
    Object.assign(appSwitch, { isSwitched: true, config: { SERVER: 'https://label.test/' } });
    setApiUrl({ apiUrl: 'https://other.test/' });
    expect(getServerUrl()).toBe('https://label.test/');
  });
});

describe('paths that have moved to the modular application', () => {
  const TODO = 'api/module/getPagedToDoList';

  test.each([
    ['api/module/123/details?x=1', true],
    ['API/Module/abc-1_2/Details', true],
    [' api/module/1/details ', true],
    ['api/module/1.5/details', false],
    ['api/module/1/2/details', false],
    ['api/module//details', false],
    ['api/skill', true],
    ['api/skill/getSkills', false],
    ['v2/api/skill', false],
  ])('"%s": %s', (path, hasMoved) => {
    setModularMonolithApiList(['api/module/{moduleId}/details', 'api/skill']);
    expect(getApiUrl(path)).toBe(`https://acme.test/${hasMoved ? 'modular/' : ''}${path}`);
  });

  test('a template that makes no sense matches nothing and spoils no other', () => {
    setModularMonolithApiList(['api/(broken', null, TODO]);
    expect(getApiUrl('api/(broken')).toBe('https://acme.test/api/(broken');
    expect(getApiUrl(TODO)).toBe(`https://acme.test/modular/${TODO}`);
  });

  test("the list published under the user's db pointer routes a path with its query", async () => {
    stubServer({ '/AppConfigs/ModularAPIConfig/config.json?v=': () => ({ acme: { allowedApis: [TODO] } }) });
    await fetchModularMonolithConfig();
    expect(getApiUrl(`${TODO}?limit=10`)).toBe(`https://acme.test/modular/${TODO}?limit=10`);
  });

  test.each([
    ['is listed in other letter case', () => ({ ACME: { allowedApis: [TODO] } })],
    ['is no list', () => ({ acme: { allowedApis: TODO } })],
    ['is empty', () => null],
    ['comes with an error status', () => status(500, { acme: { allowedApis: [TODO] } })],
    ['cannot be reached', () => Promise.reject(new Error('No connection'))],
  ])("the previous organisation's list goes when the new one %s", async (_, answer) => {
    setModularMonolithApiList([TODO]);
    stubServer({ 'config.json': answer });
    await fetchModularMonolithConfig();
    expect(getApiUrl(TODO)).toBe(`https://acme.test/${TODO}`);
    expect(getModularMonolithApiUrl(TODO)).toBe(`https://acme.test/modular/${TODO}`);
  });
});

describe('micro-services', () => {
  test('a sign-in replaces the whole table and drops keys that we do not know', () => {
    setMicroServiceApis({ searchServiceUrl: 'https://search.test', weatherUrl: 'https://weather.test/' });
    expect(MicroServiceTypes).toStrictEqual({ SEARCH_SERVICE: 'https://search.test' });
    expect(getMicroServiceUrl(MicroServiceTypes.SEARCH_SERVICE, '/v1/search/')).toBe(
      'https://search.test/v1/search/',
    );
  });

  test("a request to a service that the organisation lacks can't reach any host", () => {
    setMicroServiceApis(undefined);
    const url = new URL(getMicroServiceUrl(MicroServiceTypes.COACHING, 'api/list'), 'https://page.test/');
    expect(url.protocol).not.toMatch(/^http/);
  });
});
