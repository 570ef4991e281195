/*
 * Checks `AppView` under a fake clock by counting the calls of `Animated.timing`, one for each
 * round. The spy lets the calls through, so a round still ends and sets the timer for the next.
 * The cases are bare children, the fixed entrance of a screen, a counted run and an endless one.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Animated, View } from 'react-native';

import { AppView, AppViewTypes } from './AppView';

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

// The native driver, which would do the moving, isn't there: each round is seen by its start.
let rounds: jest.SpyInstance;

beforeEach(() => {
  jest.useFakeTimers();
  rounds = jest.spyOn(Animated, 'timing');
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('without `animate` the children stand alone', () => {
  render(
    <AppView type={AppViewTypes.STACK_SCREEN} animation="shake" style={{ margin: 8 }}>
      <View testID="child" />
    </AppView>,
  );
  expect(screen.toJSON()).toMatchObject({ props: { testID: 'child' } });
});

test('a screen fades in, whatever animation it is given', () => {
  render(
    <AppView animate type={AppViewTypes.STACK_SCREEN} animation="shake" duration={50} testID="screen" />,
  );
  expect(screen.getByTestId('screen')).toHaveStyle({ flex: 1, opacity: 0 });
  expect(rounds.mock.calls[0][1]).toMatchObject({ duration: 500 });
});

test('it plays as often as it is told, with rests between, and a redraw adds no round', () => {
  const bell = () => (
    <AppView animate animation="swing" duration={100} iterationCount={2} iterationDelay={1000} />
  );
  render(bell());
  // With 100 ms of motion and 1000 of rest, the second round is due at about 1100, so the redraw
  // at 900 falls within the rest. An effect run again would start a round at once.
  wait(900);
  screen.rerender(bell());
  expect(rounds).toHaveBeenCalledTimes(1);
  // Long enough for a third round, were the count of two not kept.
  wait(10_000);
  expect(rounds).toHaveBeenCalledTimes(2);
});

test('an endless animation ends with its view', () => {
  render(
    <AppView animate animation="flash" duration={100} iterationCount="infinite" iterationDelay={1000} />,
  );
  wait(5000);
  expect(rounds.mock.calls.length).toBeGreaterThan(3);
  screen.unmount();
  // Forgets the earlier rounds, so that the last check counts only what starts after the view is
  // gone.
  rounds.mockClear();
  wait(5000);
  expect(rounds).not.toHaveBeenCalled();
});
