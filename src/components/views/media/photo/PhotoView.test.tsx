import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { setConnected } from '@test/platform/network/network';
import { Image } from 'expo-image';
import type { ComponentProps } from 'react';

import { PlatformUtils } from '@/platform/device/PlatformUtils';

import { PhotoView } from './PhotoView';

const picture = () => screen.UNSAFE_getByType(Image).props;
const layOut = () =>
  fireEvent(screen.getByTestId('zoomableImage'), 'layout', {
    nativeEvent: { layout: { width: 360, height: 500 } },
  });

async function show(props: Partial<ComponentProps<typeof PhotoView>>) {
  await render(<PhotoView attachment={{ fileUrl: 'https://files.example/a/b.png' }} {...props} />);
  await act(async () => {});
}

afterEach(() => jest.restoreAllMocks());

test.each([
  ['a slide shows whole', 'ios', true, 1600, 900, { width: 360, height: 202.5 }],
  ['so does a page of 2 by 3', 'ios', true, 1200, 1800, { height: 500 }],
  ['a taller page fills the width', 'ios', true, 1000, 2000, { width: 360, height: 720 }],
  ['unless that is not asked for', 'ios', false, 1000, 5000, { width: 100, height: 500 }],
  ['above 4000 pixels it always does', 'android', false, 1000, 5000, { width: 360, height: 1800 }],
  ['but not at 4000', 'android', false, 1000, 4000, { width: 125, height: 500 }],
])('%s (%s)', async (_, platform, fitsTallPageToWidth, width, height, size) => {
  jest.spyOn(PlatformUtils, 'isAndroid').mockReturnValue(platform === 'android');
  const attachment = { pageUrl: 'https://files.example/a/1.png', pageSize: { width, height } };
  await show({ isDoc: true, attachment, fitsTallPageToWidth });
  await layOut();
  expect(screen.getByTestId('zoomed')).toHaveStyle(size);
});

test('the cover stays until the picture has come; one that fails can be asked for again', async () => {
  await show({ fitsTallPageToWidth: true });
  await layOut();
  await act(() => picture().onError({ error: '' }));
  await fireEvent.press(screen.getByRole('button', { name: 'Try Again' }));
  await act(async () => {});
  await layOut();
  expect(screen.getByText('Loading your page')).toBeTruthy();

  await act(() => {
    picture().onLoad({ source: { width: 100, height: 300 } });
    picture().onLoadEnd();
  });
  expect(screen.queryByText('Loading your page')).toBeNull();
  expect(screen.getByTestId('zoomed')).toHaveStyle({ width: 360, height: 1080 });
});

test('a picture that failed without a network comes by itself once that is back', async () => {
  setConnected(false);
  await show({});
  await layOut();
  jest.useFakeTimers();
  await act(() => picture().onError({ error: '' }));
  await act(() => setConnected(true));
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(screen.getByText('Loading your page')).toBeTruthy();
  jest.useRealTimers();
});

test('a GIF is a plain picture that can be pressed', async () => {
  const onPressThumbnail = jest.fn();
  await show({ fileExtension: 'gif', accessibilityLabel: 'A wave', onPressThumbnail });
  await fireEvent.press(screen.getByRole('button', { name: 'A wave' }));
  expect(onPressThumbnail).toHaveBeenCalled();
  expect(screen.queryByText('Loading your page')).toBeNull();
});
