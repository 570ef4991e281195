import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useState } from 'react';

import { CommonStyles } from '@/components/styles/CommonStyles';
import { onePageInFront } from '@/components/tabs/onePageInFront';
import { PageTabBar } from '@/components/tabs/PageTabBar';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { texts } from '@/language/texts';
import type { TabProps } from '@/navigation/slots';
import { takesSidewaysDrags } from '@/platform/direction/sideways';

import { MembershipStatus } from '../Team';
import { TeamsGrid } from './TeamsGrid';

const Tabs = createMaterialTopTabNavigator();
const { MY_TEAMS, OTHER_TEAMS } = MembershipStatus;

/** The teams' bottom tab: the user's own and, where the organisation allows it, those one could join. */
export function TeamsListView({ navigation }: TabProps<'TeamsTabTrigger'>) {
  const [counts, setCounts] = useState<Record<number, number>>({});
  const { myTeams, otherTeams } = texts().team;

  const showTeams = (membershipStatus: number) => (
    <TeamsGrid
      navigation={navigation}
      membershipStatus={membershipStatus}
      onCount={(count) => setCounts((known) => ({ ...known, [membershipStatus]: count }))}
    />
  );
  const titleOf = (title: string, membershipStatus: number) => {
    const count = counts[membershipStatus];
    return { title: count ? `${title} (${count})` : title };
  };

  if (!ApplicationConfiguration.enableOtherTeamsView) return showTeams(MY_TEAMS);
  return (
    <Tabs.Navigator
      {...onePageInFront}
      backBehavior="none"
      pagerStyle={takesSidewaysDrags}
      screenOptions={{ lazy: true, sceneStyle: CommonStyles.bgColor }}
      tabBar={(bar) => <PageTabBar {...bar} isWide />}
    >
      <Tabs.Screen name="MyTeamsView" options={titleOf(myTeams, MY_TEAMS)}>
        {() => showTeams(MY_TEAMS)}
      </Tabs.Screen>
      <Tabs.Screen name="OtherTeamsView" options={titleOf(otherTeams, OTHER_TEAMS)}>
        {() => showTeams(OTHER_TEAMS)}
      </Tabs.Screen>
    </Tabs.Navigator>
  );
}
