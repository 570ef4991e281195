import { navigateTo } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import type { DeclaredPieces } from '@/navigation/slots';

import { surveyItem } from './standInItems';
import { StandInList } from './StandInList';

export function Surveys(list: DeclaredPieces['PendingStandaloneSurveyList']) {
  function open() {
    list.onPressTakeSurvey();
    navigateTo(list.navigation, RouteNames.STANDALONE_SURVEY_LIST_VIEW);
  }
  return <StandInList items={list.standaloneSurveys.map((survey) => surveyItem(survey, open))} />;
}
