import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Platform, View } from 'react-native';

import { EmbeddedPage } from './EmbeddedPage';

jest.mock('react-native-webview', () => ({ WebView: require('react-native').View }));

const listeners = { onMessage: jest.fn(), onLoad: jest.fn(), onTakenAway: jest.fn(), onError: jest.fn() };
const webView = () => screen.getByTestId('embedded-page');
const keyboard = (event: string) =>
  act(() => void DeviceEventEmitter.emit(event, { endCoordinates: { screenY: 500, height: 276 } }));

/** Where the page's room lies on a screen that is 800 high. */
const placeAt = (top: number, height: number) =>
  jest.spyOn(View.prototype, 'measure').mockImplementation((report) => {
    (report as (...frame: number[]) => void)(0, 0, 360, height, 0, top);
  });

async function openOn(system: 'android' | 'ios') {
  jest.replaceProperty(Platform, 'OS', system);
  await render(<EmbeddedPage source={{ html: '' }} {...listeners} />);
}

afterEach(async () => {
  await keyboard('keyboardDidHide');
  jest.restoreAllMocks();
});

test('on Android the page ends where the keyboard begins, also when the screen around it makes room', async () => {
  placeAt(68, 708);
  await openOn('android');
  await keyboard('keyboardDidShow');
  expect(webView().props.containerStyle).toEqual({ marginBottom: 276 });

  placeAt(68, 500);
  await fireEvent(webView(), 'layout');
  expect(webView().props.containerStyle).toEqual({ marginBottom: 68 });

  await keyboard('keyboardDidHide');
  expect(webView().props.containerStyle).toEqual({ marginBottom: 0 });
});

test('on iOS the web view makes room by itself', async () => {
  placeAt(68, 708);
  await openOn('ios');
  await keyboard('keyboardDidShow');
  expect(webView().props.containerStyle).toEqual({ marginBottom: 0 });
});

test('camera and microphone are granted to the trusted page, not to a site that it leads to', async () => {
  const source = { url: 'https://live.test/class', origins: ['https://live.test'] };
  await render(<EmbeddedPage source={source} cameraAndMicrophone {...listeners} />);
  const grants: unknown[] = [];
  for (const url of ['https://live.test/class', 'https://elsewhere.test/', 'https://live.test/poll']) {
    await fireEvent(webView(), 'navigationStateChange', { url, canGoBack: false });
    grants.push(webView().props.mediaCapturePermissionGrantType);
  }
  expect(grants).toEqual(['grantIfSameHostElsePrompt', 'prompt', 'grantIfSameHostElsePrompt']);
});

test('an empty window, for the page to write into, is no link', async () => {
  const onAppLink = jest.fn();
  await render(
    <EmbeddedPage source={{ html: '' }} takesWindow={() => false} {...listeners} onAppLink={onAppLink} />,
  );
  await fireEvent(webView(), 'openWindow', { nativeEvent: { targetUrl: '' } });
  expect(onAppLink).not.toHaveBeenCalled();
});

test('a link to a new window opens in the same one, where its address is checked', async () => {
  await openOn('android');
  expect(webView().props.setSupportMultipleWindows).toBe(false);
});
