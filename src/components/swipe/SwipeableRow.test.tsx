import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Animated, type View } from 'react-native';

import { AppText } from '@/components/text/AppText';
import { VibrationUtils } from '@/platform/device/VibrationUtils';
import { putFingerDown } from '@test/finger';
import { deviceDirection } from '@test/platform/direction/direction';
import { screenReader } from '@test/platform/device/useScreenReader';

import { SwipeableRow } from './SwipeableRow';
import { useOneOpenRow } from './useOneOpenRow';

function List({ isSwipeEnable = true, names = ['Asha', 'Mateo'] }) {
  const { onOpen } = useOneOpenRow();
  return names.map((name, cell) => (
    <SwipeableRow
      key={cell}
      itemKey={name}
      isSwipeEnable={isSwipeEnable}
      item={<AppText>{name}</AppText>}
      right={<AppText>{`Pin ${name}`}</AppText>}
      onOpen={onOpen}
    />
  ));
}

function renderList() {
  render(<List />);
  for (const panel of screen.getAllByText(/^Pin/)) {
    fireEvent(panel, 'layout', { nativeEvent: { layout: { width: 80 } } });
  }
}

/** The view that slides, if the row has one. */
function foreground(name: string) {
  let view = screen.getByText(name).parent;
  while (view && view.type !== (Animated.View as unknown as typeof View)) view = view.parent;
  return view;
}

const offset = (name = 'Asha'): number =>
  foreground(name)?.props.style[1].transform[0].translateX.__getValue() + 0;

/** Moves a finger through these distances from where it touched down, and returns the way to lift it. */
function hold(name: string, xs: number[], y = 0) {
  const handlers = foreground(name)?.props ?? {};
  const eventAt = putFingerDown();
  let isTaken = false;

  act(() => {
    handlers.onStartShouldSetResponderCapture(eventAt(0));
    for (const x of xs) {
      const event = eventAt(x, y);
      if (isTaken) handlers.onResponderMove(event);
      else {
        handlers.onMoveShouldSetResponderCapture(event);
        isTaken = handlers.onMoveShouldSetResponder(event);
        if (isTaken) handlers.onResponderGrant(event);
      }
    }
  });
  return () => act(() => void (isTaken && handlers.onResponderRelease(eventAt(xs.at(-1) ?? 0, y))));
}

const drag = (name: string, xs: number[], y = 0) => hold(name, xs, y)();

beforeEach(() => {
  jest.clearAllMocks();
  // The phone's own animation thread isn't here: springs arrive at once.
  jest.spyOn(Animated, 'spring').mockImplementation((value, { toValue }) => ({
    start: () => (value as Animated.Value).setValue(toValue as number),
    stop() {},
    reset() {},
  }));
  deviceDirection.current = 'ltr';
  screenReader.isOn = false;
});

test.each([
  ['3 px', [-3], 0, 0, 0],
  ['a mostly vertical drag', [-50], 60, 0, 0],
  ['a fifth of the panel', [-4, -16], 0, 0, 1],
  ['more than a fifth', [-4, -17], 0, -80, 1],
  ['a drag that is taken back', [-4, -60, 40], 0, 0, 1],
  ['a drag towards a side without a panel', [4, 100], 0, 0, 1],
])('%s leaves a closed row where it should', (_, xs, y, expected, vibrations) => {
  renderList();
  drag('Asha', xs, y);
  expect(offset()).toBe(expected);
  expect(VibrationUtils.vibrate).toHaveBeenCalledTimes(vibrations);
});

test.each([
  [[4, 16], -80],
  [[4, 17], 0],
  [[-4, -50], -80],
])('a drag through %j leaves an open row at %d', (xs, expected) => {
  renderList();
  drag('Asha', [-4, -40]);
  drag('Asha', xs);
  expect(offset()).toBe(expected);
});

test.each([
  [-30, -30],
  [-300, -80],
  [30, 0],
])('with the finger at %d the row is at %d', (x, expected) => {
  renderList();
  hold('Asha', [-4, x]);
  expect(offset()).toBe(expected);
});

test('right to left, the gesture is mirrored', () => {
  deviceDirection.current = 'rtl';
  renderList();
  drag('Asha', [4, 40]);
  expect(offset()).toBe(80);
});

test('opening a row closes the one opened before', () => {
  renderList();
  drag('Asha', [-4, -40]);
  drag('Mateo', [-4, -40]);
  expect([offset('Asha'), offset('Mateo')]).toEqual([0, -80]);
});

test('an open row stays open for its item, and is closed when its cell gets another', () => {
  renderList();
  drag('Asha', [-4, -40]);
  screen.rerender(<List />);
  expect(offset('Asha')).toBe(-80);
  screen.rerender(<List names={['Noor', 'Mateo']} />);
  expect(offset('Noor')).toBe(0);
  drag('Noor', [-4, -40]);
  expect(offset('Noor')).toBe(-80);
});

test("the keyboard's focus uncovers the panel for as long as it stays", () => {
  renderList();
  fireEvent(screen.getByText('Pin Asha'), 'focus');
  expect(offset()).toBe(-80);
  fireEvent(screen.getByText('Pin Asha'), 'blur');
  expect(offset()).toBe(0);
});

test('with a screen reader nothing covers the panel; switched off, there is none', () => {
  screenReader.isOn = true;
  render(<List />);
  expect(screen.getByText('Pin Asha')).toBeOnTheScreen();
  expect(foreground('Asha')).toBeNull();

  screen.rerender(<List isSwipeEnable={false} />);
  expect(screen.queryByText('Pin Asha')).toBeNull();
});
