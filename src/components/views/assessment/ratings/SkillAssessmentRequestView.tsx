import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';

import { CommonStyles } from '@/components/styles/CommonStyles';
import { onePageInFront } from '@/components/tabs/onePageInFront';
import { PageTabBar } from '@/components/tabs/PageTabBar';
import { texts } from '@/language/texts';
import type { ScreenProps } from '@/navigation/slots';
import { takesSidewaysDrags } from '@/platform/direction/sideways';

import { SkillAssessmentRequestList } from './SkillAssessmentRequestList';
import { useRequestOpening } from './useRequestOpening';

const Tabs = createMaterialTopTabNavigator();

/** What reportees have asked their manager to assess. */
export function SkillAssessmentRequestView({ navigation }: ScreenProps<'SkillAssessmentRequestView'>) {
  const opening = useRequestOpening(navigation);
  return (
    <Tabs.Navigator
      {...onePageInFront}
      initialRouteName="Pending"
      backBehavior="none"
      pagerStyle={takesSidewaysDrags}
      screenOptions={{ lazy: true, sceneStyle: CommonStyles.bgColor }}
      tabBar={(bar) => <PageTabBar {...bar} />}
    >
      <Tabs.Screen name="All" options={{ title: texts().filter.allText }}>
        {() => <SkillAssessmentRequestList kind="all" {...opening} />}
      </Tabs.Screen>
      <Tabs.Screen name="Pending" options={{ title: texts().common.pending }}>
        {() => <SkillAssessmentRequestList kind="pending" {...opening} />}
      </Tabs.Screen>
    </Tabs.Navigator>
  );
}
