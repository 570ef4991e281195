import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';

import { StackPage } from '@/components/screen/StackPage';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { onePageInFront } from '@/components/tabs/onePageInFront';
import { PillTabBar } from '@/components/tabs/PillTabBar';
import { texts } from '@/language/texts';
import type { ScreenProps } from '@/navigation/slots';
import { takesSidewaysDrags } from '@/platform/direction/sideways';

import { CompletedSurveys } from './CompletedSurveys';
import { PendingSurveys } from './PendingSurveys';

const Tabs = createMaterialTopTabNavigator();

/** The surveys that the organisation has sent out, or those on the learner's modules. */
export function StandaloneSurveyView({ navigation, route }: ScreenProps<'StandaloneSurveyListView'>) {
  const isModuleSurvey = route.params?.isModuleSurvey;
  const { common, artifact } = texts();
  return (
    <StackPage>
      <Tabs.Navigator
        {...onePageInFront}
        backBehavior="none"
        pagerStyle={takesSidewaysDrags}
        screenOptions={{ sceneStyle: CommonStyles.bgColor }}
        style={[onePageInFront.style, CommonStyles.bgColor]}
        tabBar={(bar) => <PillTabBar {...bar} />}
      >
        <Tabs.Screen name="Pending" options={{ title: common.pending }}>
          {() => <PendingSurveys navigation={navigation} isModuleSurvey={isModuleSurvey} />}
        </Tabs.Screen>
        <Tabs.Screen name="Completed" options={{ title: artifact.completed }}>
          {() => <CompletedSurveys />}
        </Tabs.Screen>
      </Tabs.Navigator>
    </StackPage>
  );
}

/** Each list as a screen of its own. */
export const PendingSurveyScreen = ({ navigation }: ScreenProps<'PendingStandaloneSurveyList'>) => (
  <PendingSurveys navigation={navigation} />
);
export const CompletedSurveyScreen = () => <CompletedSurveys />;
