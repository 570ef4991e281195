import { hasTab } from '@/components/views/home/hasTab';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { BlobPaths } from '@/core/config/assetStore';
import type { Navigator } from '@/core/navigateTo';
import type { BottomTabName } from '@/core/tables/bottomTabs';
import { RouteNames } from '@/core/tables/routeNames';
import { CorporateUser } from '@/core/user/CorporateUser';
import { texts } from '@/language/texts';
import {
  type MaxedSingleWidgetViewKey,
  MaxedSingleWidgetViewKeys as Lists,
} from '@/models/codes/maxedSingleWidgetViewKeys';
import { AppImages } from '@/theme/AppImages';

import { getRoundedTimeAndUnit } from './getRoundedTimeAndUnit';
import { kpiTile } from './kpiTile';
import type { ProgressFacts } from './ProgressFacts';
import type { LearningProgress } from './progressService';
import { progressSwitches } from './progressSwitches';
import type { FigureTile, Tile } from './Tile';

const UNRANKED = -1;

/** A figure whose request failed must not pass for 0. */
export const isKnown = ({ failure, learningProgress }: ProgressFacts, key: keyof LearningProgress) =>
  !failure || learningProgress?.[key] !== undefined;

/** The tiles that there are with these facts, in their order, and titled for their value. */
export const getTiles = (facts: ProgressFacts, navigation: Navigator): Tile[] =>
  tileTable(facts, navigation)
    .flatMap((tile) => tile || [])
    .sort((one, other) => one.order - other.order)
    .map((tile) => ({ ...tile, title: titleOf(tile) }));

const titleOf = (tile: Tile) => ('title_n' in tile && Number(tile.value) > 1 && tile.title_n) || tile.title;

const opensList = (key: MaxedSingleWidgetViewKey, params?: object) => ({
  routeName: RouteNames.MAXED_SINGLE_WIDGET_VIEW,
  params: { key, ...params },
});

const opensTab = (tab: BottomTabName) => (hasTab(tab) ? { routeName: tab } : undefined);

type Look = Omit<FigureTile, 'key'>;

function tileTable(facts: ProgressFacts, navigation: Navigator): (Tile | false | undefined)[] {
  const {
    learningProgress: figures = {},
    skillCounts,
    advisory,
    availableScoreCardTypes: scorecards,
  } = facts;
  const { buzz, drawer, leaderBoard, learnerAnalytics, module: modules, team, terms, wallet } = texts();
  const settings = ApplicationConfiguration;
  const isOn = progressSwitches();
  const user = AppConfig.getAppUser();
  const time = getRoundedTimeAndUnit(figures.timeSpentInMinutes);
  const showsEnrolledSkills = settings.getLearningDashboardSummaryConfig.find(
    ({ key }) => key === 'enrolledSkillsCount',
  )?.show;

  const figure = (key: keyof LearningProgress, look: Look) =>
    isKnown(facts, key) && { key, value: figures[key], ...look };
  const aboveZero = (key: string, value: number | undefined, look: Look) =>
    Number(value) > 0 && { key, value, ...look };

  return [
    aboveZero('advisoryScore', advisory?.advisoryScore, {
      order: 0,
      title: 'Advisory Score',
      glyph: AppImages.timeSVG,
    }),
    aboveZero('lqScore', advisory?.lqScore, { order: 0, title: 'LQ Score', glyph: AppImages.timeSVG }),
    isOn.modules &&
      figure('timeSpentInMinutes', {
        order: 1,
        title: modules.contentConsumed,
        glyph: AppImages.timeSVG,
        value: time.roundedTimeSpent,
        unit: time.timeSpentUnitText,
      }),
    isOn.rank &&
      figures.userRank !== UNRANKED &&
      figures.currentUserRank !== UNRANKED &&
      figure('currentUserRank', {
        order: 2,
        title: leaderBoard.leaderBoardRank,
        glyph: AppImages.leaderBoardUnfilledSVG,
        ...opensTab(RouteNames.LEADERBOARD_TAB_TRIGGER),
      }),
    showsEnrolledSkills &&
      figure('enrolledSkillsCount', {
        order: 3,
        title: modules.skillsEnrolled,
        title_n: modules.skillsEnrolled_n,
        glyph: AppImages.skills,
        ...opensList(Lists.SKILLS),
      }),
    isOn.skills &&
      aboveZero('pushedSkillCount', skillCounts?.pushedSkillCount, {
        order: 3,
        title: modules.roleBasedSkillsEnrolled,
        title_n: modules.roleBasedSkillsEnrolled_n,
        glyph: AppImages.skills,
        ...opensList(Lists.MY_SKILL_WIDGET, { isSelfEnrolled: false }),
      }),
    isOn.skills &&
      aboveZero('pulledSkillCount', skillCounts?.pulledSkillCount, {
        order: 3,
        title: modules.interestBasedSkillsEnrolled,
        title_n: modules.interestBasedSkillsEnrolled_n,
        glyph: AppImages.skills,
        ...opensList(Lists.MY_SKILL_WIDGET, { isSelfEnrolled: true }),
      }),
    isOn.modules &&
      figure('enrolledModulesCount', {
        order: 4,
        title: modules.enrolledModulesTitle,
        title_n: modules.enrolledModulesTitle_n,
        glyph: AppImages.modulesSVG,
        ...opensList(Lists.ENROLLED_MODULES),
      }),
    isOn.modules &&
      figure('completedModulesCount', {
        order: 5,
        title: modules.completedModulesWithCount,
        title_n: modules.completedModulesWithCount_n,
        glyph: AppImages.moduleAnalytics,
        ...opensList(Lists.COMPLETED_MODULES),
      }),
    isOn.modules &&
      figures.missedModulesCount !== 0 &&
      figure('missedModulesCount', {
        order: 6,
        title: modules.missedModulesTitle,
        title_n: modules.missedModulesTitle_n,
        glyph: AppImages.missedmodules,
        ...opensList(Lists.MISSED_MODULES),
      }),
    isOn.modules &&
      isOn.learnerAnalytics && {
        key: 'learnerAnalytics',
        value: figures.learnerAnalytics,
        order: 7,
        title: learnerAnalytics.learnerAnalyticsText,
        glyph: AppImages.pulse,
        ...opensList(Lists.LEARNER_ANALYTICS),
      },
    settings.hasLearningWallet && {
      key: 'learnerWalletBalance',
      value: user?.walletBalance,
      order: 8,
      title: wallet.walletBalance,
      glyph: AppImages.walletBalance,
      routeName: RouteNames.MY_WALLET_VIEW,
    },
    isOn.teams &&
      figure('confirmedTeamsCount', {
        order: 9,
        title: team.teamsText,
        title_n: team.teamsText_n,
        glyph: AppImages.teamsUnfilledSVG,
        ...opensTab(RouteNames.TEAMS_TAB_TRIGGER),
      }),
    isOn.buzz &&
      figure('buzzPostsPosted', {
        order: 10,
        title: buzz.buzzPosts,
        title_n: buzz.buzzPosts_n,
        glyph: AppImages.buzzUnfilledSVG,
        ...opensTab(RouteNames.BUZZ_TAB_TRIGGER),
      }),
    isOn.certificates &&
      figure('certificatesEarned', {
        order: 11,
        title: drawer.certificatesEarned,
        title_n: drawer.certificatesEarned_n,
        glyph: AppImages.certificate,
        ...opensList(Lists.MY_CERTIFICATES),
      }),
    user instanceof CorporateUser &&
      user.toDisplayOrgAnalytics() && {
        key: 'myPeopleAnalytics',
        value: figures.myPeopleAnalytics,
        order: 7,
        title: drawer.peopleAnalyticsTitle,
        glyph: AppImages.pulse,
        routeName: RouteNames.MY_PEOPLE_ANALYTICS_VIEW,
        params: { key: Lists.MY_PEOPLE_ANALYTICS },
      },
    kpiTile(facts, navigation),
    !!facts.roleScore && {
      key: 'roleScore',
      value: facts.roleScore,
      order: 1,
      title: 'Role score',
      glyph: AppImages.moduleAnalytics,
      routeName: RouteNames.CUSTOM_WEB_URL_WITH_PARAMS_VIEW,
      params: { url: BlobPaths.skillScoresVideo, canStartInLoadingState: false },
    },
    scorecards?.includes(1) && {
      key: 'viewScorecard',
      order: 4,
      title: 'View GET\nScorecard',
      scoreCardType: 1,
    },
    scorecards?.includes(2) && {
      key: 'viewLapScorecard',
      order: 4,
      title: 'View Bench LAP\nScorecard',
      scoreCardType: 2,
    },
    settings.isTrainerSkillsViewV2Enabled &&
      settings.isSkillWidgetEnabled &&
      aboveZero('contentFolder', skillCounts?.contentFolder, {
        order: 1,
        title: terms.skillShort,
        title_n: terms.skillsShort,
        glyph: AppImages.skills,
        ...opensList(Lists.SKILLS),
      }),
  ];
}
