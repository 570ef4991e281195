import { nextCoachingId, openCoaching } from '../records/coachings';
import { inDays } from '../records/dates';
import { addReportees, setTeamSize } from '../records/newReportees';
import { makeProgressWidget, SettingIds } from '../records/settings';
import { feedbackSurveysFor, mandatorySurveysFor, surveysFor } from '../records/surveys';
import { userNamed } from '../records/users';
import { OWN_ADDRESS } from './ownAddress';
import type { SandboxState } from './routeGroup';

type ChangeSetting = (settingId: number, changes: unknown) => void;

const skillTab = (tabName: string, list: string, enableProgramGrouping = false) => ({
  tabName,
  loadingText: 'Fetching your skills',
  emptyDataText: `You have no ${tabName.toLowerCase()} yet.`,
  apiUrl: `api/skill/get${list}SkillsForLearner/0`,
  enableProgramGrouping,
});

/** Left alone, home is calm. These bring its pop-ups and rarer parts: give them before the sign-in. */
export function makeHomeOrders(state: SandboxState, changeSetting: ChangeSetting) {
  const named = (userName: string) => userNamed(state.records.users, userName);
  const configure = (changes: object) => changeSetting(SettingIds.SYSTEM_CONFIGURATION, changes);
  const entitle = (appEntitlements: object) =>
    changeSetting(SettingIds.CLIENT_ENTITLEMENTS, { appEntitlements });

  return {
    askForLanguage(userName = 'asha') {
      configure({ clientDefaults: { capturePreferredLanguage: true } });
      named(userName).userPreferredLanguage = null;
    },
    /** One or two. */
    askForFeedback: (count = 1, userName = 'asha') =>
      void state.records.feedbackSurveys.push(...feedbackSurveysFor(named(userName)).slice(0, count)),
    /** One or two. */
    requireSurveys(count = 2, userName = 'asha') {
      configure({ peopleEvaluationConfiguration: { surveysEnabled: true } });
      state.records.evaluations.push(...mandatorySurveysFor(named(userName)).slice(0, count));
    },
    /** Three standalone surveys that nobody has to answer. */
    sendSurveys: (userName = 'asha') => void state.records.evaluations.push(...surveysFor(named(userName))),
    /** Up to three. */
    announceContests(count = 1) {
      configure({ contestsConfiguration: { enabled: true } });
      for (const contest of state.records.contests.slice(0, count)) contest.isPublished = true;
    },
    /** With no skips allowed, the app waits for the coaching list behind a loader. */
    startCoaching(noOfTimesLearnerSkipCoaching = -1, userName = 'asha') {
      entitle({ canShowCoachingModule: true });
      configure({ kpiConfiguration: { noOfTimesLearnerSkipCoaching } });
      const { records } = state;
      records.coachings.unshift(openCoaching(nextCoachingId(records), named(userName)));
    },
    /** The manager gets a notification. Returns it as a push message would carry it. */
    enrolReportees(count = 60, managerName = 'mateo') {
      const { eventType, eventData, notificationText } = addReportees(
        state.records,
        named(managerName),
        count,
      );
      return { eventType: String(eventType), eventData: JSON.stringify(eventData), title: notificationText };
    },
    /** From one person to thousands, who report to the manager directly. */
    setTeamSize: (size = 2000, managerName = 'mateo') => setTeamSize(state.records, named(managerName), size),
    planAppSwitch: (days = 12) => entitle({ whiteLabelAppSwitchDate: inDays(days) }),
    /** Starts the meeting of a classroom session. Some services first answer that the browser is unsupported. */
    openMeeting: (sessionId = 13911, { isBrowserUnsupported = false } = {}) =>
      void state.records.openMeetings.set(sessionId, { isBrowserUnsupported }),

    /** What the next "Clear All" reports, request by request. Only 100 deletes. */
    clearNotificationsInSteps(percentages = [40, 80, 100]) {
      state.records.deletionSteps = percentages;
    },

    /** Appends widgets to the dashboard, by their keys. */
    addWidgets(keys = ['continueLearning', 'learningPartners', 'hodalexLearning']) {
      entitle({
        dashboardConfig: Object.fromEntries(keys.map((key) => [key, { enabled: true, title: '' }])),
      });
    },
    /** The tiles that Acme does without: skills by origin, wallet, KPI, role score, scorecards, analytics. */
    showEveryProgressTile(metricsApiVersion: 'v1' | 'v2' = 'v1', userName = 'asha') {
      const widgets = [{ ...makeProgressWidget(), isLearnerAnalyticsEnabled: true }];
      changeSetting(SettingIds.LANDING_PAGE_WIDGET_CONFIGURATION, {
        learnerLandingPage: { default: { widgets } },
      });
      changeSetting(SettingIds.SKILL_SCORE_CONFIGURATION, { skillCategoryIds: [2] });
      changeSetting(SettingIds.LEARNING_WALLET_CONFIGURATION, { enabled: true });
      configure({ peopleEvaluationConfiguration: { skillBasedAssessmentsEnabled: true } });
      entitle({ canShowMetrics: true, canShowSkillScores: true, metricsApiVersion });
      const { userId } = named(userName);
      state.records.scorecards.push({ userId, scorecardType: 1 }, { userId, scorecardType: 2 });
    },
    /** A pupil's three optional tabs. */
    showSkillTabs: () =>
      entitle({
        freeSkillEnabled: true,
        paidSkillEnabled: true,
        completedSkillEnabled: true,
        FreeSkillTabItem: skillTab('Free Skills', 'Free', true),
        PaidSkillTabItem: skillTab('Paid Skills', 'Paid'),
        CompletedSkillTabItem: skillTab('Completed Skills', 'Completed'),
      }),
    /** Three slides after sign-in, so many times. */
    showIntro: (introScreenShowCountAfterLogin = 1) =>
      entitle({
        showIntroScreenEnabled: true,
        introScreenShowCountAfterLogin,
        introScreenConfig: [1, 2, 3].map((slide) => `${OWN_ADDRESS}/img/intro/${slide}.png`),
      }),

    /** As on the first day: no modules, skills, teams, posts or notifications. */
    makeNewLearner(userName = 'asha') {
      const { records } = state;
      const learner = named(userName);
      const lists = [
        'enrolments',
        'usages',
        'otherPoints',
        'learnerSkills',
        'heldRoleSkills',
        'assessmentGroups',
        'artifactVisits',
        'teamMembers',
        'buzzPosts',
        'buzzComments',
        'evaluations',
        'performances',
        'notifications',
      ] as const;
      for (const list of lists)
        Object.assign(records, { [list]: records[list].filter(({ userId }) => userId !== learner.userId) });
      records.teams = records.teams.filter(({ teamCreatedBy }) => teamCreatedBy !== learner.userId);
      records.coachings = records.coachings.filter(({ coacheeUserId }) => coacheeUserId !== learner.userId);
    },
  };
}
