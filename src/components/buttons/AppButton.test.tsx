import { render, screen, userEvent } from '@testing-library/react-native';
import { Platform, StyleSheet } from 'react-native';

import { buildSettings } from '@/core/state/buildSettings';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { AppButton, type AppButtonProps, ButtonTypes } from './AppButton';

const { Theme } = CurrentTheme;

function draw(props: AppButtonProps) {
  render(<AppButton title="Save" onPress={jest.fn()} {...props} />);
  const box = StyleSheet.flatten(screen.getByRole('button', { name: 'Save' }).props.style);
  const title = StyleSheet.flatten(screen.queryByText('Save')?.props.style);
  return { box, colors: [box.backgroundColor, title?.color] };
}

afterEach(() => {
  jest.restoreAllMocks();
  delete buildSettings.BUTTON_LOOK;
});

const blueText = { textStyle: { color: 'blue' } };

test.each<['ios' | 'android', AppButtonProps, unknown[]]>([
  ['ios', { type: ButtonTypes.SUCCESS }, [undefined, Theme.SUCCESS]],
  ['android', { type: ButtonTypes.SUCCESS }, [Theme.SUCCESS, Theme.WHITE]],
  ['android', blueText, [Theme.PRIMARYCOLOR, Theme.WHITE]],
  ['ios', { buttonNeutral: true, ...blueText }, [Theme.PRIMARYCOLOR, 'blue']],
  ['ios', { buttonNeutral: true, type: ButtonTypes.ALERT, disabled: true }, [Theme.GREY7, Theme.WHITE]],
])('box and title on %s with %j', (system, props, colors) => {
  jest.replaceProperty(Platform, 'OS', system);
  expect(draw(props).colors).toEqual(colors);
});

test.each<[string, AppButtonProps, string[]]>([
  ['invertedAlert', { type: ButtonTypes.ALERT }, [Theme.WHITE, Theme.ALERT]],
  ['invertedAlert', {}, [Theme.PRIMARYCOLOR, Theme.WHITE]],
  ['brandTitles', { disabled: true }, [Theme.ACCENTCOLOR, Theme.PRIMARYCOLOR]],
  ['orange', {}, ['#EC691E', Theme.WHITE]],
])('an edition with the look %s, %j', (look, props, colors) => {
  buildSettings.BUTTON_LOOK = look;
  expect(draw({ buttonNeutral: true, ...props }).colors).toEqual(colors);
});

test('a disabled button lies flat and ignores presses', async () => {
  const onPress = jest.fn();
  expect(draw({ buttonNeutral: true, disabled: true, onPress }).box.boxShadow).toBeUndefined();
  await userEvent.press(screen.getByRole('button'));
  expect(onPress).not.toHaveBeenCalled();
});

test('a spinner takes the place of the title, which is still read out', () => {
  expect(draw({ buttonNeutral: true, showSpinner: true }).box.minWidth).toBe(100);
  expect(screen.queryByText('Save')).toBeNull();
  expect(screen.getByRole('button')).toBeBusy();
});

test('a spinner takes the place of the icon where there is one', () => {
  draw({ buttonNeutral: true, showSpinner: true, fontIcon: true, image: AppImages.downloadSVG });
  expect(screen.getByText('Save')).toBeOnTheScreen();
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
});

test('a button made lower keeps that height, and its full touch target', () => {
  const { box } = draw({ buttonNeutral: true, containerStyle: { height: 30 } });
  expect([box.height, box.minHeight]).toEqual([30, undefined]);
  expect(screen.getByRole('button').props.hitSlop).toMatchObject({ top: 7, bottom: 7 });
});

test('a button that shows its spinner takes no presses', async () => {
  const onPress = jest.fn();
  draw({ buttonNeutral: true, showSpinner: true, onPress });
  await userEvent.press(screen.getByRole('button'));
  expect(onPress).not.toHaveBeenCalled();
});
