import { redeemable } from '../leaderboard/standings';
import { SettingIds } from '../records/settings';
import { userNamed } from '../records/users';
import type { SandboxState } from './routeGroup';

/** Points and contests beyond what Acme has. Give them before the sign-in. */
export function makeLeaderboardOrders(
  state: SandboxState,
  changeSetting: (settingId: number, changes: unknown) => void,
) {
  return {
    /** So many points can be redeemed, each worth `conversionFactor` points of the rewards store. */
    openRewards(points = 250, conversionFactor = 0.1, userName = 'asha') {
      changeSetting(SettingIds.LEADERBOARD_CONFIGURATION, { redemptionConfig: { conversionFactor } });
      changeSetting(SettingIds.CLIENT_ENTITLEMENTS, {
        appEntitlements: { canEnableLeaderboardRedeemWorkflow: true },
      });
      const user = userNamed(state.records.users, userName);
      const { pointsAvailable } = redeemable(state.records, user);
      state.records.redemptions.push({ userId: user.userId, points: pointsAvailable - points });
    },
    /** With "badges" the leaderboard's tab opens on the contest pages. */
    openContests(defaultViewState = '', toDisableLeaderboardView = false) {
      changeSetting(SettingIds.SYSTEM_CONFIGURATION, { contestsConfiguration: { enabled: true } });
      changeSetting(SettingIds.LEADERBOARD_CONFIGURATION, { defaultViewState, toDisableLeaderboardView });
    },
    /** Whoever is tapped shows who they are. */
    showPeople: () =>
      changeSetting(SettingIds.CLIENT_ENTITLEMENTS, { webEntitlements: { toShowUserDetails: true } }),
  };
}
