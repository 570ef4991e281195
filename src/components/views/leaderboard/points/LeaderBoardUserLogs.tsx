import { FetchedList } from '@/components/lists/FetchedList';
import { StackPage } from '@/components/screen/StackPage';
import { withSecureWindow } from '@/components/secureWindow/withSecureWindow';
import { outlines } from '@/components/skeletons/outlines';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';

import { LeaderboardPointsRow } from './LeaderboardPointsRow';
import { showPointsSkeleton } from './showPointsSkeleton';
import { usePointsLog } from './usePointsLog';

/** What has earned the learner points, and when. */
export const LeaderBoardUserLogs = withSecureWindow(function LeaderBoardUserLogs() {
  const log = usePointsLog();
  return (
    <StackPage>
      <FetchedList
        list={log}
        renderItem={({ entry }) => (
          <LeaderboardPointsRow
            pointsText={entry.getPointsText()}
            descriptionText={entry.getEventDescriptionText()}
            completedDateText={entry.getCompletedDateText()}
          />
        )}
        testID="points-log"
        onEndReachedThreshold={0.7}
        nextPageText={texts().common.fetchingView.loadingText}
        showFetchingMessage={showPointsSkeleton}
        contentContainerStyle={outlines.page}
      />
    </StackPage>
  );
}, RouteNames.LEADERBOARD_USER_LOGS);
