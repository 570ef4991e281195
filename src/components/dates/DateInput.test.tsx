/*
 * Works `DateInput` as a user does: opens it, taps what is on the screen, and checks what
 * `onChange` was given. The clock stands at 15 June 2025, 11:00, so an input without a value or
 * bounds opens on June.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { DateInput } from './DateInput';

const onChange = jest.fn();
const press = (...names: string[]) =>
  names.forEach((name) => {
    // The arrows that turn the page have a label but no text, so the label is the second try.
    fireEvent.press(screen.queryByText(name) ?? screen.getByLabelText(name));
    [1, 2, 3].forEach(() => act(() => jest.advanceTimersByTime(400)));
  });

beforeEach(() => {
  jest.useFakeTimers({ now: new Date(2025, 5, 15, 11) });
  onChange.mockClear();
});
afterEach(() => jest.useRealTimers());

test('a date years away is reached through the title', () => {
  render(<DateInput value={new Date(2025, 0, 31)} onChange={onChange} />);
  press('31 Jan 2025', 'January 2025', 'Previous', '2012', 'Feb', '29', 'Confirm');
  expect(onChange.mock.calls).toEqual([[new Date(2012, 1, 29)]]);
  expect(screen.queryByText('Confirm')).toBeNull();
});

test('a cancelled choice is neither told nor remembered', () => {
  render(<DateInput value={new Date(2025, 0, 31)} onChange={onChange} />);
  press('31 Jan 2025', 'Next', '3', 'Cancel', '31 Jan 2025');
  expect(onChange).not.toHaveBeenCalled();
  expect(screen.getByRole('radio', { checked: true })).toHaveTextContent('31');
});

test('nothing before the earliest date comes out, not even by hours', () => {
  const minDate = new Date(2025, 7, 20, 14);
  render(<DateInput minDate={minDate} onChange={onChange} />);
  // The box opens on 20 August, the earliest date, so "Previous" and "19" are disabled and do
  // nothing. Midnight on the 20th would be too early, so the result is moved up to 14:00.
  press('Select', 'Previous', '20', '19', 'Confirm');
  expect(onChange.mock.calls).toEqual([[minDate]]);
});

test.each([
  [['9', '5'], 5, 9],
  [['5'], 5, 5],
])('taps on %j give a range of whole days', (taps, first, last) => {
  render(<DateInput mode="range" onChange={onChange} />);
  press('Select', ...taps, 'Confirm');
  expect(onChange.mock.calls).toEqual([
    [{ from: new Date(2025, 5, first), to: new Date(2025, 5, last, 23, 59, 59, 999) }],
  ]);
});
