import { useEffect, useEffectEvent, useRef } from 'react';
import type { FlatList } from 'react-native';

import type * as Home from '@/components/views/home/homeSlots';
import { navigateTo } from '@/core/navigateTo';
import { DashboardWidgetKeys } from '@/core/tables/dashboardWidgetKeys';
import { RouteNames } from '@/core/tables/routeNames';
import { CurrentLanguage } from '@/language/CurrentLanguage';
import { texts } from '@/language/texts';
import type { DeclaredPieces } from '@/navigation/slots';

import { FetchedStandIn } from './FetchedStandIn';
import { moduleItem, skillItem, type StandInItem, surveyItem } from './standInItems';
import { StandInList } from './StandInList';
import * as service from './standInService';

export const Skills = (list: Home.SkillListProps) => (
  <FetchedStandIn
    {...list}
    load={(signal) => service.learnerSkills(list, signal)}
    reloadOn="refreshSkillList"
    emptyText={texts().module.emptyView.noSkillsMapToLearn}
  />
);

export const Programs = (list: Home.ProgramListProps) => (
  <FetchedStandIn {...list} load={(signal) => service.learnerPrograms(list, signal)} />
);

export const Teams = (list: Home.TeamListProps) => (
  <FetchedStandIn
    {...list}
    widgetKey={DashboardWidgetKeys.MY_TEAMS}
    load={(signal) => service.firstTeams(list, signal)}
    isEmpty={list.onEmptyMyTeams}
  />
);

export function SkillsTab({ navigation }: Home.HomeTabProps<'SkillTabItem'>) {
  const showCount = ({ count }: Home.ListReport) => {
    const values = { count: count ? `(${count})` : '' };
    navigation.setOptions({
      title: CurrentLanguage.stringTemplateParser(texts().module.mySkillsWithCount, values),
    });
  };
  return <Skills navigation={navigation} onRendered={showCount} />;
}

export const SkillGrid = ({ skillsData, onRefresh, onPress }: Home.SkillGridProps) => (
  <StandInList
    items={skillsData.map((skill) => skillItem(skill, () => onPress(skill)))}
    onRefresh={onRefresh}
  />
);

export function Artifacts({ modules, navigation, viewSource, onRendered }: Home.ExploreListingProps) {
  const cards = useRef<FlatList<StandInItem>>(null);
  const report = useEffectEvent(() => onRendered?.({ listRef: cards.current }));
  useEffect(() => report(), []);

  const open = (moduleId: number) =>
    navigateTo(navigation, RouteNames.ARTIFACT_VIEW, { artifact: { moduleId, viewSource } });
  return (
    <StandInList
      ref={cards}
      horizontal
      items={modules.map((one) => moduleItem(one, () => open(one.moduleId)))}
    />
  );
}

export function Surveys(list: DeclaredPieces['PendingStandaloneSurveyList']) {
  function open() {
    list.onPressTakeSurvey();
    navigateTo(list.navigation, RouteNames.STANDALONE_SURVEY_LIST_VIEW);
  }
  return <StandInList items={list.standaloneSurveys.map((survey) => surveyItem(survey, open))} />;
}
