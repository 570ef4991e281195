import { act, renderHook } from '@testing-library/react-native';
import { Dimensions } from 'react-native';

import { orientationLocks, turnDevice } from '@test/platform/orientation/orientation';

import { DeviceUtils } from '@/platform/device/DeviceUtils';

import { OrientationHelper, useOrientationHelper } from './OrientationHelper';

const beTablet = (isTablet: boolean) => jest.spyOn(DeviceUtils, 'isTablet').mockReturnValue(isTablet);

beforeEach(() => {
  jest.restoreAllMocks();
  orientationLocks.length = 0;
});

test.each([
  ['phone', 'LANDSCAPE-LEFT', undefined, ['LANDSCAPE-LEFT']],
  ['phone', 'PORTRAITUPSIDEDOWN', undefined, ['PORTRAIT']],
  ['phone', 'UNKNOWN', undefined, []],
  ['tablet', 'LANDSCAPE', undefined, []],
  ['tablet', 'LANDSCAPE', false, ['LANDSCAPE']],
] as const)('a %s asked for %s (respectTablet: %s) locks to %j', (device, state, respectTablet, locks) => {
  beTablet(device === 'tablet');
  OrientationHelper.lockToOrientation(state, respectTablet);
  expect(orientationLocks).toEqual(locks);
});

test('a reset turns even a tablet back to how the app started, and frees it', () => {
  beTablet(true);
  OrientationHelper.resetOrientations();
  expect(orientationLocks).toEqual(['PORTRAIT', 'NONE']);
});

test('only specific reports tell the sides apart, and each kind is ended by itself', async () => {
  const [general, specific] = [jest.fn(), jest.fn()];
  OrientationHelper.addOrientationListener(general);
  OrientationHelper.addOrientationListener(specific, true);

  turnDevice('LANDSCAPE-LEFT');
  turnDevice('LANDSCAPE-RIGHT');
  expect(await new Promise(OrientationHelper.getOrientation)).toEqual({ orientation: 'LANDSCAPE' });
  OrientationHelper.removeOrientationListener(general);
  OrientationHelper.removeOrientationListener(specific);
  turnDevice('PORTRAIT');

  expect(general.mock.calls.flat()).toEqual(['LANDSCAPE']);
  expect(specific.mock.calls.flat()).toEqual(['LANDSCAPE-LEFT', 'LANDSCAPE-RIGHT', 'PORTRAIT']);
});

test('a component that appears after a turn knows of it, and follows the next', () => {
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width: 844, height: 390, scale: 2, fontScale: 1 });
  const { result } = renderHook(() => useOrientationHelper());
  expect(result.current).toEqual({ orientation: 'LANDSCAPE', isLandscape: true, isPortrait: false });

  act(() => turnDevice('PORTRAIT'));
  expect(result.current).toEqual({ orientation: 'PORTRAIT', isLandscape: false, isPortrait: true });
});
