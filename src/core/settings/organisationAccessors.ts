import { buildSettings } from '@/core/state/buildSettings';

import { readersOf } from './readersOf';
import type { ApprovalRule, LandingPageWidget, OjtConfiguration } from './settingTypes';
import { sources } from './sources';

const modules = readersOf(sources.moduleConfiguration);
const landingPage = readersOf(sources.landingPageWidgetConfiguration);
const system = readersOf(sources.systemConfiguration);
const evaluation = readersOf(sources.peopleEvaluationConfiguration);
const security = readersOf(sources.securitySettings);
const webhooks = readersOf(sources.webhooksSettings);
const leaderboard = readersOf(sources.leaderboardConfiguration);

const not = (flag: () => boolean) => () => !flag();

/** The organisation's settings outside its entitlements. */
export const organisationAccessors = {
  // Modules
  isLiveNowAvailable: modules.flag('liveModuleConfig.enabled', true),
  isArtifactModuleConfigEnable: modules.looseFlag('artifactModuleConfig.enabled'),
  isAllSessionAttendanceTobeConsideredForCompletion: modules.flag(
    'classroomModuleConfig.considerAllSessionAttendanceForBatchCompletion',
  ),
  getClassroomModuleApprovalRules: modules.list<ApprovalRule>('classroomModuleConfig.approvalRules'),
  enableArtifactsModuleComments: modules.flag('artifactModuleConfig.enableComments', true),
  isVersionEnabled: modules.flag('selfpacedModuleConfig.versionConfig.isVersionEnabled'),

  // Landing page
  landingPageWidgets: landingPage.list<LandingPageWidget>('learnerLandingPage.default.widgets'),
  landingPageBanners: landingPage.list('learnerLandingPage.default.banners'),

  // System
  getContestWebUrl: system.text('contestsConfiguration.contestsWebUrl', buildSettings.CONTEST_WEB_URL),
  getCoachingWebUrl: system.text('coachingConfiguration.coachingWebUrl', buildSettings.COACHING_WEB_URL),
  isJourneyScoreCardEnabled: system.flag('journeyFeatureConfiguration.isJourneyScoreCardEnabled'),
  /** -1 for as often as the learner likes. */
  getNoOfTimesLearnerSkipCoaching: system.number('kpiConfiguration.noOfTimesLearnerSkipCoaching', -1),
  getBuzzEmailConfiguration: system.object<{ learner?: boolean }>('buzzConfiguration.emailConfiguration', {}),
  isChatSupportEnabled: system.flag('chatSupportProviderConfiguration.enabled'),
  /** Empty for everybody. */
  getApplicableContextsForChatSupport: system.list<number>(
    'chatSupportProviderConfiguration.applicableContexts',
  ),
  isContestEnabled: system.looseFlag('contestsConfiguration.enabled'),
  getContentLanguages: system.list<string>('clientDefaults.contentLanguages', ['en']),
  getCapturePreferredLanguage: system.flag('clientDefaults.capturePreferredLanguage'),
  isProctoredAssessmentEnabled: system.flag('clientDefaults.toEnableProctoring'),
  isPostgreSQLLeaderboardEnabled: system.flag('postgreSQLConfiguration.enableLeaderboard'),
  isPondrelWidgetEnabled: system.flag('isPondrelWidgetEnabled'),
  /** The growth product: skill progress and skill assessments. */
  isRADOvizuzEnabled: system.contains('clientProducts', 'radovizuz'),
  /** The pro product: role tiles and personalised skills. */
  isZIDOvaEnabled: system.contains('clientProducts', 'zidova'),
  isHybridClassroomEnabled: system.flag('clientDefaults.enableHybridClassroom'),
  isApprovalWorkflowEnabled: system.flag('approvalWorkflowConfiguration.isEnabled'),
  ShouldAllowFasterVideoPlaybackSpeedsAfterCompletion: system.flag(
    'clientDefaults.allowFasterVideoPlaybackSpeedsAfterCompletion',
  ),
  /** Digits of a one-time password at sign-in. */
  otpLength: system.number('smsProviderConfiguration.otpConfig.otpLength', 4),
  /** A stored one is taken whole: what it lacks isn't filled from this default. */
  ojtConfiguration: system.object<OjtConfiguration>('ojtConfiguration', {
    otpEnabled: false,
    otpValidity: 3,
    otpDigits: 4,
    isEnabled: false,
    ojtWebUrl: buildSettings.OJT_WEB_URL,
    isBeta: false,
  }),

  // Surveys and evaluations
  isStandAloneSurveysEnabled: evaluation.flag('peopleEvaluationConfiguration.surveysEnabled'),
  isSkillBasedAssessmentsEnabled: evaluation.flag(
    'peopleEvaluationConfiguration.skillBasedAssessmentsEnabled',
  ),
  getEvaluationWebUrl: evaluation.text('peopleEvaluationConfiguration.evaluationsWebUrl'),
  isFrontlineUsecaseEnabled: evaluation.flag('peopleEvaluationConfiguration.isFrontlineUsecase'),

  // Security
  /** No refresh token is kept. */
  forceRelogin: security.flag('forceRelogin'),
  multiFactorAuthenticationConfiguration: security.list('mfaConfiguration'),
  /** The password rules in words; empty when there are none. */
  passwordPolicy: security.text('passwordComplexityDescription'),
  isPrivacyControlEnabled: security.flag('enablePrivacyControl'),
  /** Extensions by feature; an empty or missing list allows all. */
  allowedFileTypes: security.object<{ Buzz?: string[] | null }>('allowedFileTypes', {}),
  disallowUserDefinedFieldsUpdate: security.flag('disallowUserDefinedFieldsUpdate'),
  disallowUserFirstClassFieldsUpdate: security.flag('disallowUserFirstClassFieldsUpdate'),

  // Webhooks
  moduleBeforeEnrolEvent: webhooks.text('moduleBeforeEnrolEvent'),

  // Leaderboard
  isLeaderboardAvailableForContest: not(leaderboard.flag('toDisableLeaderboardView')),
  defaultViewForLeaderboard: leaderboard.text('defaultViewState'),
};
