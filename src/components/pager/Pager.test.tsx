import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { ScrollView } from 'react-native';

import { AppText } from '@/components/text/AppText';
import { screenReader } from '@test/platform/device/useScreenReader';
import { deviceDirection } from '@test/platform/direction/direction';

import { Pager } from './Pager';

const strip = () => screen.UNSAFE_getByType(ScrollView);
const lastScroll = () => strip().instance.scrollTo.mock.lastCall?.[0];
const scrollTo = (x: number) =>
  fireEvent.scroll(strip(), {
    nativeEvent: { contentOffset: { x }, contentSize: { width: 500 }, layoutMeasurement: { width: 100 } },
  });
const current = () => screen.getByText(/^[abc]$/).props.children;
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

function layOut(width: number) {
  fireEvent(screen.getByTestId('pager'), 'layout', { nativeEvent: { layout: { width } } });
  // The platform reports an offset before the strip is back on its page.
  scrollTo(0);
  fireEvent(strip(), 'contentSizeChange');
}

function show(props: Partial<ComponentProps<typeof Pager<string>>> = {}) {
  render(
    <Pager testID="pager" items={[...'abc']} renderPage={(text) => <AppText>{text}</AppText>} {...props} />,
  );
  layOut(100);
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  deviceDirection.current = 'ltr';
  screenReader.isOn = false;
});
afterEach(() => jest.useRealTimers());

test.each([
  ['ltr', 0, 200],
  ['rtl', 200, 0],
] as const)('%s: it opens on the first page, and follows swipes and dots', (direction, first, last) => {
  deviceDirection.current = direction;
  const onIndexChange = jest.fn();
  show({ onIndexChange });
  expect([current(), lastScroll().x]).toEqual(['a', first]);

  [90, 100, last].forEach(scrollTo);
  expect([current(), onIndexChange.mock.calls]).toEqual(['c', [[1], [2]]]);
  expect(screen.getByRole('tab', { name: 'Page 3 of 3' })).toBeSelected();

  fireEvent.press(screen.getByRole('tab', { name: 'Page 1 of 3' }));
  expect(lastScroll()).toEqual({ x: first, animated: true });
});

test.each([
  ['ltr', 400, 'a', 100],
  ['ltr', 0, 'c', 300],
  ['rtl', 0, 'a', 300],
  ['rtl', 400, 'c', 100],
] as const)('%s: a loop swiped to its end at %d goes on from page %s', (direction, end, page, x) => {
  deviceDirection.current = direction;
  show({ loop: true });
  scrollTo(end);
  expect([current(), lastScroll()]).toEqual([page, { x, animated: false }]);
});

test('it stays on its page when the device turns', () => {
  show();
  scrollTo(100);
  layOut(250);
  expect([current(), lastScroll().x]).toEqual(['b', 250]);
});

test('it turns by itself, but leaves the full time after a finger', () => {
  show({ loop: true, turnEveryMs: 5000 });
  wait(4000);
  fireEvent(strip(), 'scrollBeginDrag');
  wait(9000);
  fireEvent(strip(), 'scrollEndDrag');
  wait(4999);
  expect(lastScroll().x).toBe(100);
  wait(1);
  expect(lastScroll()).toEqual({ x: 200, animated: true });
});

test.each([
  ['with a screen reader', true, 'abc'],
  ['with one page', false, 'a'],
  ['with none', false, ''],
])('it stands still %s', (_, hasScreenReader, letters) => {
  screenReader.isOn = hasScreenReader;
  show({ loop: true, turnEveryMs: 5000, items: [...letters] });
  wait(20_000);
  expect(lastScroll().animated).toBe(false);
});

test("it goes to its caller's page without reporting those on the way, unless a finger turns it round", () => {
  const onIndexChange = jest.fn();
  const props = { onIndexChange, pageWidthIn: (width: number) => width - 20 };
  const turnTo = (index: number) =>
    screen.rerender(
      <Pager
        testID="pager"
        items={[...'abc']}
        renderPage={(text) => <AppText>{text}</AppText>}
        {...props}
        index={index}
      />,
    );
  show({ ...props, index: 0 });

  turnTo(1);
  expect([current(), lastScroll()]).toEqual(['b', { x: 80, animated: true }]);
  [10, 30, 60, 80].forEach(scrollTo);
  expect(onIndexChange).not.toHaveBeenCalled();

  turnTo(2);
  [90, 100, 85].forEach(scrollTo);
  expect(onIndexChange.mock.calls).toEqual([[1]]);
});
