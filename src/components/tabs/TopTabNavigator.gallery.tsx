import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useRoute } from '@react-navigation/native';
import { View } from 'react-native';

import { Specimen } from '@/components/gallery/Specimen';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText } from '@/components/text/AppText';
import { takesSidewaysDrags } from '@/platform/direction/sideways';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { CustomTopTabBar } from './CustomTopTabBar';

const { Theme } = CurrentTheme;
const Tabs = createMaterialTopTabNavigator();
const TITLES = ['My Skills (4)', 'Pending', 'Explore', 'Completed Skills', 'Completed (12)', 'Live Now'];

export function TopTabNavigatorGallery() {
  return (
    <Specimen title="The app's bar on a navigator" layout="bleed">
      <View testID="top-tabs" style={styles.frame}>
        <Tabs.Navigator
          backBehavior="none"
          pagerStyle={takesSidewaysDrags}
          tabBar={(props) => (
            <CustomTopTabBar
              {...props}
              scrollEnabled
              activeTintColor={Theme.PRIMARYCOLOR}
              inactiveTintColor={Theme.TEXTCOLORTWO}
            />
          )}
        >
          {TITLES.map((title) => (
            <Tabs.Screen key={title} name={title} component={Page} />
          ))}
        </Tabs.Navigator>
      </View>
    </Specimen>
  );
}

function Page() {
  return (
    <View style={styles.page}>
      <AppText>{`The page of ${useRoute().name}`}</AppText>
    </View>
  );
}

const styles = AppStyleSheet.create({
  frame: { height: 320 },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Theme.PALEGREY },
});
