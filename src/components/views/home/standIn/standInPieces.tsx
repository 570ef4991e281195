import type * as Home from '@/components/views/home/homeSlots';
import { navigateTo } from '@/core/navigateTo';
import { DashboardWidgetKeys } from '@/core/tables/dashboardWidgetKeys';
import { RouteNames } from '@/core/tables/routeNames';
import type { DeclaredPieces } from '@/navigation/slots';

import { FetchedStandIn } from './FetchedStandIn';
import { surveyItem } from './standInItems';
import { StandInList } from './StandInList';
import * as service from './standInService';

export const Teams = (list: Home.TeamListProps) => (
  <FetchedStandIn
    {...list}
    widgetKey={DashboardWidgetKeys.MY_TEAMS}
    load={(signal) => service.firstTeams(list, signal)}
    isEmpty={list.onEmptyMyTeams}
  />
);

export function Surveys(list: DeclaredPieces['PendingStandaloneSurveyList']) {
  function open() {
    list.onPressTakeSurvey();
    navigateTo(list.navigation, RouteNames.STANDALONE_SURVEY_LIST_VIEW);
  }
  return <StandInList items={list.standaloneSurveys.map((survey) => surveyItem(survey, open))} />;
}
