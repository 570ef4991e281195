import { NavigationContext } from '@react-navigation/native';
import { fakeNavigator } from '@test/navigator';
import { stubServer } from '@test/server';
import { signIn } from '@test/signIn';
import { act, render, screen } from '@testing-library/react-native';
import { memo } from 'react';
import { Provider } from 'react-redux';

import { AppText } from '@/components/text/AppText';
import { DefaultLanguagePack } from '@/language/DefaultLanguagePack';
import { installPack, texts } from '@/language/texts';
import { type DashboardWidgetProps, fillSlots, type TabProps } from '@/navigation/slots';
import { configureStore } from '@/store';

import { HomeTabView } from './HomeTabView';

const Greeting = memo(function Greeting(_: DashboardWidgetProps) {
  return <AppText>{texts().common.yesText}</AppText>;
});

test('texts that come while home is open show there', async () => {
  jest.useFakeTimers();
  stubServer();
  signIn({ appEntitlements: { dashboardConfig: { liveNow: { enabled: true } } } });
  fillSlots([{ widgets: { liveNow: () => Greeting } }]);
  const navigation = { ...fakeNavigator().navigation, isFocused: () => true, addListener: () => () => {} };
  const tab = { navigation, route: { key: 'home', name: 'HomeTabTrigger' } };
  render(
    <Provider store={configureStore()}>
      <NavigationContext value={navigation as never}>
        <HomeTabView {...(tab as unknown as TabProps<'HomeTabTrigger'>)} />
      </NavigationContext>
    </Provider>,
  );
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(screen.getByText('Yes')).toBeOnTheScreen();

  const { common } = DefaultLanguagePack;
  act(() => installPack('en', 'acme', { ...DefaultLanguagePack, common: { ...common, yesText: 'Oui' } }));
  expect(screen.getByText('Oui')).toBeOnTheScreen();
});
