import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { type ComponentProps, use } from 'react';

import { CommonStyles } from '@/components/styles/CommonStyles';
import { onePageInFront } from '@/components/tabs/onePageInFront';
import { PageTabBar } from '@/components/tabs/PageTabBar';
import { AppConfig } from '@/core/AppConfig';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import type { Navigator } from '@/core/navigateTo';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { takesSidewaysDrags } from '@/platform/direction/sideways';

import { ClassroomModuleDescriptionTabView } from '../sessions/ClassroomModuleDescriptionTabView';
import { ModuleActivitiesTabView } from '../tabs/ModuleActivitiesTabView';
import { ModuleBuzzTabView } from '../tabs/ModuleBuzzTabView';
import { ModuleUsersTabView } from '../tabs/ModuleUsersTabView';
import { ClassroomModuleDetailsViewContext } from './ClassroomModuleDetailsViewContext';

const TAB_NAMES = [
  'ClassroomDescriptionTabItem',
  'ActivitiesTabItem',
  'UsersTabView',
  'BuzzTabView',
] as const;
type TabName = (typeof TAB_NAMES)[number];

const Tabs = createMaterialTopTabNavigator<Record<TabName, { learnersCount?: number } | undefined>>();

/** What a learner finds in their classroom. The pages take it from `ClassroomModuleDetailsViewContext`. */
export const ClassroomModuleTabs = () => (
  <Tabs.Navigator
    {...onePageInFront}
    backBehavior="none"
    pagerStyle={takesSidewaysDrags}
    screenOptions={({ route }) => ({
      lazy: true,
      title: labelOf(route.name, route.params?.learnersCount),
      tabBarButtonTestID: route.name,
      sceneStyle: CommonStyles.bgColor,
    })}
    tabBar={(bar) => <PageTabBar {...bar} />}
  >
    {TAB_NAMES.filter(isShown).map((name) => (
      <Tabs.Screen key={name} name={name} component={TabContent} />
    ))}
  </Tabs.Navigator>
);

function isShown(name: TabName) {
  if (name === 'UsersTabView') return ApplicationConfiguration.enableModuleAudienceFetching;
  return name !== 'BuzzTabView' || AppConfig.isBuzzAvailable();
}

function labelOf(name: TabName, learnersCount = 0) {
  const { module, terms } = texts();
  const label = {
    ClassroomDescriptionTabItem: module.infoDetails,
    ActivitiesTabItem: module.trainingMaterial,
    UsersTabView: module.learnerWithCountText,
    BuzzTabView: terms.buzz,
  }[name];
  return stringTemplateParser(label, { learnersCount });
}

interface Props {
  route: { name: TabName };
  navigation: Navigator & ComponentProps<typeof ModuleUsersTabView>['navigation'];
}

function TabContent({ route, navigation }: Props) {
  const { activities, ...classroom } = use(ClassroomModuleDetailsViewContext);
  const { moduleData } = classroom;

  switch (route.name) {
    case 'ClassroomDescriptionTabItem':
      return <ClassroomModuleDescriptionTabView {...classroom} showBarcodeScanner navigation={navigation} />;
    case 'ActivitiesTabItem':
      return (
        <ModuleActivitiesTabView
          moduleData={moduleData}
          activities={activities}
          navigation={navigation}
          allowActivitySelection
          isClassroomDetailedView
        />
      );
    case 'UsersTabView':
      return (
        <ModuleUsersTabView
          moduleData={moduleData}
          navigation={navigation}
          showOtherUserDetails={false}
          showUserTitle={false}
        />
      );
    case 'BuzzTabView':
      return <ModuleBuzzTabView moduleData={moduleData} navigation={navigation} />;
  }
}
