import { memo } from 'react';

import { AppView, AppViewTypes } from '@/components/motion/AppView';
import { useSecureWindow } from '@/components/secureWindow/useSecureWindow';
import { LeaderboardView } from '@/components/views/leaderboard/board/LeaderboardView';
import { RouteNames } from '@/core/tables/routeNames';
import type { TabProps } from '@/navigation/slots';

/** The ranks as the screen of their tab. */
export const LeaderboardTabScreen = memo(function LeaderboardTabScreen({
  navigation,
}: TabProps<'LeaderboardTabTrigger'>) {
  useSecureWindow(RouteNames.LEADERBOARD_TAB_TRIGGER);
  return (
    <AppView animate type={AppViewTypes.STACK_SCREEN}>
      <LeaderboardView navigation={navigation} />
    </AppView>
  );
});
