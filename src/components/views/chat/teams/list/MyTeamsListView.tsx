import { useEffect, useEffectEvent } from 'react';

import type { TeamListProps } from '@/components/views/home/homeSlots';
import { CardRow, useCardRow } from '@/components/widgets/CardRow';
import { useFirstAnswerLog } from '@/components/widgets/useWidgetData';
import { WidgetBody } from '@/components/widgets/WidgetBody';
import { LoadingState } from '@/components/lists/LoadingState';
import { AppConfig } from '@/core/AppConfig';
import { DashboardWidgetKeys } from '@/core/tables/dashboardWidgetKeys';

import type { Team } from '../Team';
import { teamsPath } from '../teamService';
import { TeamCard } from './TeamCard';
import { useTeamActions } from './useTeamActions';
import { PAGE_SIZE, useTeams } from './useTeams';

/** Teams in one row, for the widget on home. */
export function MyTeamsListView({
  navigation,
  membershipStatus,
  logInfo,
  onRendered,
  onEmptyMyTeams,
}: TeamListProps) {
  const teams = useTeams(membershipStatus);
  const { list } = teams;
  const { actions, dialogs } = useTeamActions(teams, navigation);
  const { row } = useCardRow<Team>();
  const firstPage = teamsPath('', membershipStatus, { offset: 0, limit: PAGE_SIZE });
  useFirstAnswerLog(list, { logInfo, serviceUrl: AppConfig.getApiUrl(firstPage) });

  const hasTeams = list.loadingState === LoadingState.FETCHED_AND_AVAILABLE;
  const isEmpty = list.loadingState === LoadingState.FETCHED_BUT_EMPTY;
  const report = useEffectEvent(() => {
    onRendered?.({ count: list.total, listRef: row.current });
    onEmptyMyTeams?.(isEmpty);
  });
  useEffect(() => {
    if (hasTeams || isEmpty) report();
  }, [hasTeams, isEmpty, list.total]);

  return (
    <>
      <WidgetBody widgetKey={DashboardWidgetKeys.MY_TEAMS} status={list}>
        <CardRow
          ref={row}
          data={list.items}
          keyExtractor={({ teamId }) => String(teamId)}
          renderItem={({ item }) => <TeamCard horizontal team={item} {...actions} />}
          onEndReached={list.loadMore}
          onEndReachedThreshold={0.5}
        />
      </WidgetBody>
      {dialogs}
    </>
  );
}
