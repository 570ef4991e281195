/*
 * Checks what callers of `config` get for settings that are stored rightly, wrongly, as null,
 * unreadably or not at all. A test usually signs a user in with the settings it needs, then reads
 * `config`, so storing, parsing and falling back to a default are exercised together. The
 * signed-in user and the current language outlive a test, so tests sign in afresh before they read
 * settings. The cookie consent test works on a sign-in answer directly, without a signed-in user.
 */
import { signIn, signInAnswer } from '@test/signIn';

import { ApplicationConfiguration as config } from '@/core/ApplicationConfiguration';
import { session } from '@/core/state/session';
import { ApplicationSettingIds as Ids } from '@/core/tables/applicationSettingIds';
import { DefaultLanguagePack } from '@/language/DefaultLanguagePack';
import { installPack, setCurrentLanguageKey } from '@/language/texts';

import { accessors } from './accessors';

// The current language is module state: without the reset, the test that switches to 'de' would
// leave its language to the tests after it. The spy on `JSON.parse` has to go for the same reason.
afterEach(() => {
  jest.restoreAllMocks();
  setCurrentLanguageKey('en');
});

/**
 * Goes through the whole table, so an accessor added to it is covered by the caching and sign-out
 * checks without any change here.
 */
const readAll = () => Object.values(accessors).map((read) => read());

test.each([
  [true, true, true],
  [false, false, false],
  ['true', false, false],
  [1, false, false],
  [null, false, false],
  [undefined, true, false],
])(
  'a switch stored as %p gives %p when it is on by default, %p otherwise',
  (stored, usuallyOn, usuallyOff) => {
    // One stored value goes to two switches that default to on and one that defaults to off. Only
    // `undefined` falls back to the default: null, 1 and the text 'true' switch off even a feature
    // that is usually on.
    signIn({ appEntitlements: { chatEnabled: stored, teamsEnabled: stored, canShowMetrics: stored } });
    expect([config.isChatAvailable, config.isTeamsAvailable(), config.canShowMetrics]).toEqual([
      usuallyOn,
      usuallyOn,
      usuallyOff,
    ]);
  },
);

test.each([
  [{ clientDefaults: { contentLanguages: ['ar'] } }, ['ar']],
  [{ clientDefaults: { contentLanguages: [] } }, []],
  [{ clientDefaults: { contentLanguages: [null, 'ar'] } }, ['ar']],
  [{ clientDefaults: { contentLanguages: null } }, ['en']],
  [{ clientDefaults: { contentLanguages: 'ar' } }, ['en']],
  [{ clientDefaults: {} }, ['en']],
  [{ clientDefaults: null }, ['en']],
  [{}, ['en']],
])('a list is always a list, without holes: %j', (system, languages) => {
  // An empty array is a valid choice and stays empty, while a lone text is not wrapped into a list
  // but gives the default. Nulls are dropped from inside an array, so [null, 'ar'] is read as
  // ['ar'].
  signIn({ settings: { [Ids.SYSTEM_CONFIGURATION]: system } });
  expect(config.getContentLanguages).toEqual(languages);
});

test.each([
  [6, 6],
  ['6', 6],
  ['', 4],
  ['six', 4],
  [null, 4],
])('a number stored as %p is %p', (otpLength, expected) => {
  signIn({
    settings: { [Ids.SYSTEM_CONFIGURATION]: { smsProviderConfiguration: { otpConfig: { otpLength } } } },
  });
  // `Number('')` and `Number(null)` are both 0, so those two rows make sure that an empty value
  // gives the default 4 rather than a password length of 0.
  expect(config.otpLength).toBe(expected);
});

test.each([null, 7, []])('%j where a text or an object belongs gives the default', (stored) => {
  signIn({
    appEntitlements: { defaultMyTodoSortOrder: stored },
    settings: { [Ids.SYSTEM_CONFIGURATION]: { ojtConfiguration: stored } },
  });
  // The array needs its own row because `typeof []` is 'object' too: a check by `typeof` alone
  // would let it through, and `otpDigits` would be undefined.
  expect([config.getDefaultMyTodoSortOrder, config.ojtConfiguration.otpDigits]).toEqual(['Desc', 4]);
});

test('a value of the right kind is taken as stored, even an empty one', () => {
  signIn({
    appEntitlements: { youtubeControlConfig: 0, waterMarkImageUrl: '' },
    settings: {
      [Ids.SYSTEM_CONFIGURATION]: {
        ojtConfiguration: { isEnabled: true },
        contestsConfiguration: { enabled: 'false' },
      },
    },
  });
  // 0 and '' are falsy, so a fallback written with `||` would wrongly give 2 here and the standard
  // logo below.
  expect(config.androidYouTubeControlsConfig).toBe(0);
  expect(config.getWaterMarkImageUrl).toBe('');
  // A stored object replaces the default as a whole and is not merged with it: `otpDigits`, which
  // the default has, is absent here.
  expect(config.ojtConfiguration).toEqual({ isEnabled: true });
  // The text 'false' counts as on here, unlike the entitlement switches above, where a text reads
  // as off whatever the default is.
  expect(config.isContestEnabled).toBe(true);
});

test('theme videos and the watermark come from the public part of the asset store by default', () => {
  signIn();
  // The patterns are tied to the end only, so the host may differ between builds while the path
  // must not.
  expect(config.getThemeBaseUrl).toMatch(/\/brevantaassetspublic\/moduletheme\/core$/);
  expect(config.getWaterMarkImageUrl).toMatch(/\/brevantaassetspublic\/logo\/Tovrin-logo\.png$/);
});

test('a null among the settings hides none of the others', () => {
  const entitlements = {
    settingId: Ids.CLIENT_ENTITLEMENTS,
    settingValue: '{"appEntitlements":{"chatEnabled":false}}',
  };
  // The null comes first, so a search that reads `settingId` without a check would throw before it
  // reaches the entitlements.
  signIn({ user: { applicationSettings: [null as never, entitlements] } });
  expect(config.isChatAvailable).toBe(false);
});

test.each([
  [['zidova', 'radovizuz'], true],
  ['zidova,radovizuz', true],
  [['radovizuz-trial'], false],
  [{ radovizuz: true }, false],
  [undefined, false],
])('the products %j hold the growth product: %p', (clientProducts, expected) => {
  // Products may come as an array or as one text with commas. A product has to match as a whole,
  // so 'radovizuz-trial' does not count, nor does an object that has the name as a key.
  signIn({ settings: { [Ids.SYSTEM_CONFIGURATION]: { clientProducts } } });
  expect(config.isRADOvizuzEnabled).toBe(expected);
});

test('the leaderboard stands beside contests unless it is disabled', () => {
  signIn();
  expect(config.isLeaderboardAvailableForContest).toBe(true);
  // The stored switch is a negative one, so the accessor turns it round: without the setting the
  // leaderboard is available, and true takes it away.
  signIn({ settings: { [Ids.LEADERBOARD_CONFIGURATION]: { toDisableLeaderboardView: true } } });
  expect(config.isLeaderboardAvailableForContest).toBe(false);
});

test("a header link gets the user's values, encoded, each at its first place", () => {
  signIn({
    appEntitlements: {
      buyNowUrl: 'https://shop.test/?u={userName}&e={userEmail}&m={mobileNumber}&again={userName}',
    },
    user: { userName: 'a$&b' },
  });
  // In a replacement text `$&` stands for the matched part, so an unencoded name could bring the
  // placeholder back. Encoded it is a%24%26b. A value the user lacks leaves its place empty, and a
  // second {userName} stays as it was.
  expect(config.buyNowSPOCURL).toBe('https://shop.test/?u=a%24%26b&e=asha%40example.com&m=&again={userName}');
  expect(config.publicVibeURL).toBe('');
});

test('a default text is in the language of the moment', () => {
  signIn();
  const { termsAndConditions } = DefaultLanguagePack;
  expect(config.getTermsAndConditionsTitle).toBe(termsAndConditions.title);
  // Nobody signs in again between the two reads, so the default title must be looked up at each
  // read and not kept with the user's parsed settings.
  installPack('de', 'acme', {
    ...DefaultLanguagePack,
    termsAndConditions: { ...termsAndConditions, title: 'AGB' },
  });
  setCurrentLanguageKey('de');
  expect(config.getTermsAndConditionsTitle).toBe('AGB');
});

test('an unreadable setting counts as empty and leaves the others alone', () => {
  signIn({
    settings: {
      [Ids.CLIENT_ENTITLEMENTS]: '{"appEntitlements": {',
      [Ids.MORE_OPTIONS_MENU_VALUE]: '[{',
      [Ids.SECURITY_SETTINGS]: { forceRelogin: true },
    },
  });
  // The entitlements are cut off in the middle, so they count as absent and chat falls back to its
  // default, on. The security settings are a separate entry and still take effect.
  expect(config.isAppEntitlementsAvailable).toBe(false);
  expect(config.isChatAvailable).toBe(true);
  expect(config.moreOptionsMenuValue).toEqual([]);
  expect(config.forceRelogin).toBe(true);
});

test('a setting is parsed once for a user, however often it is read', () => {
  signIn({
    appEntitlements: {},
    webEntitlements: {},
    settings: { [Ids.SYSTEM_CONFIGURATION]: {}, [Ids.SECURITY_SETTINGS]: '{' },
  });
  // The spy starts after signing in, so only parsing caused by reading is recorded.
  const parse = jest.spyOn(JSON, 'parse');
  readAll();
  readAll();
  const parsed = parse.mock.calls.map(([text]) => text);
  // Shows that the broken text was tried at all; the check for repeats would also hold for an
  // empty record.
  expect(parsed).toContain('{');
  // A text parsed twice would appear twice and differ from its own set. As '{' is among them, a
  // failed parse has to be remembered as well as a good one.
  expect(parsed).toEqual([...new Set(parsed)]);
});

test('nothing of one organisation shows after signing in to the next', () => {
  const read = () => [readAll(), config.skillScoreConfiguration, config.listForScreenshots];
  // Without a user the accessors give their defaults, which is the state that the last comparison
  // expects again.
  session.user = undefined;
  const defaults = read();
  signIn({
    appEntitlements: { chatEnabled: false, listForScreenshots: { locked: ['LoginView'] } },
    settings: {
      [Ids.SYSTEM_CONFIGURATION]: { peopleEvaluationConfiguration: { surveysEnabled: true } },
      [Ids.SKILL_SCORE_CONFIGURATION]: { managerAssesmentConfiguration: { isEnabled: true } },
    },
  });
  // Reads everything once for the first organisation, so that anything kept from it would show up
  // after the next sign-in.
  read();
  // Proves that the first organisation's settings did take effect; otherwise the final comparison
  // would hold even if nothing had been read.
  expect([
    config.isChatAvailable,
    config.isStandAloneSurveysEnabled,
    config.isManagerAssesmentEnabled,
  ]).toEqual([false, true, true]);
  signIn({ user: { dbPointer: 'globex' } });
  expect(read()).toEqual(defaults);
});

test.each([
  ['isNewFlashCardEnabled', false, Ids.FLASHCARD_CONFIGURATION, { enabled: true }, true],
  ['hasLearningWallet', false, Ids.LEARNING_WALLET_CONFIGURATION, { enabled: 1 }, true],
  ['getLearningWalletConfig', false, Ids.LEARNING_WALLET_CONFIGURATION, { enabled: false }, false],
  ['moreOptionsMenuNeeded', false, Ids.MORE_OPTIONS_MENU_NEEDED, 'true', true],
  ['moreOptionsMenuValue', [], Ids.MORE_OPTIONS_MENU_VALUE, [{ optionId: 1 }, null], [{ optionId: 1 }]],
  [
    'canAddCertificate',
    true,
    Ids.SYSTEM_CONFIGURATION,
    { userCertificateConfiguration: { allowAddCertificateForLearner: false } },
    false,
  ],
  [
    'isPazijexSearchEnabled',
    false,
    Ids.NLP_SEARCH_CONFIGURATION,
    { searchConfiguration: { provider: 'pazijex' } },
    true,
  ],
] as const)('%s is %j until its setting says otherwise', (name, usual, id, setting, expected) => {
  // The first sign-in has no such setting and shows the usual value; the second stores it. A
  // setting given as text is raw JSON, so 'true' is parsed to a boolean.
  signIn();
  expect(config[name]).toEqual(usual);
  signIn({ settings: { [id]: setting } });
  expect(config[name]).toEqual(expected);
});

test('a tab is available unless its entitlement is there and says no', () => {
  signIn({ appEntitlements: { off: false, empty: null, named: 'yes' } });
  // Only a missing entitlement means yes by default, so null hides the tab. Unlike the switches
  // above, a text such as 'yes' counts as on.
  expect(['off', 'empty', 'named', 'missing'].map(config.isTabAvailable)).toEqual([false, false, true, true]);
});

test("cookie consent is read from the sign-in answer's entries, be they records or texts", () => {
  const answer = signInAnswer({
    appEntitlements: { isCookieConsentEnabled: true, cookieConsentDomainId: 'd-1' },
    settings: { [Ids.MORE_OPTIONS_MENU_NEEDED]: 'true' },
  });
  const records = answer.authenticatedUser?.applicationSettings ?? [];
  const consentOf = (list?: Parameters<typeof config.isCookieConsentEnabled>[0]) => [
    config.isCookieConsentEnabled(list),
    config.cookieConsentDomainId(list),
  ];
  expect(consentOf(records)).toEqual([true, 'd-1']);
  // The leading '{' cannot be parsed and must be passed over without hiding the entries behind it.
  expect(consentOf(['{', ...records.map((record) => JSON.stringify(record))])).toEqual([true, 'd-1']);
  // The first record alone does not hold the client entitlements, so consent is off and the domain
  // id is empty.
  expect(consentOf(records.slice(0, 1))).toEqual([false, '']);
  expect(consentOf()).toEqual([false, '']);
});
