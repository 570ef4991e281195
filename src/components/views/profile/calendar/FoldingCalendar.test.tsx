import { fireEvent, render, screen } from '@testing-library/react-native';

import { dayKey } from './calendarDays';
import { FoldingCalendar } from './FoldingCalendar';

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 5) }));
afterEach(() => jest.useRealTimers());

test.each([
  ['the first day with modules', '2026-03-05', 'Next', '2026-04-09'],
  ['today', '2026-04-09', 'Previous', '2026-03-05'],
  ['the first day, where there is nothing', '2026-04-09', 'Next', '2026-05-01'],
])('turning a page chooses %s', async (_, day, name, chosen) => {
  const onChoose = jest.fn();
  const hasModules = (date: Parameters<typeof dayKey>[0]) =>
    ['2026-03-02', '2026-04-09', '2026-04-20'].includes(dayKey(date));
  await render(<FoldingCalendar day={day} hasModules={hasModules} onChoose={onChoose} />);
  await fireEvent.press(screen.getByRole('button', { name }));
  expect(onChoose.mock.calls.map(([date]) => dayKey(date))).toEqual([chosen]);
});
