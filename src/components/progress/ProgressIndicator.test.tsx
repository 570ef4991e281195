import { act, render, screen } from '@testing-library/react-native';
import { Circle } from 'react-native-svg';

import { Glyph } from '@/components/images/Glyph';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ProgressIndicator, ProgressIndicatorType } from './ProgressIndicator';

const { PIE, BAR } = ProgressIndicatorType;

const centre = () => (screen.UNSAFE_queryByType(Glyph) ? 'tick' : screen.queryByText(/%/)?.props.children);

function filledPercent() {
  const arc = screen
    .UNSAFE_getAllByType(Circle)
    .find(({ props }) => props.stroke === CurrentTheme.Theme.SUCCESS);
  if (!arc) return 0;
  const { strokeDasharray, r } = arc.props;
  return strokeDasharray ? Math.round((100 * parseFloat(strokeDasharray)) / (2 * Math.PI * r)) : 100;
}

afterEach(() => jest.useRealTimers());

test.each([
  [{ progress: 0 }, '0%', 0],
  [{ progress: 99.4 }, '99%', 99],
  [{ progress: 99.5 }, 'tick', 100],
  [{ progress: 120 }, '120%', 100],
  [{ progress: NaN }, '0%', 0],
  [{ progress: 42, showProgressValue: false }, undefined, 42],
  [{ progress: 100, showProgressValue: false }, 'tick', 100],
  [{ progress: 25, type: PIE }, undefined, 25],
  [{ progress: 100, type: PIE }, undefined, 100],
])('%o shows %s and fills %d per cent', (props, shown, filled) => {
  render(<ProgressIndicator {...props} />);
  expect([centre(), filledPercent()]).toEqual([shown, filled]);
  expect(screen.getByRole('progressbar')).toHaveAccessibilityValue({ now: filled });
});

test('a bar draws nothing, not even its box', () => {
  render(<ProgressIndicator type={BAR} progress={50} renderOnlyProgress={false} />);
  expect(screen.toJSON()).toBeNull();
});

test('a ring glides to a new value and then rests; one in a list jumps', () => {
  jest.useFakeTimers();
  render(<ProgressIndicator progress={20} />);
  screen.rerender(<ProgressIndicator progress={80} />);
  act(() => jest.advanceTimersByTime(100));
  expect(filledPercent()).toBeGreaterThan(20);
  expect(filledPercent()).toBeLessThan(80);
  act(() => jest.advanceTimersByTime(400));
  expect(filledPercent()).toBe(80);
  expect(jest.getTimerCount()).toBe(0);

  render(<ProgressIndicator progress={20} animated={false} />);
  screen.rerender(<ProgressIndicator progress={80} animated={false} />);
  expect(filledPercent()).toBe(80);
});

test('the ring has a name for screen readers', () => {
  render(<ProgressIndicator progress={40} animated={false} />);
  expect(screen.getByRole('progressbar').props['aria-label']).toBe('Progress');
});
