import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import type { BottomTabName } from '@/core/tables/bottomTabs';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

interface Tab {
  label: () => string;
  focusedGlyph: GlyphName;
  glyph: GlyphName;
  glyphSize?: number;
}

const buzz: Tab = {
  label: () => texts().terms.buzz,
  focusedGlyph: AppImages.buzzFilled,
  glyph: AppImages.buzzUnfilledSVG,
};

export const TAB_TABLE: Record<BottomTabName, Tab> = {
  HomeTabTrigger: {
    label: () => texts().drawer.HomeTitle,
    focusedGlyph: AppImages.homeFilled,
    glyph: AppImages.homeUnFilled,
  },
  LeaderboardTabTrigger: {
    label: () => (opensOnBadges() ? texts().contest.title : texts().leaderBoard.title),
    focusedGlyph: AppImages.leaderboardFilled,
    glyph: AppImages.leaderboardUnfilled,
  },
  BuzzTabTrigger: buzz,
  MultiTypeBuzzTabTrigger: buzz,
  TeamsTabTrigger: {
    label: () => texts().terms.teams,
    focusedGlyph: AppImages.teamsFilled,
    glyph: AppImages.teamsUnfilled,
  },
  ChatTabTrigger: {
    label: () => texts().chat.title,
    focusedGlyph: AppImages.chatFilled,
    glyph: AppImages.chatUnfilledSVG,
  },
  MyModulesTabTrigger: {
    label: () => texts().drawer.moduleTitle,
    focusedGlyph: AppImages.modulesFilled,
    glyph: AppImages.modulesSVG,
    glyphSize: 19,
  },
};

export const tabTitle = (tab: BottomTabName) => CurrentLanguage.stringTemplateParser(TAB_TABLE[tab].label());

const opensOnBadges = () =>
  ApplicationConfiguration.defaultViewForLeaderboard.toLowerCase() === 'badges' &&
  ApplicationConfiguration.isContestEnabled &&
  !ApplicationConfiguration.isLeaderboardAvailableForContest;
