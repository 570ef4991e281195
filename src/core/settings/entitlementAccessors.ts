/*
 * Maps the names that the app uses to the organisation's entitlements, each with the kind of value
 * expected and often a default. Entries are functions, so an entitlement is looked up when it is
 * read and not when this module loads. Fixed defaults, such as the asset and player addresses, are
 * worked out once at loading; texts that depend on the language are passed as functions instead.
 * The table is merged with the organisation's other accessors and turned into getters, which is
 * why entries wrapped in `called` are used with parentheses and the rest without.
 */
import { BlobPaths } from '@/core/config/assetStore';
import { replaceURLParamsWithUser } from '@/core/config/replaceURLParamsWithUser';
import { buildSettings } from '@/core/state/buildSettings';
import { texts } from '@/language/texts';

import { called, readersOf } from './readersOf';
import type { Geofence, RecommendedCategory, UserFieldCondition } from './settingTypes';
import { sources } from './sources';

/**
 * Takes the source as a function, so a new sign-in needs no new readers. A flag without a second
 * argument is off by default, and a default applies only when the key is missing: chatEnabled
 * stored as null is off although its default is on. A key may be a path with dots, so
 * 'dashboardConfig.mySkills.showRoleTile' is looked up inside the stored dashboard. Two names may
 * share a key with different defaults: youtubeControlConfig gives 2 for Android and 1 for iOS when
 * missing, but a stored 0 gives 0 for both.
 */
const app = readersOf(sources.appEntitlements);
/**
 * The same kinds of reader over the web application's entitlements. The two sources are separate,
 * so a key has to be read through the one that holds it: enableJourney stored among the app's
 * entitlements would not be found here. No entry below gives a web flag a default of its own, so a
 * missing one is off. When an entry moves between `app` and `web`, its name for the screens can
 * stay the same, but the organisation's stored value is then looked for in the other place.
 */
const web = readersOf(sources.webEntitlements);

/**
 * Wraps a link reader in another function, so both the link and the user's values are fetched at
 * each read; filling the link in while the table is built would happen before anybody has signed
 * in. With the user name 'a$&b', the part 'u={userName}' becomes 'u=a%24%26b', and a link that is
 * not set stays empty. Only the entries wrapped in this have their placeholders filled; the other
 * addresses in the table, such as the video player's, are returned as read. A new header link with
 * placeholders therefore needs the wrapper too.
 */
const forUser = (link: () => string) => () => replaceURLParamsWithUser({ url: link() });

/** The features that the organisation has, and their options. The keys are the server's, odd spellings included. */
export const entitlementAccessors = {
  // Home screen, header and display
  canShowFullSearchBar: app.flag('fullSearchBarEnabled'),
  shouldShowQrScannerInDashboard: app.flag('shouldShowQrScannerInDashboard', true),
  canShowTopHeaderImage: app.flag('showTopHeaderImageEnabled'),
  getShowCalender: app.flag('showCalender', true),
  getShowAllModules: app.flag('showAllModules'),
  buyNowSPOCURL: forUser(app.text('buyNowUrl')),
  requestSPOCCallBackURL: forUser(app.text('requestCallBackUrl')),
  publicVibeURL: forUser(app.text('vibeURL')),
  canShowSkillScores: app.flag('canShowSkillScores'),
  statusBarTheme: app.text<'light-content' | 'dark-content'>('statusBarTheme', 'light-content'),
  allowFontScaling: app.flag('allowFontScaling', true),
  getLearningProgressWidgetConfig: app.object('learningProgressWidgetConfig', {
    orderOfItems: [
      ['skillsEnrolled', 'completedModules'],
      ['hoursOfLearning', 'missedModules'],
    ],
  }),
  getLearningDashboardSummaryConfig: app.list<{ key: string; show: boolean }>(
    'learningDashboardSummaryConfig',
  ),
  /** When the organisation moves to an app of its own; empty for never. */
  getAppSwitchDate: app.text('whiteLabelAppSwitchDate'),

  // Tabs and features
  isSkillAvailable: app.flag('mySkillEnabled', true),
  isMyModulesEnabled: app.flag('myModuleEnabled', true),
  isMyCompletedModuleEnabled: app.flag('myCompletedModuleEnabled', true),
  isCompletedSkillEnabled: app.flag('completedSkillEnabled'),
  isFreeSkillEnabled: app.flag('freeSkillEnabled'),
  isPaidSkillEnabled: app.flag('paidSkillEnabled'),
  isExploreAvailable: app.flag('exploreEnabled', true),
  isTeamsAvailable: called(app.flag('teamsEnabled', true)),
  /** Whether the points of a finished module are announced. */
  isLeaderboardAvailable: called(app.flag('leaderboardEnabled', true)),
  isBuzzAvailable: called(app.flag('buzzEnabled', true)),
  isIntercomAvailable: called(app.flag('intercomEnabled')),
  isChatAvailable: app.flag('chatEnabled', true),
  isTrendingModulesAvailable: called(app.flag('trendingModulesEnabled')),
  canShowLearningPartners: app.flag('learningPartnersEnabled'),
  isSkillLevelEnrollmentAvailable: app.flag('skillLevelEnrollmentEnabled', true),
  isProgramGroupingAvailable: app.flag('enableProgramGrouping'),
  isGroupByModuleForSkillEnabled: called(app.flag('enableGroupByModuleForSkill')),
  enableShareUrl: app.flag('enableShareUrl', true),
  isAllowLogout: app.flag('allowLogout', true),
  enableMyProfile: app.flag('enableMyProfile', true),
  isCrashlyticsEnabled: app.flag('isCrashlyticsEnabled'),

  // Sign-in, intro and terms
  canShowPasswordChangeView: app.flag('showPasswordChangeView'),
  canShowOTPView: app.flag('canShowOTPView'),
  canShowIntroScreen: app.flag('showIntroScreenEnabled'),
  canShowIntroScreenAfterEveryTimeLogin: app.flag('showIntroScreenAfterEveryTimeLoginEnabled'),
  introScreenShowCountAfterLogin: app.number('introScreenShowCountAfterLogin', 1),
  /** The addresses of the slides. */
  introScreenConfig: app.list<string>('introScreenConfig'),
  canShowTermsAndConditions: app.flag('canShowTermsAndConditions'),
  canShowTermsAndConditionsAlways: app.flag('canShowTermsAndConditionsAlways'),
  getTermsAndConditions: app.text('termsAndConditions'),
  getTermsAndConditionsTitle: app.text('termsAndConditionsTitle', () => texts().termsAndConditions.title),
  getTermsAndConditionsButtonText: app.text(
    'termsAndConditionsButtonText',
    () => texts().termsAndConditions.accept,
  ),
  canNavigateToProfileAfterTermsAndCondition: app.flag('canNavigateToProfileAfterTermsAndCondition', true),
  /** The version of the app that the store is reviewing. */
  getIosReviewVersion: app.text('iosReviewVersion'),
  isPictureOnlyEditable: app.flag('isPictureOnlyEditable'),
  canEditOnlyPassword: app.flag('canEditOnlyPassword'),

  // Modules and activities
  enableAutoStartActivity: app.flag('enableAutoStartActivity', true),
  defaultBatchFilterOption: app.number('defaultBatchFilterOption', 1),
  lockMoocModulesToLandscape: app.flag('lockMoocModulesToLandscape'),
  canOpenMOOCModuleExternally: app.flag('canOpenMOOCModuleExternally'),
  openWebLinksInTabs: app.flag('openWebLinksInTabsEnabled'),
  canUserMarkWebLinkCompletion: app.flag('canUserMarkWebLinkCompletion'),
  getDefaultMyTodoSortOrder: app.text('defaultMyTodoSortOrder', 'Desc'),
  getDefaultMyTodoSortBy: app.text('defaultMyTodoSortBy', 'enrollmentDate'),
  enableModuleAudienceFetching: app.flag('enableModuleAudienceFetching', true),
  getThemeBaseUrl: app.text('moduleThemeBaseUrl', `${BlobPaths.basePath}/moduletheme/core`),
  openSurveyInCustomTab: app.flag('openSurveyInCustomTab'),
  /** In metres. */
  classroomCompletionLocationRadius: app.number('classroomCompletionLocationRadius', 250),
  isVerticalPagingEnabledInDocumentFlow: called(app.flag('enableVerticalDocumentView')),
  canEnableDocumentActivityPortraitRatio: app.flag('canEnableDocumentActivityPortraitRatio'),
  autoHideActivityBar: app.flag('autoHideActivityBar', true),

  // Video and other media
  showWaterMarkOnVideo: app.flag('showWaterMarkOnVideo'),
  getWaterMarkImageUrl: app.text('waterMarkImageUrl', `${BlobPaths.basePath}/logo/Tovrin-logo.png`),
  enablePlaySpeedControl: app.flag('enablePlaySpeedControl', true),
  enableBackgroundPlayOfNativeVideoActivity: app.flag('enableBackgroundPlayOfNativeVideoActivity', true),
  enableRenderVideoInWebView: app.flag('renderVideoInWebView'),
  androidYouTubeControlsConfig: app.number('youtubeControlConfig', 2),
  iOSYouTubeControlsConfig: app.number('youtubeControlConfig', 1),
  getVideoPlayerUrl: app.text('videoPlayerUrl', buildSettings.VIDEO_PLAYER_WEB_URL),
  getFlashCardUrl: app.text('flashCardUrl', buildSettings.FLASHCARD_WEB_URL),
  canShowParallaxScaleAnimationForFlashcardImages: app.flag('canShowScaleAnimationForFlashcard', true),

  // Feed, teams and chat
  maximumCountForBuzzPostUserSelection: app.number('maximumCountForBuzzPostUserSelection', 35000),
  enableBuzzFilter: app.flag('enableBuzzFilter', true),
  allowBuzzCreationInListing: app.flag('allowBuzzCreationInListing', true),
  enableOtherTeamsView: app.flag('enableOtherTeamsView', true),
  disableTeamsChat: app.flag('disableTeamsChat'),
  disablePrivateChat: app.flag('disablePrivateChat'),
  disableTeamCreation: app.flag('disableTeamCreation'),
  getDefaultHighlightedChatConversations: app.object<{
    /**
     * Both members are optional and may be null although the default has two empty lists, because
     * the default stands in for the whole object and not for a single member. A caller has to
     * allow for an object such as { teamIds: [7] }, where `userIds` is undefined.
     */
    teamIds?: number[] | null;
    /**
     * Independent of `teamIds`: either list may be filled, empty, null or absent without the
     * other, so test each one before going through it.
     */
    userIds?: number[] | null;
  }>('highlightedChatConversations', { teamIds: [], userIds: [] }),

  // Managers, coaching and leaderboard
  canShowMetrics: app.flag('canShowMetrics'),
  canShowCoachingModule: app.flag('canShowCoachingModule'),
  canShowCoachingOnlyWhenKpiExists: app.flag('canShowCoachingOnlyWhenKpiExists'),
  canShowStrengthAndOpportunitiesInCoaching: app.flag('canShowStrengthAndOpportunitiesInCoaching', true),
  peerCoachingEnabled: app.flag('peerCoachingEnabled'),
  getMetricsApiVersion: app.text('metricsApiVersion', 'v1'),
  enableExportOptionInMyPeopleAnalytics: app.flag('exportOptionInMyPeopleAnalytics', true),
  canEnableLeaderboardRedeemWorkflow: app.flag('canEnableLeaderboardRedeemWorkflow'),
  /** Who may redeem points; empty for everybody. */
  getLeaderBoardRedeemWorkflowEnabledUdf: app.list<UserFieldCondition>('leaderBoardRedeemWorkflowEnabledUdf'),
  getAssessmentEvaluationWebUrl: app.text(
    'assessmentEvaluationWebUrl',
    buildSettings.ASSESSMENT_EVALUATION_WEB_URL,
  ),

  // Location
  isGeoFencingEnabled: app.flag('isGeoFencingEnabled'),
  geoFencingConfigurations: app.list<Geofence>('geoFencingConfigurations'),
  /** In minutes. */
  locationFetchIntervalDuringNetwork: app.number('locationFetchIntervalDuringNetwork', 5),

  // Shared with the organisation's web application
  moduleThemesConfiguration: web.list('selfpacedModuleThemes'),
  isOrgAnalyticsEnabled: web.flag('isOrgAnalyticsEnabled'),
  isTrainerSkillsViewV2Enabled: web.flag('isTrainerSkillsViewV2Enabled'),
  canShowUserDetails: web.flag('toShowUserDetails'),
  isMultiSelectQuizEnabled: web.flag('isQuizMultiSelectEnabled'),
  isAdaptiveJourneyEnabled: web.flag('isAdaptiveJourneyEnabled'),
  toIncludeProficiecyLevelFilter: web.flag('nlpFilterConfig.proficiencyLevelFilter.showForLearner'),

  // Options of single dashboard widgets
  isNewSkillWidgetEnable: app.flag('dashboardConfig.mySkills.enabled'),
  isShowRoleTileInMySkills: app.flag('dashboardConfig.mySkills.showRoleTile'),
  isDisableSkillAssessments: app.flag('dashboardConfig.mySkills.disableSkillAssessments'),
  shouldExcludeNonTovrinSkillsFromMySkills: app.flag('dashboardConfig.mySkills.excludeNonTovrinSkills'),
  shouldExcludeTovrinSkills: app.flag('dashboardConfig.skills.excludeTovrinSkills'),
  getRecommendedCategories: app.list<RecommendedCategory>('dashboardConfig.recommended.categories'),
  skillWidgetFilterConfig: app.object<Record<string, boolean>>('dashboardConfig.skills.filterConfig', {}),
  isSkillWidgetEnabled: app.flag('dashboardConfig.skills.enabled'),
};
