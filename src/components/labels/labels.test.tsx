/*
 * Checks what these labels show and which of them react to a press, through the rendered text,
 * roles and names; only the badge is checked by its style, since its width can't be read
 * otherwise. The tests share no rendered tree: where a second state matters, they render again and
 * count the calls made so far.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';

import { AppTouchable } from '@/components/touch/AppTouchable';

import { CountBadge } from './CountBadge';
import { DropDownSelectorButton } from './DropDownSelectorButton';
import { TagView } from './TagView';
import { WidgetHeader } from './WidgetHeader';

// Timers, such as those of an animation, don't run on by themselves during a test.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

describe('WidgetHeader', () => {
  // A negative count is hidden like none at all, because the header asks for more than 0.
  test.each([
    [{}, undefined],
    [{ count: -1 }, undefined],
    [{ count: 5 }, '(5)'],
    [{ count: 5, showCount: false }, undefined],
  ])('with %j the count reads %s', (props, shown) => {
    render(<WidgetHeader title="To-Do" {...props} />);
    // The title has no bracket, so the pattern can match only the count. With no match the query
    // gives null, and `?.` turns that into the expected undefined.
    expect(screen.queryByText(/\(/)?.props.children).toBe(shown);
  });

  test('an inert title leaves the link working, and an empty link text gives "View All"', () => {
    const onTitlePress = jest.fn();
    const onRightButtonPress = jest.fn();
    const props = { title: 'To-Do', rightButtonText: '', onTitlePress, onRightButtonPress };
    render(<WidgetHeader {...props} disableTitlePress />);

    // The inert title has no touchable around it, so this press finds no handler.
    fireEvent.press(screen.getByText('To-Do'));
    fireEvent.press(screen.getByRole('button', { name: 'View All, To-Do' }));
    expect(onTitlePress).not.toHaveBeenCalled();
    expect(onRightButtonPress).toHaveBeenCalledTimes(1);

    // Without `disableTitlePress` the same title can be pressed. The single call counted below is
    // this one, as the earlier press added none.
    screen.rerender(<WidgetHeader {...props} showRightSideButton={false} />);
    fireEvent.press(screen.getByText('To-Do'));
    expect(onTitlePress).toHaveBeenCalledTimes(1);
    expect(screen.queryByText('View All')).toBeNull();
  });

  test('title, count and link carry their automation ids', () => {
    render(
      <WidgetHeader title="To-Do" count={2} id="todo" generateAutomationId={(id, kind) => `${id}-${kind}`} />,
    );
    // An id is built in two steps: the header joins `id` and the part's number, then the generator
    // adds the kind of element.
    expect(screen.getByTestId('todo-1706013814101-text')).toHaveTextContent('To-Do');
    expect(screen.getByTestId('todo-1706013774319-text')).toHaveTextContent('(2)');
    expect(screen.getByTestId('todo-1706013822896-button')).toHaveTextContent('View All');
  });
});

test('a tag is a button only when it is enabled, and draws a 0', () => {
  const onPress = jest.fn();
  render(
    <AppTouchable aria-label="Card">
      <TagView text={0} onPress={onPress} />
      <TagView text="Safety" disabled={false} onPress={onPress} />
    </AppTouchable>,
  );
  // The card and "Safety". The tag with 0 has a handler too, but is disabled by default.
  expect(screen.getAllByRole('button')).toHaveLength(2);
  // A test for truthiness would drop the 0.
  expect(screen.getByText('0')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Safety'));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a badge is a bare dot at 0, round for one digit, and wider with each further one', () => {
  // `screen` always stands for the latest render, so each pass reads its own badge.
  const drawn = [undefined, 9, 10, 1234].map((count) => {
    render(<CountBadge count={count} />);
    const { width, minWidth } = StyleSheet.flatten(screen.UNSAFE_getByType(View).props.style);
    return { number: screen.queryByText(/\d/)?.props.children, width: minWidth ?? width };
  });
  // Each side grows by whole points, rounded up: 3 for one further digit gives 14 + 2 * 3 = 20,
  // and 8 for three gives 14 + 2 * 8 = 30.
  expect(drawn).toEqual([
    { number: undefined, width: 14 },
    { number: 9, width: 14 },
    { number: 10, width: 20 },
    { number: 1234, width: 30 },
  ]);
});

test('the drop-down button shows the choice in capitals unless told otherwise', () => {
  const onPress = jest.fn();
  render(<DropDownSelectorButton text="4 weeks" onPress={onPress} />);
  // The query compares the rendered string, so the capitals must be in the text itself; a
  // `textTransform` style wouldn't be found.
  fireEvent.press(screen.getByText('4 WEEKS'));
  expect(onPress).toHaveBeenCalledTimes(1);

  screen.rerender(<DropDownSelectorButton text="4 weeks" canUppercaseText={false} onPress={onPress} />);
  expect(screen.getByText('4 weeks')).toBeOnTheScreen();
});
