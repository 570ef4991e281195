import { useNavigation, useRoute } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { signIn } from '@test/signIn';
import { useEffect } from 'react';
import { Provider } from 'react-redux';

import { AppText } from '@/components/text/AppText';
import { navigateTo, type Navigator, replaceWith } from '@/core/navigateTo';
import { services } from '@/core/services';
import { fillSlots } from '@/navigation/slots';
import { configureStore } from '@/store';

import { RootStackNavigator } from './RootStackNavigator';

jest.mock('@/workbench/workbench', () => ({ Handles: () => null, loadGallery: () => () => null }));

let latest: Navigator;

function Probe() {
  const navigation = useNavigation();
  useEffect(() => void (latest = navigation), [navigation]);
  return <AppText>{useRoute().name}</AppText>;
}

test('another tab is still the same screen, and one that opens over it is another', async () => {
  signIn({ appEntitlements: { teamsEnabled: true } });
  fillSlots([
    {
      routes: { SplashScreenView: () => Probe, TeamView: () => Probe },
      tabs: { HomeTabTrigger: () => Probe, TeamsTabTrigger: () => Probe },
    },
  ]);
  render(
    <Provider store={configureStore()}>
      <RootStackNavigator />
    </Provider>,
  );
  const go = (move: () => void) => act(async () => move());
  await screen.findByText('SplashScreenView');
  await go(() => replaceWith(latest, 'HomeView'));
  await screen.findByText('HomeTabTrigger');
  await go(() => navigateTo(latest, 'TeamsTabTrigger'));

  const isStillThere = services.noteScreen();
  await go(() => navigateTo(latest, 'HomeTabTrigger'));
  expect(isStillThere()).toBe(true);
  await go(() => navigateTo(latest, 'TeamView', { teamId: 1 }));
  expect(isStillThere()).toBe(false);
});
