/*
 * Builds an organisation's settings as plain values under numeric ids, and turns them into the id
 * and text pairs that the sign-in answer carries. Until then they stay real booleans, lists and
 * objects, so the records can be read and changed without parsing. On the way out, an undefined
 * value drops its setting from the list, while null stays and is sent as null. A text must not go
 * through JSON, which would put quotes around it: the pattern under 27 leaves as it is written,
 * but false under 3 leaves as the text "false".
 */
import { POINTS_TABLE } from '../leaderboard/pointRules';
import { OWN_ADDRESS } from '../server/ownAddress';
import { makeBanners } from './banners';
import { makeEntitlements } from './entitlements';

/**
 * These numbers are both the keys in makeSettings and the settingId that is sent, so each must be
 * used once: of two equal keys in that literal, the later would silently replace the earlier.
 * Being whole numbers, they are also listed in ascending order, however the literal is arranged.
 * Setting 30, for example, goes out as settingId 30 with the text "true".
 */
export const SettingIds = {
  DISALLOW_STUDENTS_CHANGING_PASSWORD: 3,
  DISALLOW_STUDENTS_CHANGING_PROFILE: 4,
  LEADERBOARD_CONFIGURATION: 18,
  WEBHOOKS: 21,
  PASSWORD_COMPLEXITY: 27,
  SELF_SERVICE_ENABLED: 30,
  CLIENT_ENTITLEMENTS: 33,
  LANDING_PAGE_WIDGET_CONFIGURATION: 34,
  SPOC_CONFIG: 37,
  MODULE_CERTIFICATE_PREFERENCES: 38,
  NLP_SEARCH_CONFIGURATION: 39,
  SECURITY_SETTINGS: 41,
  SYSTEM_CONFIGURATION: 42,
  MODULES_CONFIGURATION: 44,
  LEARNING_WALLET_CONFIGURATION: 46,
  SKILL_SCORE_CONFIGURATION: 47,
} as const;

/** The three searches that an organisation can have. */
export const searchSettings = {
  plain: undefined,
  facets: { defaultSortType: 'relevance' },
  service: { searchConfiguration: { provider: 'pazijex' } },
};

/**
 * Each call gives a new object, so a flag switched in one organisation's settings doesn't reach
 * another's. The widget sits deep inside setting 34, which becomes one JSON text as a whole: its
 * flags are still booleans once that text is parsed.
 */
export const makeProgressWidget = () => ({
  componentId: 'learningProgressIndicator',
  isModuleAnalyticsEnabled: true,
  isCurrentUserRankEnabled: true,
  isSkillAnalyticsEnabled: true,
  isLearnerAnalyticsEnabled: false,
  isCertificateEarnedEnabled: true,
});

/** The organisation's settings by id. Some features are on as soon as their setting has any value. */
export const makeSettings = (): Record<number, unknown> => ({
  [SettingIds.DISALLOW_STUDENTS_CHANGING_PASSWORD]: false,
  [SettingIds.DISALLOW_STUDENTS_CHANGING_PROFILE]: false,
  [SettingIds.LEADERBOARD_CONFIGURATION]: {
    leaderboardFields: [{ fieldId: 7, displayed: true }],
    toDisableLeaderboardView: false,
    pointsTable: POINTS_TABLE,
  },
  [SettingIds.WEBHOOKS]: { moduleBeforeEnrolEvent: `${OWN_ADDRESS}/webhooks/beforeEnrol` },
  [SettingIds.PASSWORD_COMPLEXITY]: '^.{8,}$',
  [SettingIds.SELF_SERVICE_ENABLED]: true,
  [SettingIds.CLIENT_ENTITLEMENTS]: makeEntitlements(),
  [SettingIds.LANDING_PAGE_WIDGET_CONFIGURATION]: {
    learnerLandingPage: {
      default: {
        widgets: [makeProgressWidget()],
        banners: makeBanners(),
      },
    },
  },
  // Was set once, and has been emptied.
  [SettingIds.SPOC_CONFIG]: null,
  [SettingIds.MODULE_CERTIFICATE_PREFERENCES]: [
    { moduleType: 1, preferredCertificateDesignIds: [1] },
    { moduleType: 4, preferredCertificateDesignIds: [2] },
    { moduleType: 100, preferredCertificateDesignIds: [1] },
  ],
  [SettingIds.NLP_SEARCH_CONFIGURATION]: searchSettings.facets,
  [SettingIds.SECURITY_SETTINGS]: { forceRelogin: false, isPasswordSalted: false },
  [SettingIds.SYSTEM_CONFIGURATION]: {
    approvalWorkflowConfiguration: { isEnabled: true },
    kpiConfiguration: { noOfTimesLearnerSkipCoaching: -1 },
    journeyFeatureConfiguration: { isJourneyScoreCardEnabled: true },
    contestsConfiguration: { enabled: false, contestsWebUrl: `${OWN_ADDRESS}/pages/contests/` },
    clientDefaults: {
      capturePreferredLanguage: false,
      contentLanguages: ['en', 'fr', 'in-hi'],
      enableHybridClassroom: true,
    },
    smsProviderConfiguration: { otpConfig: { otpLength: 4 } },
    peopleEvaluationConfiguration: {
      surveysEnabled: false,
      skillBasedAssessmentsEnabled: false,
      evaluationsWebUrl: `${OWN_ADDRESS}/pages/evaluation/`,
    },
    ojtConfiguration: {
      isEnabled: true,
      isBeta: false,
      otpEnabled: true,
      otpValidity: 3,
      otpDigits: 4,
      ojtWebUrl: `${OWN_ADDRESS}/pages/ojt/`,
    },
    clientProducts: [],
    userCertificateConfiguration: { defaultIssuingAuthority: 'Acme Academy' },
  },
  [SettingIds.MODULES_CONFIGURATION]: {
    liveModuleConfig: { enabled: true },
    artifactModuleConfig: { enabled: true },
  },
  [SettingIds.LEARNING_WALLET_CONFIGURATION]: { enabled: false, currencyConfiguration: {} },
  [SettingIds.SKILL_SCORE_CONFIGURATION]: { skillCategoryIds: [1, 2, 3] },
});

/** Every value travels as text: a text as it is, anything else as JSON. */
export const settingsAnswer = (settings: Record<number, unknown>) =>
  Object.entries(settings)
    .filter(([, value]) => value !== undefined)
    .map(([id, value]) => ({
      settingId: Number(id),
      settingValue: typeof value === 'string' || value === null ? value : JSON.stringify(value),
    }));
