/*
 * Checks that picking a month under an Arabic date locale reports plain numbers.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { setDateLocale } from '@/core/base/dates';

import { MonthYearPicker } from './MonthYearPicker';

// In mid-June 2025, March has already begun and can be picked.
beforeEach(() => jest.useFakeTimers({ now: new Date(2025, 5, 15) }));
afterEach(() => {
  jest.useRealTimers();
  setDateLocale('en-in');
});

test('in Arabic the months have their Arabic names, and the range is still told in numbers', () => {
  setDateLocale('ar');
  const onChange = jest.fn();
  // The range is empty, so the reported change holds the first month alone.
  render(<MonthYearPicker range={{}} onChange={onChange} />);
  for (const text of ['From time period', 'مارس', 'Confirm']) fireEvent.press(screen.getByText(text));
  expect(onChange.mock.calls).toEqual([[{ fromMonth: 3, fromYear: 2025 }]]);
});
