import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';

import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { FilterBar } from './FilterBar';
import { SortOptionsModal, type SortOptionsModalProps } from './SortOptionsModal';

const box = createRef<ModalHandle>();
const options = [
  { key: 'importance', display: 'Importance' },
  { key: 'dueDate', display: 'Due Date', order: 'asc' },
  { key: 'name', display: 'Name', order: 'asc' },
] as const;

const settle = () => [1, 2, 3].forEach(() => act(() => jest.advanceTimersByTime(400)));

function open(props: Partial<SortOptionsModalProps<string>>) {
  const onSelect = jest.fn();
  render(
    <SortOptionsModal
      ref={box}
      options={options}
      sortBy="dueDate"
      orderBy="desc"
      onSelect={onSelect}
      {...props}
    />,
  );
  act(() => box.current?.open());
  return onSelect;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  ['the sort in force turns round', {}, 'Due Date', [['dueDate', 'asc']]],
  ['another sort keeps the direction', {}, 'Name', [['name', 'desc']]],
  ['without its arrow, the sort in force only closes the box', { renderArrowImage: false }, 'Due Date', []],
  ['so does one that has no direction', { sortBy: 'importance' }, 'Importance', []],
])('%s', (_, props, pressed, reports) => {
  const onSelect = open(props);
  fireEvent.press(screen.getByText(pressed));
  expect(onSelect).not.toHaveBeenCalled();
  settle();
  expect(screen.queryByText(pressed)).toBeNull();

  // Opened again and left, it must not repeat the last choice.
  act(() => box.current?.open());
  act(() => box.current?.close());
  settle();
  expect(onSelect.mock.calls).toEqual(reports);
});

test('with nothing to sort, the box stays shut', () => {
  open({ enableSort: false });
  expect(screen.queryByText('Name')).toBeNull();
});

test('each half of the bar takes the brand colour while it is in force', () => {
  const inBrandColour = { color: CurrentTheme.Theme.PRIMARYCOLOR };
  render(<FilterBar sortBy="Due Date" filterCount={0} />);
  expect(screen.getByText('By Due Date')).toHaveStyle(inBrandColour);
  expect(screen.getByText('Filter')).not.toHaveStyle(inBrandColour);

  screen.rerender(<FilterBar sortBy="Due Date" enableSort={false} filterCount={3} />);
  expect(screen.getByText('By Due Date')).not.toHaveStyle(inBrandColour);
  expect(screen.getByText('3')).toHaveStyle(inBrandColour);
});
