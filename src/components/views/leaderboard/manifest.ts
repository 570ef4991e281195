import type { Feature } from '@/navigation/slots';

import { ContestSwitchHeader } from './contests/ContestSwitchHeader';
import { ContestView } from './contests/ContestView';
import { LeaderboardAndContestContainerView } from './contests/LeaderboardAndContestContainerView';
import { LeaderboardUsersProfileView } from './people/LeaderboardUsersProfileView';
import { LeaderBoardUserLogs } from './points/LeaderBoardUserLogs';
import { LeaderboardRulebook } from './points/LeaderboardRulebook';
import { MyWalletView } from './wallet/MyWalletView';

/** Ranks, points and contests, and the learning wallet. */
export const leaderboard: Feature = {
  tabs: {
    LeaderboardTabTrigger: () => LeaderboardAndContestContainerView,
  },
  routes: {
    LeaderBoardUserLogs: () => LeaderBoardUserLogs,
    LeaderboardRuleBook: () => LeaderboardRulebook,
    LeaderboardUsersProfileView: () => LeaderboardUsersProfileView,
    MyWalletView: () => MyWalletView,
    ContestView: () => ContestView,
  },
  pieces: {
    ContestSwitchHeader: () => ContestSwitchHeader,
  },
};
