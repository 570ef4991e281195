import { memo } from 'react';

import type { CurrentUser } from '@/components/views/leaderboard/board/LeaderboardPage';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import type { Navigator } from '@/core/navigateTo';

import { InsufficientPointsView } from './InsufficientPointsView';
import { LeaderboardRedeemWorkflow } from './LeaderboardRedeemWorkflow';
import { RedeemPointsView } from './RedeemPointsView';
import { conversionFactor, toStorePoints } from './storePoints';

interface Props {
  navigation: Navigator;
  currentUser?: CurrentUser | null;
  onBackFromRedeemView: () => void;
}

/** The learner's points in the rewards store, where the organisation lets them be redeemed. */
export const LeaderboardPointsHeader = memo(function LeaderboardPointsHeader({
  navigation,
  currentUser,
  onBackFromRedeemView,
}: Props) {
  const isOpen =
    ApplicationConfiguration.canEnableLeaderboardRedeemWorkflow &&
    LeaderboardRedeemWorkflow.isLeaderBoardRedeemFlowEnabled;
  if (!isOpen || !currentUser) return null;

  const points = {
    availablePoints: toStorePoints(currentUser.pointsAvailable),
    redeemedPoints: toStorePoints(currentUser.pointsRedeemed),
  };
  if (points.availablePoints <= 0) return <InsufficientPointsView {...points} />;
  return (
    <RedeemPointsView
      {...points}
      navigation={navigation}
      conversionFactor={conversionFactor()}
      onBack={onBackFromRedeemView}
    />
  );
});
