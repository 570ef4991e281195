import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, ScrollView, TextInput, View } from 'react-native';

import { AppTextInput } from '@/components/text/AppTextInput';

import { FormScrollView } from './FormScrollView';
import { offsetToReveal } from './offsetToReveal';

test.each([
  ['a short form goes to its end, where its button is', { top: 350, height: 44 }, 700, 0, 300],
  ['a field under the keyboard comes just above it', { top: 600, height: 44 }, 2000, 0, 300],
  ['a field that shows stays where it is', { top: 600, height: 44 }, 2000, 450, 450],
  ['a field above the edge comes down with its label', { top: 600, height: 44 }, 2000, 900, 560],
  ['a field higher than the room shows its beginning', { top: 600, height: 500 }, 2000, 0, 600],
  ['a form that fits stays', { top: 10, height: 44 }, 400, 0, 0],
])('%s', (_, field, contentHeight, offset, expected) => {
  expect(offsetToReveal(field, { height: 400, contentHeight, offset })).toBe(expected);
});

test('under a header, the form ends at the keyboard and follows the focus', () => {
  render(
    <FormScrollView testID="form">
      <AppTextInput testID="field" />
    </FormScrollView>,
  );
  const form = screen.getByTestId('form');
  const scroller = screen.UNSAFE_getByType(ScrollView);

  // Nothing is laid out here: the form reaches from 100 to 800, and the keyboard will begin at 500.
  let fieldTop = 600;
  const frame = screen.UNSAFE_getAllByType(View)[0]!.instance;
  frame.measure = (report: (...sizes: number[]) => void) => report(0, 0, 360, 700, 0, 100);
  scroller.props.innerViewRef.current = {};
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue({
    measureLayout: (_: unknown, report: (...sizes: number[]) => void) => report(0, fieldTop, 360, 44),
  } as never);
  fireEvent(scroller, 'contentSizeChange', 360, 2000);
  expect(scroller.instance.scrollTo).not.toHaveBeenCalled();

  act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 500, height: 276 } }));
  expect(form).toHaveStyle({ paddingBottom: 300 });
  fireEvent(scroller, 'layout', { nativeEvent: { layout: { height: 400 } } });
  expect(scroller.instance.scrollTo).toHaveBeenLastCalledWith({ y: 300 });

  fieldTop = 700;
  fireEvent(screen.getByTestId('field'), 'focus');
  expect(scroller.instance.scrollTo).toHaveBeenLastCalledWith({ y: 400 });

  act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(form).toHaveStyle({ paddingBottom: 0 });
});
