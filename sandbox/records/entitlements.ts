import { OWN_ADDRESS } from '../server/ownAddress';
import { IGNORED_MODULE_TYPES } from './partners';
import { skills } from './skills';

/** What the organisation has switched on and off, and its dashboard. */
export const makeEntitlements = () => ({
  appEntitlements: {
    allowOffline: true,
    allowLogout: true,
    enableMyProfile: true,
    allowFontScaling: true,
    chatEnabled: true,
    teamsEnabled: true,
    nativeLiveView: true,
    buzzEnabled: true,
    leaderboardEnabled: true,
    exploreEnabled: true,
    skillLevelEnrollmentEnabled: true,
    ignoredModuleTypes: IGNORED_MODULE_TYPES,
    trendingModulesEnabled: true,
    learningPartnersEnabled: true,
    isLearningTeamsEnabled: true,
    canShowMetrics: true,
    canShowCoachingModule: true,
    canShowSkillScores: false,
    isCrashlyticsEnabled: false,
    isGeoFencingEnabled: false,
    isCookieConsentEnabled: false,
    cookieConsentDomainId: '',
    canShowOTPView: false,
    showPasswordChangeView: false,
    showIntroScreenEnabled: false,
    canShowTermsAndConditions: false,
    canShowTermsAndConditionsAlways: false,
    canNavigateToProfileAfterTermsAndCondition: false,
    termsAndConditions:
      'Welcome %firstName%, and thank you for learning with Acme. Your courses are chosen for %employee_band% ' +
      'and are for you alone: keep your password to yourself, and take every quiz on your own. Your manager ' +
      'can see your progress. Never use the app while driving or working at height.',
    termsAndConditionsTitle: 'House rules',
    termsAndConditionsButtonText: 'I accept',
    learningDashboardSummaryConfig: [{ key: 'enrolledSkillsCount', show: true }],
    dashboardConfig: {
      title: 'Your Learning Dashboard',
      showTitle: true,
      learningProgress: {
        enabled: true,
        title: '',
        locale: { title: { fr: 'Votre tableau de bord', 'in-hi': 'आपका लर्निंग डैशबोर्ड', ar: 'لوحة تعلّمك' } },
      },
      // Each is for managers, and for one version of the metrics service.
      coaching: { enabled: true, title: '' },
      myReportees: { enabled: true, title: '' },
      liveNow: { enabled: true, title: '' },
      todo: {
        enabled: true,
        title: 'My ${terms.modules}',
        locale: { title: { fr: 'À faire', 'in-hi': 'बाकी मॉड्यूल', ar: 'وحداتي' } },
      },
      peopleEvaluations: { enabled: true, title: '' },
      skills: { enabled: true, title: '' },
      program: { enabled: true, title: '', udfAssociations: { '7': ['12', '13'] } },
      myTeams: { enabled: true, title: '' },
      completed: { enabled: true, title: '' },
      myCertificates: { enabled: true, title: '' },
      customModulesCount1: {
        enabled: true,
        title: 'Picked for the Field',
        locale: {
          title: { fr: 'Choisis pour le terrain', 'in-hi': 'फ़ील्ड टीम के लिए', ar: 'مختارات للميدان' },
        },
        apiCallType: 'POST',
        url: 'api/module/getCuratedModules',
        params: {
          skillIds: [skills.safety, skills.service, skills.selling, skills.products, skills.repair].map(
            ({ skillId }) => skillId,
          ),
        },
      },
      customModulesCount2: {
        enabled: true,
        title: 'Compliance Plan',
        locale: { title: { fr: 'Plan de conformité', 'in-hi': 'अनुपालन योजना', ar: 'خطة الامتثال' } },
        apiCallType: 'GET',
        url: `${OWN_ADDRESS}/hr/learning/assigned`,
        params: ['plan=compliance'],
      },
      recommended: {
        enabled: true,
        title: '',
        // Without one, the app opens on a category of its own random choice.
        defaultCategory: 2,
        categories: [1, 2, 3, 4, 5, 6, 7, 8].map((id) => ({
          id,
          enabled: true,
          ...(id === 3 && { udfId: 7 }),
        })),
      },
      trending: { enabled: true, title: '' },
      contentCollection: { enabled: true, title: '' },
    },
  },
  webEntitlements: {
    enableJourney: true,
    isAdaptiveJourneyEnabled: true,
    isTrainerSkillsViewV2Enabled: false,
    selfpacedModuleThemes: [{ themeId: 1, themeName: 'Clear Water' }],
  },
});
