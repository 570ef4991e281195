import { signIn } from '@test/signIn';

import { appSwitch, buildSettings } from '@/core/state/buildSettings';
import { session } from '@/core/state/session';
import { PlatformUtils } from '@/platform/device/PlatformUtils';

import { checkDBPointer, editions, skillListingItemImageRatio } from './editions';

const whatHolds = () => Object.entries(editions).flatMap(([name, holds]) => (holds() ? name : []));

beforeEach(() => {
  Object.assign(session, { user: undefined, organizationDbPointer: undefined });
  Object.assign(buildSettings, {
    ENV: 'sandbox',
    DBPOINTER: '',
    APP_ID: 'com.client',
    IOS_APP_ID: 'com.client',
  });
  Object.assign(appSwitch, { isSwitched: false, config: {} });
});
afterEach(() => jest.restoreAllMocks());

test.each([
  ['dohefe', ['isDohefe', 'isLightBackground']],
  ['nivinel', ['isNivinel', 'isDarkBackgroundLogin', 'shouldDisplayOrganizationUrlOption']],
  ['tovrindev', ['isStaging', 'isTovrinDev', 'canUseTovrinFont']],
  ['prod', ['canUseTovrinFont']],
  ['Dohefe', []],
  [undefined, []],
])('before sign-in, a build with ENV %s is %j', (ENV, expected) => {
  buildSettings.ENV = ENV;
  expect(whatHolds()).toEqual(expected);
});

test.each([
  ['rupaler', ['isRupaler', 'isLightBackground', 'isHelmetAdherenceEnabled']],
  ['TajulesHRLXP', ['isTajules']],
  ['BIMEVIMSingapore1', ['isBimevimSingapore', 'isBimevimSingaporeIntune', 'isLightBackground']],
  ['acme', []],
])('a user of %s makes the app %j', (dbPointer, expected) => {
  signIn({ user: { dbPointer } });
  expect(whatHolds()).toEqual(expected);
});

test.each([
  ['hitezul', true, false],
  ['nivinelmasucok', false, false],
])("after a switch from %s, only some editions go by that app's ENV", (ENV, isHitezul, isNivinelMasucok) => {
  buildSettings.ENV = 'nivinel';
  Object.assign(appSwitch, { isSwitched: true, config: { ENV } });
  expect([editions.isHitezul(), editions.isNivinelMasucok()]).toEqual([isHitezul, isNivinelMasucok]);
  expect(editions.isNivinel()).toBe(false);
});

test("the chosen organisation counts until a user signs in; the build's db pointer never does", () => {
  buildSettings.DBPOINTER = 'abc';
  expect(checkDBPointer('abc')).toBe(false);
  session.organizationDbPointer = 'ABC';
  expect(checkDBPointer('abc')).toBe(true);
  signIn();
  expect([checkDBPointer('abc'), checkDBPointer('ACME')]).toEqual([false, true]);
});

test("the maker's own app is known by the store identifier of the running platform", () => {
  Object.assign(buildSettings, { MAKER_APP_IDS: 'com.maker,com.maker.test', MAKER_IOS_APP_IDS: 'com.maker' });
  buildSettings.APP_ID = 'com.maker.test';
  expect(whatHolds()).toEqual(['isTovrin', 'shouldDisplayOrganizationUrlOption']);
  jest.spyOn(PlatformUtils, 'isiOS').mockReturnValue(true);
  expect(whatHolds()).toEqual([]);
});

test("Lujuhox's wide skill pictures need a signed-in user", () => {
  buildSettings.ENV = 'hodalex';
  expect(skillListingItemImageRatio()).toEqual({ aspectRatio: 1.3 });
  signIn();
  expect(skillListingItemImageRatio()).toEqual({ aspectRatio: 1.8 });
});
