import { DataFetchAndDisplayPattern } from '@/components/lists/DataFetchAndDisplayPattern';
import { PagedList } from '@/components/lists/PagedList';
import { useFetch } from '@/components/lists/useFetch';
import { StackPage } from '@/components/screen/StackPage';
import { withSecureWindow } from '@/components/secureWindow/withSecureWindow';
import { outlines } from '@/components/skeletons/outlines';
import { AppConfig } from '@/core/AppConfig';
import { RouteNames } from '@/core/tables/routeNames';
import { stringTemplateParser } from '@/language/templates';

import { LeaderboardPointsRow } from './LeaderboardPointsRow';
import { fetchPointDefinitions, rulePointsText, rulesInForce } from './pointRules';
import { showPointsSkeleton } from './showPointsSkeleton';

/** What earns points in this organisation, and how many. */
export const LeaderboardRulebook = withSecureWindow(function LeaderboardRulebook() {
  const { data = [], loadingState, failure, restart } = useFetch(fetchPointDefinitions);
  const pointsTable = AppConfig.getAppUser()?.getLeaderboardConfiguration()?.pointsTable ?? {};
  return (
    <StackPage>
      <DataFetchAndDisplayPattern
        loadingState={loadingState}
        failure={failure}
        onRetry={() => void restart()}
        showFetchingMessage={showPointsSkeleton}
        showData={() => (
          <PagedList
            data={rulesInForce(data, pointsTable)}
            keyOf={({ eventName }) => eventName}
            renderItem={({ eventName, description }) => (
              <LeaderboardPointsRow
                pointsText={rulePointsText(eventName, pointsTable[eventName])}
                descriptionText={stringTemplateParser(description)}
              />
            )}
            contentContainerStyle={outlines.page}
          />
        )}
      />
    </StackPage>
  );
}, RouteNames.LEADERBOARD_RULE_BOOK);
