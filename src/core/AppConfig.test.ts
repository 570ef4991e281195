import { signIn } from '@test/signIn';

import { getRunningUpdateLabel } from '@/platform/updates/updates';

import { AppConfig } from './AppConfig';
import { appSwitch, buildSettings } from './state/buildSettings';
import { session } from './state/session';

function build(settings: typeof buildSettings) {
  for (const key of Object.keys(buildSettings)) Reflect.deleteProperty(buildSettings, key);
  Object.assign(buildSettings, settings);
}

beforeEach(() => {
  build({});
  Object.assign(session, { user: undefined, organizationDbPointer: undefined });
  Object.assign(appSwitch, { isSwitched: false, config: {} });
});
afterEach(() => jest.restoreAllMocks());

describe('the build', () => {
  test("`dbPointer` is the user's, else the edition's, never the chosen organisation's", () => {
    build({ DBPOINTER: 'built' });
    AppConfig.setOrganizationDbPointer('chosen');
    expect(AppConfig.dbPointer).toBe('built');
    signIn();
    expect(AppConfig.dbPointer).toBe('acme');
  });

  test('a switch is on for exactly "true", but for two that any text turns on', () => {
    build({ ALLOW_SSO: 'TRUE', ALLOW_LOGIN: 'true', ALLOW_OAUTH: 'false', OTP_RENDER_AS_BUTTON: 'false' });
    const switches = [
      AppConfig.allowSSO(),
      AppConfig.allowLogin(),
      AppConfig.isOAuth,
      AppConfig.renderOTPAsButton(),
    ];
    expect(switches.map(Boolean)).toEqual([false, true, true, true]);
  });

  test("a switched app signs in as the white-label app does and keeps the build's update key", () => {
    build({ ALLOW_SSO: 'true', AUTH_PROVIDER: 'GOOGLE', AD_KEY: 'built-key' });
    Object.assign(appSwitch, {
      isSwitched: true,
      config: { AUTH_MANAGER_TYPE: '5', AUTH_PROVIDER: 'OFFICE365' },
    });
    expect([AppConfig.allowSSO(), AppConfig.isEncryptionEnabled(), AppConfig.authProvider]).toEqual([
      false,
      true,
      2,
    ]);
    expect(AppConfig.getCodePushDeploymentKey()).toBe('built-key');
  });

  test.each([
    [{ ENV: 'nivineltajules', ALLOW_LOGIN: 'true' }, [false, false, false, false]],
    [{ ENV: 'nivineltajulesbuzz' }, [true, true, true, false]],
    [{ ENV: 'jamores', ALLOW_LOGIN: 'true' }, [true, false, true, true]],
  ])('an edition overrules the sign-in switches: %j', (settings, expected) => {
    build(settings);
    const { allowLogin, allowSSO, isAllowLogout, disableForgotCredential } = AppConfig;
    expect([allowLogin(), allowSSO(), isAllowLogout(), disableForgotCredential()]).toEqual(expected);
  });

  test('a build that sets nothing has the defaults, and no empty entries in its lists', () => {
    expect([AppConfig.getAuthTokenKey(), AppConfig.getAuthManagerType()]).toEqual(['authToken', 1]);
    expect([AppConfig.authProvider, AppConfig.IsIosInReview]).toEqual([undefined, false]);
    expect([AppConfig.getAppDomainUrls(), AppConfig.getLoginIntroScreenImages()]).toEqual([[], []]);
  });

  test.each([
    ['https://learn.acme.test:8443/web/#/home', '&lang=en&logoIdentifier=learn.acme.test'],
    ['learn', ''],
    [undefined, ''],
  ])('the logo identifier of %s', (WEBURL, expected) => {
    build({ WEBURL });
    expect(AppConfig.getLogoIdentifier()).toBe(expected);
  });

  test.each([
    ['v7', '3.2.1', 'v3.2.1.7'],
    ['v12', undefined, 'v12'],
    [undefined, '4.0.0', 'v4.0.0'],
  ])('update %s on version %s is %s', async (label, VERSION, expected) => {
    build({ VERSION });
    jest.mocked(getRunningUpdateLabel).mockResolvedValueOnce(label);
    expect(await AppConfig.fetchBundleVersion()).toBe(expected);
  });

  test('there is no bundle version when the update service fails', async () => {
    jest.mocked(getRunningUpdateLabel).mockRejectedValueOnce(new Error('Broken'));
    expect(await AppConfig.fetchBundleVersion()).toBeUndefined();
  });
});

describe("the organisation's settings", () => {
  test('a missing switch is off; only teams are on while there are no entitlements at all', () => {
    const switches = () => [
      AppConfig.isTeamsAvailable(),
      AppConfig.isBuzzAvailable(),
      AppConfig.isExploreAvailable(),
    ];
    expect(switches()).toEqual([true, false, false]);
    signIn({ appEntitlements: { buzzEnabled: 'true', exploreEnabled: true } });
    expect(switches()).toEqual([false, false, true]);
  });

  test("entitlements take the place of the maker's values, unless they are empty", () => {
    build({ PONDREL_WEB_URL: 'https://maker.test/live', VIDEO_PLAYER_WEB_URL: 'https://maker.test/player' });
    signIn({
      appEntitlements: { pondrelWebUrl: 'https://acme.test/live', zoomReplayWebUrl: '', liveNowTitle: '' },
    });
    expect(AppConfig.getPondrelUrl()).toBe('https://acme.test/live');
    expect(AppConfig.getZoomReplayWebUrl()).toBe('https://maker.test/player');
    expect(AppConfig.getLiveNowTitle()).toBe('Live Now');
  });

  test.each([
    ['3, 7', [3, 7]],
    [3, [3]],
    ['', []],
  ])('the desktop-only partners of %j', (ignoredModuleTypes, expected) => {
    signIn({ appEntitlements: { ignoredModuleTypes } });
    expect(AppConfig.getIgnoredMoocTypes()).toEqual(expected);
  });

  test('properties follow the user who signs in later', () => {
    build({ VERSION: '3.2.1' });
    signIn();
    expect([AppConfig.IsIosInReview, AppConfig.allowFontScaling]).toEqual([false, true]);
    signIn({ appEntitlements: { iosReviewVersion: '3.2.1', allowFontScaling: false } });
    expect([AppConfig.IsIosInReview, AppConfig.allowFontScaling]).toEqual([true, false]);
  });

  test('a classroom needs approval where a rule holds its cost and names a manager', () => {
    const approvalRules = [
      { minThreshold: 0, maxThreshold: 99, approvalManagerTypes: [] },
      { minThreshold: 100, maxThreshold: 500, approvalManagerTypes: [1] },
    ];
    signIn({ settings: { 44: { classroomModuleConfig: { approvalRules } } } });
    expect([50, 100, 500, 501].map(AppConfig.isClassroomApprovalNeeded)).toEqual([false, true, true, false]);
  });

  test("a reportee's line has the displayed fields that have a value, in the leaderboard's order", () => {
    const values = { 1: 'Pune', 2: 'Secret', 3: '', 4: 'Sales', 5: 'Band 2', 6: 'West' };
    expect(AppConfig.getPreferredUDFsForAReportee(values)).toBe('');
    const leaderboardFields = [4, 2, 3, 1, 5, 6].map((fieldId) => ({ fieldId, displayed: fieldId !== 2 }));
    signIn({ settings: { 18: { leaderboardFields } } });
    expect(AppConfig.getPreferredUDFsForAReportee(values)).toBe('Sales | Pune | Band 2');
  });

  test.each([['none'], [{}], [[null]]])(
    "leaderboard fields of %j leave a reportee's line empty",
    (fields) => {
      signIn({ settings: { 18: { leaderboardFields: fields } } });
      expect(AppConfig.getPreferredUDFsForAReportee({ 1: 'Pune' })).toBe('');
    },
  );
});

test.each([
  [0, ''],
  [59, '1 min'],
  [3600, '1 hr '],
  [3661, '1 hr 2 mins'],
  [25 * 3600, '25 hrs '],
  [7170, '2 hrs '],
])('%i seconds read "%s"', (seconds, expected) => {
  expect(AppConfig.getSecondsInHrsFormat(seconds)).toBe(expected);
});

test("the injected script hands a page's messages to the web view", () => {
  const page = { postMessage: (_: string) => {}, ReactNativeWebView: { postMessage: jest.fn() } };
  new Function('window', AppConfig.getInjectedJavascript())(page);
  page.postMessage('done');
  expect(page.ReactNativeWebView.postMessage.mock.calls).toEqual([['done']]);
});
