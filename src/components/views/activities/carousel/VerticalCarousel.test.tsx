import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { type ComponentProps, createRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { SCROLL_DIRECTION } from '@/components/carousel/CarouselConstants';
import { AppText } from '@/components/text/AppText';

import { cardFrame, ROOM_ABOVE_CARD } from './carouselGeometry';
import { VerticalCarousel, type VerticalCarouselHandle } from './VerticalCarousel';

type Props = Partial<ComponentProps<typeof VerticalCarousel>>;

const PITCH = 600;
const list = () => screen.getByTestId('carouselList');
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
const built = () =>
  screen.getAllByText(/^Card/, { includeHiddenElements: true }).map(({ props }) => props.children);
const lastScroll = () => jest.mocked(ScrollView.prototype.scrollTo).mock.lastCall?.[0];

async function scrollThrough(...offsets: number[]) {
  for (const y of offsets) await act(() => list().props.onScroll({ nativeEvent: { contentOffset: { y } } }));
}

async function show(props: Props = {}) {
  const changes: number[] = [];
  const ref = createRef<VerticalCarouselHandle>();
  const draw = (more: Props) => (
    <VerticalCarousel
      ref={ref}
      carouselHeight={PITCH + 40}
      onCardChanged={(index) => changes.push(index)}
      {...props}
      {...more}
    >
      {Array.from({ length: 10 }, (_, index) => (
        <AppText key={index}>{`Card ${index}`}</AppText>
      ))}
    </VerticalCarousel>
  );
  const layOut = () => act(() => list().props.onContentSizeChange(300, 6000));
  await render(draw({}));
  await layOut();
  return { changes, ref, layOut, redraw: (more: Props) => screen.rerender(draw(more)) };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([1, 2, 5])('of %i cards each snaps to the same place, the last at the very end', (count) => {
  const layout = { count, pitch: PITCH, headerOffset: 35, footerOffset: 45 };
  let top = ROOM_ABOVE_CARD;
  for (let index = 0; index < count; index++) {
    const { marginTop, height } = cardFrame(index, layout);
    expect(top + marginTop - index * PITCH).toBe(index ? 25 : 60);
    top += marginTop + height;
  }
  expect(top + 25 + 45 - (PITCH + 40)).toBe((count - 1) * PITCH);
});

test('it opens at the default card, builds three on each side, and tells of it once however often it is drawn', async () => {
  const { changes, redraw } = await show({ defaultIndex: 4 });
  await redraw({});
  expect(changes).toEqual([4]);
  expect(lastScroll()).toEqual({ y: 4 * PITCH, animated: false });
  expect(built()).toEqual([1, 2, 3, 4, 5, 6, 7].map((index) => `Card ${index}`));
  expect(screen.getByText('5/10')).toBeTruthy();
});

test('a default card that comes late is honoured, once', async () => {
  const { changes, redraw } = await show();
  await redraw({ defaultIndex: 2 });
  await redraw({ defaultIndex: 6 });
  expect(changes).toEqual([0, 2]);
});

test('the direction is decided after 20 points, and reaching a card makes it current', async () => {
  const onScroll = jest.fn();
  const { changes } = await show({ onScroll });
  await scrollThrough(20, 400, 390, 379);
  expect(changes).toEqual([0]);
  await scrollThrough(PITCH - 0.4);
  const { UP, DOWN, UN_DETERMINED } = SCROLL_DIRECTION;
  expect(onScroll.mock.calls.map(([[, direction]]) => direction)).toEqual([
    UN_DETERMINED,
    DOWN,
    DOWN,
    UP,
    DOWN,
  ]);
  expect(changes).toEqual([0, 1]);
});

test('a card that a quick swipe catches in flight counts, and a list left between two cards snaps', async () => {
  const { changes } = await show();
  await scrollThrough(560);
  await fireEvent(list(), 'scrollBeginDrag');
  await scrollThrough(1000);
  await pass(1000);
  expect(changes).toEqual([0, 1]);

  await fireEvent(list(), 'scrollEndDrag');
  await fireEvent(list(), 'momentumScrollBegin');
  await pass(1000);
  expect(changes).toEqual([0, 1]);

  await fireEvent(list(), 'momentumScrollEnd');
  await pass(150);
  expect(changes).toEqual([0, 1, 2]);
  expect(lastScroll()).toEqual({ y: 2 * PITCH, animated: true });
});

test('the cards that a jump passes never become current, also while the learner may not scroll', async () => {
  const { changes, ref } = await show({ scrollEnabled: false });
  await act(() => ref.current!.scrollBy(3));
  await scrollThrough(PITCH, 2 * PITCH, 3 * PITCH);
  await pass(1000);
  expect(changes).toEqual([0, 3]);
  expect(screen.queryByTestId('carouselThumb')).toBeNull();
});

test('after a turn of the device the same card is there, once the cover has gone', async () => {
  const { changes, redraw, layOut } = await show({ defaultIndex: 2 });
  await scrollThrough(2 * PITCH);
  await redraw({ carouselHeight: 320 });
  await scrollThrough(900);
  // A busy phone takes its time over the new layout.
  await pass(200);
  await layOut();
  expect(lastScroll()).toEqual({ y: 560, animated: false });
  expect(screen.getByText('Sit tight while this loads')).toBeTruthy();
  await scrollThrough(560);
  await pass(500);
  expect(screen.queryByText('Sit tight while this loads')).toBeNull();
  expect(changes).toEqual([2]);
});

test('cards keep their place under a bar that takes some of the room', async () => {
  await show({ toReduceCardHeight: 30 });
  expect(list().props.snapToOffsets[2]).toBe(2 * (PITCH - 30));
  await fireEvent(list(), 'layout', { nativeEvent: { layout: { height: 540 } } });
  expect(list().props.snapToOffsets[2]).toBe(1000);
  expect(StyleSheet.flatten(list().props.contentContainerStyle).paddingBottom).toBe(25 + 45);
});
