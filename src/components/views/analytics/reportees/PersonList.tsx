import type { ReactElement } from 'react';

import type { Fetched } from '@/components/lists/useFetch';
import { emptyFn } from '@/core/base/emptyFn';
import { holdsText } from '@/core/base/holdsText';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { navigateTo, type Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { useBusEvent } from '@/core/state/useBusEvent';
import { texts } from '@/language/texts';
import type { KpiSummaryItem } from '@/models/people/KpiMetricsService';

import { AnalyticsList } from './AnalyticsList';
import { openTeamOf } from './openTeam';
import type { ReportedPerson, Team } from './reportedPeople';
import { ReporteeAnalyticsCard } from './ReporteeAnalyticsCard';
import { useKpiSummaries } from './useKpiSummaries';

interface Props {
  team: Team;
  people: Fetched<ReportedPerson[]>;
  navigation: Navigator;
  hasOnlyModules?: boolean;
  header?: ReactElement;
  searchText?: string;
  /** Before another screen opens. */
  onLeave?: () => void;
}

/** A manager's people, each with the ways on: their modules, their own people, a coaching. */
export function PersonList({
  team,
  people,
  navigation,
  hasOnlyModules,
  header,
  searchText = '',
  onLeave = emptyFn,
}: Props) {
  const kpis = useKpiSummaries(team);
  useBusEvent('userCoached', people.renew);

  const openModules = useLatestCallback(({ userId, userName }: ReportedPerson) => {
    onLeave();
    navigateTo(navigation, RouteNames.REPORTEE_MODULE_DETAILS_VIEW, {
      userId,
      reporteeName: userName ?? '',
      managerTypeId: team.managerTypeId,
    });
  });
  const openReportees = useLatestCallback(({ userId, user_Id, userName }: ReportedPerson) => {
    onLeave();
    openTeamOf(navigation, {
      title: `${userName ?? ''}${texts().peopleAnalytics.reporteeData}`,
      managerId: user_Id ?? userId,
      managerTypeId: team.managerTypeId,
    });
  });
  const coach = useLatestCallback((person: ReportedPerson, kpi?: KpiSummaryItem) => {
    onLeave();
    const hasReport = (kpi?.metricScore ?? 0) > 0 || kpi?.canBeCoached === false;
    navigateTo(navigation, hasReport ? RouteNames.METRICS_VIEW : RouteNames.COACHING_CREATION_VIEW, {
      kpiMetricSummaryItem: kpi,
      reporteeItem: person,
    });
  });

  return (
    <AnalyticsList
      fetched={people}
      rows={(people.data ?? []).filter(({ userName }) => holdsText(userName, searchText))}
      keyOf={({ userId }) => userId}
      header={header}
      renderItem={(person) => (
        <ReporteeAnalyticsCard
          person={person}
          kpi={kpis?.get(person.userId)}
          hasOnlyModules={hasOnlyModules}
          openModules={openModules}
          openReportees={openReportees}
          coach={kpis && coach}
        />
      )}
    />
  );
}
