import { useEffect, useMemo, useRef, useState } from 'react';
import { Animated, type NativeScrollEvent, type NativeSyntheticEvent, type ScrollView } from 'react-native';

import { SCROLL_DIRECTION, type ScrollDirection } from '@/components/carousel/CarouselConstants';
import { useNativeDriver } from '@/components/motion/viewAnimations';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { canRestBetweenSnapPoints } from '@/platform/touch/snapping';

import { existingCard, type Heading, headingAt, nearestCard } from './carouselGeometry';

export type ScrollReport = [offset: number, direction: ScrollDirection];

/** Without a scroll event for this long, the list stands still. */
const STILL_MS = 150;
/** A busy browser begins a smooth scroll late, and shoots past a destination that it is put at meanwhile. */
const GLIDE_PATIENCE_MS = 1000;
/** Phones round every offset to their pixels. */
const TOLERANCE = 1.5;

/**
 * Who moves the list. Only the learner's own scrolling makes a card current by reaching it: the cards that
 * the thumb or a jump passes were not read.
 */
type Mover = 'learner' | 'finger' | 'fling' | 'thumb' | 'jump';

const READERS: Mover[] = ['learner', 'finger', 'fling'];

interface Settings {
  count: number;
  pitch: number;
  defaultIndex: number;
  onScroll?: (report: ScrollReport) => void;
}

/** Follows and steers a list of cards. It goes by scroll events, the only ones that every platform sends. */
export function useCardScrolling({ count, pitch, defaultIndex, onScroll }: Settings) {
  const list = useRef<ScrollView>(null);
  const [scrollY] = useState(() => new Animated.Value(0));
  const [reached, setReached] = useState(defaultIndex);
  const [nearest, setNearest] = useState(defaultIndex);
  const [isMoving, setIsMoving] = useState(false);
  const current = existingCard(reached, count);

  const offset = useRef(0);
  const heading = useRef<Heading>({ direction: SCROLL_DIRECTION.UN_DETERMINED, since: 0 });
  const mover = useRef<Mover>('learner');
  const destination = useRef(current);
  const isGliding = useRef(false);
  const placedForPitch = useRef(0);
  const stillness = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(stillness.current), []);

  const isAt = (index: number) => Math.abs(offset.current - index * pitch) < TOLERANCE;
  const cardInView = () => nearestCard(offset.current, pitch, count);

  function makeCurrent(index: number) {
    destination.current = index;
    setReached(index);
  }

  const scrollBy = useLatestCallback((index: number, animated: boolean = true) => {
    const card = existingCard(index, count);
    mover.current = isAt(card) ? 'learner' : 'jump';
    isGliding.current = animated;
    makeCurrent(card);
    list.current?.scrollTo({ y: card * pitch, animated });
    awaitStillness();
  });

  const onStill = useLatestCallback(() => {
    if (mover.current !== 'learner' && mover.current !== 'jump') return;
    // The offset is from before a turn of the device: in the new pitch it would name another card.
    if (placedForPitch.current !== pitch) return;
    setIsMoving(false);
    if (mover.current === 'jump') {
      // The list was not yet as long as it had to be, or something got in the way.
      mover.current = 'learner';
      list.current?.scrollTo({ y: destination.current * pitch, animated: false });
    } else if (canRestBetweenSnapPoints && !isAt(cardInView())) scrollBy(cardInView());
  });

  function awaitStillness() {
    clearTimeout(stillness.current);
    const isPatient = mover.current === 'jump' && isGliding.current;
    stillness.current = setTimeout(onStill, isPatient ? GLIDE_PATIENCE_MS : STILL_MS);
  }

  const follow = useLatestCallback(({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset;
    // While the device turns, the offset says nothing about the learner's card.
    if (y === offset.current || placedForPitch.current !== pitch) return;
    offset.current = y;
    heading.current = headingAt(y, heading.current);
    onScroll?.([y, heading.current.direction]);

    const card = cardInView();
    setNearest(card);
    setIsMoving(true);
    if (mover.current === 'jump' && isAt(destination.current)) mover.current = 'learner';
    else if (READERS.includes(mover.current) && isAt(card)) makeCurrent(card);
    awaitStillness();
  });

  // A new handler would have to be attached on the display's side again.
  const handleScroll = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { y: scrollY } } }], {
        useNativeDriver,
        listener: follow,
      }),
    [scrollY, follow],
  );

  /** At the start and after a turn of the device, the list is put at the current card. */
  function place() {
    if (placedForPitch.current === pitch) return;
    placedForPitch.current = pitch;
    setNearest(destination.current);
    scrollBy(destination.current, false);
  }

  /** A quick reader swipes again before the list has come to rest: that card was seen too. */
  function catchInFlight() {
    if (isMoving && READERS.includes(mover.current) && placedForPitch.current === pitch)
      makeCurrent(cardInView());
  }

  function handOver(from: Mover, to: Mover) {
    if (mover.current === from) mover.current = to;
    awaitStillness();
  }

  return {
    current,
    nearest: existingCard(nearest, count),
    isMoving,
    scrollY,
    scrollBy,
    /** Back to the current card, if the list is anywhere else. */
    snapBack: useLatestCallback(() => {
      if (mover.current !== 'jump' && placedForPitch.current === pitch) scrollBy(destination.current);
    }),
    offsetNow: () => offset.current,
    dragTo(y: number) {
      mover.current = 'thumb';
      list.current?.scrollTo({ y, animated: false });
    },
    listProps: {
      ref: list,
      scrollEventThrottle: 16,
      onScroll: handleScroll,
      onContentSizeChange: place,
      onTouchStart: catchInFlight,
      onScrollBeginDrag() {
        catchInFlight();
        mover.current = 'finger';
      },
      onScrollEndDrag: () => handOver('finger', 'learner'),
      // On a busy phone a fling's events come late, which must not be taken for stillness.
      onMomentumScrollBegin: () => handOver('learner', 'fling'),
      onMomentumScrollEnd: () => handOver('fling', 'learner'),
    },
  };
}
