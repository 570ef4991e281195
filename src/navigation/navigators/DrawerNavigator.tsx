import { createDrawerNavigator, useDrawerStatus } from '@react-navigation/drawer';
import type { PropsWithChildren } from 'react';
import { View } from 'react-native';

import { CommonStyles } from '@/components/styles/CommonStyles';
import { HomeDrawerItem } from '@/components/views/shell/HomeDrawerItem';
import { SideMenuView } from '@/components/views/shell/SideMenuView';
import { RouteNames } from '@/core/tables/routeNames';
import { inert } from '@/platform/focus/inert';

import { HomeStackNavigator } from './HomeStackNavigator';
import type { ScreenProps } from '@/navigation/slots';

const Drawer = createDrawerNavigator();

/** Everything of a signed-in user: the side menu over the host with the main stack. */
export function DrawerNavigator({ route }: Partial<ScreenProps<'HomeView'>>) {
  return (
    <Drawer.Navigator
      backBehavior="none"
      screenLayout={({ children }) => <BehindMenu>{children}</BehindMenu>}
      drawerContent={({ navigation }) => <SideMenuView navigation={navigation} />}
      screenOptions={{ headerShown: false, drawerType: 'front', swipeEnabled: false, drawerStyle }}
    >
      <Drawer.Screen name={RouteNames.DRAWER_HOME_ITEM}>
        {() => (
          <HomeDrawerItem>
            <HomeStackNavigator initialRouteName={route?.params?.initialRouteName} />
          </HomeDrawerItem>
        )}
      </Drawer.Screen>
    </Drawer.Navigator>
  );
}

function BehindMenu({ children }: PropsWithChildren) {
  const isCovered = useDrawerStatus() === 'open';
  return (
    <View style={CommonStyles.flex} {...inert(isCovered)}>
      {children}
    </View>
  );
}

// Square, so that the brand's block fills the corner. The library rounds by these four names.
const drawerStyle = {
  width: 300,
  borderTopLeftRadius: 0,
  borderTopRightRadius: 0,
  borderBottomLeftRadius: 0,
  borderBottomRightRadius: 0,
};
