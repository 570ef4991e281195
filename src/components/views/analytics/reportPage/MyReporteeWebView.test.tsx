import { injectJavaScript } from '@test/webView';
import {
  createNavigationContainerRef,
  NavigationContainer,
  type ParamListBase,
} from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render, screen } from '@testing-library/react-native';
import { signIn } from '@test/signIn';
import type { ComponentType } from 'react';

import { ApplicationSettingIds } from '@/core/tables/applicationSettingIds';

import { MyReporteeWebView } from './MyReporteeWebView';

jest.mock('react-native-webview', () => require('@test/webView'));

const PAGE = 'https://coaching.test/app/';
const Stack = createStackNavigator();
const Blank = () => null;
const container = createNavigationContainerRef<ParamListBase>();

beforeEach(() => {
  injectJavaScript.mockClear();
  signIn({
    user: { dbPointer: 'acme-north' },
    settings: {
      [ApplicationSettingIds.SYSTEM_CONFIGURATION]: { coachingConfiguration: { coachingWebUrl: PAGE } },
    },
  });
});

function open(params: object) {
  render(
    <NavigationContainer
      ref={container}
      initialState={{ routes: [{ name: 'HomeScreen' }, { name: 'MyRrporteeWebView', params }] }}
    >
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="HomeScreen" component={Blank} />
        <Stack.Screen name="MyRrporteeWebView" component={MyReporteeWebView as unknown as ComponentType} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

const pageAsks = (url = PAGE) =>
  act(() =>
    screen
      .getByTestId('embedded-page', { includeHiddenElements: true })
      .props.onMessage({ nativeEvent: { url, data: '{"type":"reportview-data-request"}' } }),
  );
const sentToPage = () => injectJavaScript.mock.calls.map(([script]) => script).join('\n');
const pressBack = () => act(() => (container.getCurrentRoute()?.params as { onGoBack(): void }).onGoBack());

test('a reportee’s page gets the reportee with the user’s own pointer, and a foreign page nothing', () => {
  open({
    postMessageType: 'reportview-data-response',
    pageToLoad: 'home_coaching',
    reportee: { userId: 7, userName: 'kenji', firstName: 'Kenji', lastName: 'Sato' },
    reportConfiguration: { coachPeople: false },
  });
  pageAsks('https://elsewhere.test/app/');
  expect(sentToPage()).toBe('');
  pageAsks();
  const answer = sentToPage();
  expect(answer).toContain('"user":{"userId":7,"dbPointer":"acme-north","userName":"kenji"');
  expect(answer).toContain('"coachPeople":false');
  expect(answer).toContain('"managerTypeId":1');
});

test('the tree’s back button is the page’s, but a page that never came can’t lock anybody in', () => {
  open({ isFromReporteeTree: true });
  pageAsks();
  pressBack();
  expect(sentToPage()).toContain('tovrin_goBack');
  expect(container.getCurrentRoute()?.name).toBe('MyRrporteeWebView');

  screen.unmount();
  open({ isFromReporteeTree: true });
  pressBack();
  expect(container.getCurrentRoute()?.name).toBe('HomeScreen');
});
