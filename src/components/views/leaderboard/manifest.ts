import type { Feature } from '@/navigation/slots';

/** Ranks, points and contests, and the learning wallet. */
export const leaderboard: Feature = {
  tabs: {
    LeaderboardTabTrigger: () =>
      (
        require('./contests/LeaderboardAndContestContainerView') as typeof import('./contests/LeaderboardAndContestContainerView')
      ).LeaderboardAndContestContainerView,
  },
  routes: {
    LeaderBoardUserLogs: () =>
      (require('./points/LeaderBoardUserLogs') as typeof import('./points/LeaderBoardUserLogs'))
        .LeaderBoardUserLogs,
    LeaderboardRuleBook: () =>
      (require('./points/LeaderboardRulebook') as typeof import('./points/LeaderboardRulebook'))
        .LeaderboardRulebook,
    LeaderboardUsersProfileView: () =>
      (
        require('./people/LeaderboardUsersProfileView') as typeof import('./people/LeaderboardUsersProfileView')
      ).LeaderboardUsersProfileView,
    MyWalletView: () =>
      (require('./wallet/MyWalletView') as typeof import('./wallet/MyWalletView')).MyWalletView,
    ContestView: () =>
      (require('./contests/ContestView') as typeof import('./contests/ContestView')).ContestView,
  },
  pieces: {
    ContestSwitchHeader: () =>
      (require('./contests/ContestSwitchHeader') as typeof import('./contests/ContestSwitchHeader'))
        .ContestSwitchHeader,
  },
};
