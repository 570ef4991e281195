import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import type { BottomTabName } from '@/core/tables/bottomTabs';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import type { GlyphName } from '@/theme/IconFontGlyphMap';

interface Tab {
  label: () => string;
  focusedGlyph: GlyphName;
  glyph: GlyphName;
  glyphSize?: number;
  /** Of the icon, for automation. */
  uniqueId: string;
}

const buzz: Omit<Tab, 'uniqueId'> = {
  label: () => texts().terms.buzz,
  focusedGlyph: AppImages.buzzFilled,
  glyph: AppImages.buzzUnfilledSVG,
};

export const TAB_TABLE: Record<BottomTabName, Tab> = {
  HomeTabTrigger: {
    label: () => texts().drawer.HomeTitle,
    focusedGlyph: AppImages.homeFilled,
    glyph: AppImages.homeUnFilled,
    uniqueId: '1705992709471',
  },
  LeaderboardTabTrigger: {
    label: () => (opensOnBadges() ? texts().contest.title : texts().leaderBoard.title),
    focusedGlyph: AppImages.leaderboardFilled,
    glyph: AppImages.leaderboardUnfilled,
    uniqueId: '1705993089347',
  },
  BuzzTabTrigger: { ...buzz, uniqueId: '1705993102709' },
  MultiTypeBuzzTabTrigger: { ...buzz, uniqueId: '1705993114386' },
  TeamsTabTrigger: {
    label: () => texts().terms.teams,
    focusedGlyph: AppImages.teamsFilled,
    glyph: AppImages.teamsUnfilled,
    uniqueId: '1705993130267',
  },
  ChatTabTrigger: {
    label: () => texts().chat.title,
    focusedGlyph: AppImages.chatFilled,
    glyph: AppImages.chatUnfilledSVG,
    uniqueId: '1705993157099',
  },
  MyModulesTabTrigger: {
    label: () => texts().drawer.moduleTitle,
    focusedGlyph: AppImages.modulesFilled,
    glyph: AppImages.modulesSVG,
    glyphSize: 19,
    uniqueId: '1705993174662',
  },
};

export const tabTitle = (tab: BottomTabName) => TAB_TABLE[tab].label();

const opensOnBadges = () =>
  ApplicationConfiguration.defaultViewForLeaderboard.toLowerCase() === 'badges' &&
  ApplicationConfiguration.isContestEnabled &&
  !ApplicationConfiguration.isLeaderboardAvailableForContest;
