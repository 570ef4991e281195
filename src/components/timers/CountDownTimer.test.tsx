import { act, render, screen } from '@testing-library/react-native';

import { CurrentTheme } from '@/theme/CurrentTheme';

import { CountDownTimer } from './CountDownTimer';

const { ALERT, SUCCESS } = CurrentTheme.Theme;
const time = () => screen.getByText(/\d:\d/);
const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('it counts down to 0, tells the latest listener once, and stops ticking', () => {
  const [first, latest] = [jest.fn(), jest.fn()];
  render(<CountDownTimer countDownDuration={30_000} appendText=" left" onCountDownComplete={first} />);
  pass(1000);
  expect(time()).toHaveTextContent('00:29 left');

  // A new duration doesn't start it over.
  screen.rerender(<CountDownTimer countDownDuration={90_000} onCountDownComplete={latest} />);
  pass(28_000);
  expect(latest).not.toHaveBeenCalled();
  pass(1000);
  screen.rerender(<CountDownTimer countDownDuration={90_000} onCountDownComplete={() => latest()} />);
  expect(time()).toHaveTextContent('00:00');
  expect(first).not.toHaveBeenCalled();
  expect(latest).toHaveBeenCalledTimes(1);
  pass(1000);
  expect(jest.getTimerCount()).toBe(0);
});

test.each([
  [1499, '00:29'],
  [1500, '00:28'],
  [2600, '00:27'],
  [400, '00:30'],
  [40_000, '00:00'],
  [-3_600_000, '00:30'],
])('a tick that comes after %d ms on the wall clock leaves %s', (passed, shown) => {
  render(<CountDownTimer countDownDuration={30_000} />);
  jest.setSystemTime(Date.now() + passed - 1000);
  pass(1000);
  expect(time()).toHaveTextContent(shown);
});

test('neither a pause nor the broken second before it is counted', () => {
  render(<CountDownTimer countDownDuration={30_000} />);
  pass(2900);
  screen.rerender(<CountDownTimer countDownDuration={30_000} canPauseCountDown />);
  pass(10_000);
  screen.rerender(<CountDownTimer countDownDuration={30_000} />);
  pass(999);
  expect(time()).toHaveTextContent('00:28');
  pass(1);
  expect(time()).toHaveTextContent('00:27');
});

test('a duration of 0 completes at once; a timer that has gone never does', () => {
  const onComplete = jest.fn();
  render(<CountDownTimer countDownDuration={2000} onCountDownComplete={onComplete} />).unmount();
  pass(5000);
  expect(onComplete).not.toHaveBeenCalled();

  render(<CountDownTimer countDownDuration={0} onCountDownComplete={onComplete} />);
  expect(onComplete).toHaveBeenCalledTimes(1);
});

test.each([
  [{}, 47_000, SUCCESS],
  [{}, 48_000, ALERT],
  [{ canEnableColorThreshold: false }, 59_000, SUCCESS],
  [{ texStyle: { color: 'blue' } }, 59_000, 'blue'],
])('a minute with %j, after %d ms, is drawn in %s', (props, passed, color) => {
  render(<CountDownTimer countDownDuration={60_000} {...props} />);
  pass(passed);
  expect(time()).toHaveStyle({ color });
});
