import {
  createMaterialTopTabNavigator,
  type MaterialTopTabBarProps,
} from '@react-navigation/material-top-tabs';
import { useNavigation } from '@react-navigation/native';
import { type Ref, useImperativeHandle } from 'react';

import { CommonStyles } from '@/components/styles/CommonStyles';
import { onePageInFront } from '@/components/tabs/onePageInFront';
import { PageTabBar } from '@/components/tabs/PageTabBar';
import type { LearnerModule } from '@/models/module/LearnerModule';
import { takesSidewaysDrags } from '@/platform/direction/sideways';

import { DetailsTabContent } from './DetailsTabContent';
import { type DetailsTab, labelOf, tabsOf } from './detailsTabs';

const Tabs = createMaterialTopTabNavigator<Record<DetailsTab, { learnersCount?: number } | undefined>>();

/** The screen's own `navigation` doesn't reach the tabs below it. */
export interface DetailsTabsHandle {
  show(name: DetailsTab): void;
}

interface Props {
  ref: Ref<DetailsTabsHandle>;
  moduleData: LearnerModule;
  initialRouteName: DetailsTab;
}

export function ModuleDetailsTabs({ ref, moduleData, initialRouteName }: Props) {
  return (
    <Tabs.Navigator
      {...onePageInFront}
      initialRouteName={initialRouteName}
      backBehavior="none"
      pagerStyle={takesSidewaysDrags}
      screenOptions={({ route }) => ({
        lazy: true,
        title: labelOf(route.name, route.params?.learnersCount),
        tabBarButtonTestID: route.name,
        sceneStyle: CommonStyles.bgColor,
      })}
      tabBar={(bar) => <TabBar {...bar} ref={ref} />}
    >
      {tabsOf(moduleData).map((name) => (
        <Tabs.Screen key={name} name={name} component={DetailsTabContent} />
      ))}
    </Tabs.Navigator>
  );
}

function TabBar({ ref, ...bar }: MaterialTopTabBarProps & Pick<Props, 'ref'>) {
  const screen = useNavigation();
  useImperativeHandle(ref, () => ({
    show(name) {
      // From behind another screen, it would close that screen.
      if (screen.isFocused() && bar.state.routeNames.includes(name)) bar.navigation.navigate(name);
    },
  }));

  return <PageTabBar {...bar} />;
}
