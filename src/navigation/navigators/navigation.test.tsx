import { NavigationContainer, useNavigation, useRoute } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
import { signIn } from '@test/signIn';
import { useEffect } from 'react';
import { Provider } from 'react-redux';

import { AppText } from '@/components/text/AppText';
import { AppConfig } from '@/core/AppConfig';
import { navigateTo, replaceWith, type Navigator } from '@/core/navigateTo';
import { configureStore } from '@/store';

import { DrawerNavigator } from './DrawerNavigator';
import { fillSlots } from '@/navigation/slots';

const Root = createStackNavigator();
const navigators: Record<string, Navigator> = {};

function Probe() {
  const navigation = useNavigation();
  const { name, params } = useRoute();
  useEffect(() => void (navigators[name] = navigation), [name, navigation]);
  return <AppText>{`${name} ${JSON.stringify(params ?? {})}`}</AppText>;
}

async function showHome() {
  signIn({ appEntitlements: { teamsEnabled: true } });
  fillSlots([
    {
      routes: { TeamView: () => Probe },
      tabs: { HomeTabTrigger: () => Probe, TeamsTabTrigger: () => Probe },
    },
  ]);
  render(
    <Provider store={configureStore()}>
      <NavigationContainer>
        <Root.Navigator>
          <Root.Screen name="HomeView" component={DrawerNavigator} />
          <Root.Screen name="LoginView" component={Probe} />
        </Root.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  await screen.findByText(/HomeTabTrigger/);
  const tab = navigators.HomeTabTrigger!;
  const mainStack = tab.getParent()!;
  const drawer = mainStack.getParent()!;
  return { tab, mainStack, drawer, root: drawer.getParent()! };
}

const go = (change: () => void) => act(async () => change());
const routesOf = (navigator: Navigator) =>
  (
    navigator.getState() as unknown as { routes: { name: string; params?: { teamId?: unknown } }[] }
  ).routes.map(({ name, params }) => params?.teamId ?? name);

test('another record opens a screen of its own, the same record returns to its screen', async () => {
  const { tab, mainStack } = await showHome();

  await go(() => navigateTo(tab, 'TeamView', { teamId: 1 }));
  await go(() => navigateTo(tab, 'TeamView', { teamId: 2 }));
  expect(routesOf(mainStack)).toEqual(['HomeScreen', 1, 2]);

  await go(() => navigateTo(tab, 'TeamView', { teamId: '1' }));
  expect(routesOf(mainStack)).toEqual(['HomeScreen', '1']);
});

test('screens and tabs are reached from the drawer and from the root', async () => {
  const { mainStack, drawer, root } = await showHome();

  await go(() => navigateTo(drawer, 'TeamView', { teamId: 7 }));
  expect(routesOf(mainStack)).toEqual(['HomeScreen', 7]);

  await go(() => navigateTo(root, 'TeamsTabTrigger'));
  expect(routesOf(mainStack)).toEqual(['HomeScreen']);
  expect(screen.getByText(/TeamsTabTrigger/)).toBeOnTheScreen();
});

test('a signed-out screen replaces the whole session, from however deep', async () => {
  const { tab } = await showHome();
  await go(() => replaceWith(tab, 'LoginView'));
  expect(routesOf(navigators.LoginView!)).toEqual(['LoginView']);
});

test('a network that came back during the sign-in is noticed', async () => {
  AppConfig.setOnlineStatus(false);
  await showHome();
  expect(AppConfig.getOnlineStatus()).toBe(true);
});
