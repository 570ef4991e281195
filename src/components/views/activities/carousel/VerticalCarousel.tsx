import {
  Children,
  isValidElement,
  type ReactNode,
  type Ref,
  useEffect,
  useImperativeHandle,
  useMemo,
  useRef,
  useState,
} from 'react';
import {
  Animated,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CarouselConstants } from '@/components/carousel/CarouselConstants';
import { AppLoader } from '@/components/motion/AppLoader';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { announce } from '@/components/text/Announcement';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { snapsEvery, snapsVertically } from '@/platform/touch/snapping';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { CarouselCard } from './CarouselCard';
import { nearestCard, pitchFor, ROOM_ABOVE_CARD } from './carouselGeometry';
import { CarouselScrollThumb } from './CarouselScrollThumb';
import { type ScrollReport, useCardScrolling } from './useCardScrolling';

export type { ScrollReport };

export interface VerticalCarouselHandle {
  /** Scrolls to that card, and makes it the current one at once. */
  scrollBy(index: number, animated?: boolean): void;
}

interface Props {
  ref?: Ref<VerticalCarouselHandle>;
  /** One for each card. It gets the card's whole room; what is longer brings its own scroll view. */
  children: ReactNode;
  /** Told at the start, and whenever another card becomes current. */
  onCardChanged?: (index: number) => void;
  /** The card to open at. It may come late, once. */
  defaultIndex?: number;
  onScroll?: (report: ScrollReport) => void;
  /** Whether the learner may; `scrollBy` always works. */
  scrollEnabled?: boolean;
  canShowThumb?: boolean;
  /** For cards with words and controls up to their edge: the thumb keeps to the margin beside them. */
  hasSlimThumb?: boolean;
  /** Builds only the `loadMinimalSize` cards on each side of the current one. The others lose their state. */
  loadMinimal?: boolean;
  loadMinimalSize?: number;
  loadMinimalLoader?: ReactNode;
  /** In place of the window's height. Cards never outgrow the room that the carousel really has. */
  carouselHeight?: number;
  toReduceCardHeight?: number;
  headerOffset?: number;
  footerOffset?: number;
  isTopOffsetForTimerApplicable?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
}

const RELAYOUT_MS = 500;
/** How many cards beside the one in view have their frames in motion. */
const MOVING_FRAMES = 2;

/** Cards one below the other that fill the screen, within its safe area. A swipe moves on by one. */
export function VerticalCarousel({
  ref,
  children,
  onCardChanged,
  defaultIndex = 0,
  onScroll,
  scrollEnabled = true,
  canShowThumb = true,
  hasSlimThumb = false,
  loadMinimal = true,
  loadMinimalSize = 3,
  loadMinimalLoader = NOT_BUILT,
  carouselHeight,
  toReduceCardHeight = 0,
  headerOffset = CarouselConstants.HEADER_OFFSET,
  footerOffset = CarouselConstants.FOOTER_OFFSET,
  isTopOffsetForTimerApplicable = false,
  contentContainerStyle,
  contentStyle,
}: Props) {
  // It makes new elements each time, and every built card would be drawn again as the list moves.
  const cards = useMemo(() => Children.toArray(children), [children]);
  const count = cards.length;
  const { top, bottom, left, right } = useSafeAreaInsets();
  const window = useWindowDimensions();
  const wantedHeight = (carouselHeight ?? window.height) - top - bottom - toReduceCardHeight;
  const [listHeight = wantedHeight, setListHeight] = useState<number>();
  const pitch = pitchFor(Math.min(wantedHeight, listHeight));
  const isRelayingOut = useHasJustChanged(carouselHeight ?? window.height);

  const scrolling = useCardScrolling({ count, pitch, defaultIndex, onScroll });
  const { current, nearest, scrollY, scrollBy, snapBack } = scrolling;
  const [isThumbHeld, setIsThumbHeld] = useState(false);
  const snapping = useMemo(() => snapsEvery(pitch, count), [pitch, count]);
  const pageName = (index: number) =>
    stringTemplateParser(texts().common.pageOfTotal, { index: index + 1, total: count });
  // The button that was pressed leaves the screen with its card.
  useImperativeHandle(ref, () => ({
    scrollBy(index, animated) {
      scrollBy(index, animated);
      announce(pageName(index));
    },
  }));

  const tellCard = useLatestCallback((index: number) => onCardChanged?.(index));
  useEffect(() => void tellCard(current), [tellCard, current]);

  const hasOpenedAtDefault = useRef(defaultIndex !== 0);
  useEffect(() => {
    if (defaultIndex === 0 || hasOpenedAtDefault.current) return;
    hasOpenedAtDefault.current = true;
    scrollBy(defaultIndex, false);
  }, [defaultIndex, scrollBy]);

  // A card may lock the list under the finger, which would leave it between two.
  useEffect(() => (scrollEnabled ? undefined : snapBack()), [scrollEnabled, snapBack]);

  function renderCard(card: ReactNode, index: number) {
    const isBuilt = !loadMinimal || Math.abs(index - current) <= loadMinimalSize;
    const isNear = isBuilt || Math.abs(index - nearest) <= MOVING_FRAMES;
    return (
      <CarouselCard
        key={isValidElement(card) ? card.key : index}
        {...{ index, count, pitch, headerOffset, footerOffset, isTopOffsetForTimerApplicable }}
        isCurrent={index === current}
        scrollY={isNear ? scrollY : undefined}
      >
        {isBuilt ? card : loadMinimalLoader}
      </CarouselCard>
    );
  }

  const safeArea = { paddingTop: top, paddingBottom: bottom, paddingHorizontal: Math.max(left, right) };
  // With this much the last card snaps where the others do.
  const paddingBottom = footerOffset + Math.max(0, listHeight - pitch - ROOM_ABOVE_CARD + GAP);

  return (
    <View testID="carousel-clipped" style={[styles.carousel, safeArea, contentStyle]}>
      <View
        style={CommonStyles.flex}
        // In the browser a covered screen is 0 high.
        onLayout={({ nativeEvent: { layout } }) => layout.height > 0 && setListHeight(layout.height)}
      >
        <Animated.ScrollView
          {...scrolling.listProps}
          {...snapping}
          testID="carouselList"
          style={!isThumbHeld && snapsVertically}
          contentContainerStyle={[styles.cards, { paddingBottom }, contentContainerStyle]}
          scrollEnabled={scrollEnabled}
          directionalLockEnabled
          nestedScrollEnabled
          bounces={false}
          overScrollMode="never"
          scrollsToTop={false}
          showsVerticalScrollIndicator={false}
          // Or the first tap on a card's button would only put the keyboard away.
          keyboardShouldPersistTaps="handled"
        >
          {cards.map(renderCard)}
        </Animated.ScrollView>
        {canShowThumb && scrollEnabled && count > 1 && (
          <CarouselScrollThumb
            scrollY={scrollY}
            offsetNow={scrolling.offsetNow}
            lastOffset={(count - 1) * pitch}
            listHeight={listHeight}
            isSlim={hasSlimThumb}
            index={nearest}
            label={pageName(nearest)}
            totalNoOfCards={count}
            isActive={scrolling.isMoving || isThumbHeld}
            onScrollThumbMoving={(offset) => {
              setIsThumbHeld(true);
              scrolling.dragTo(offset);
            }}
            onScrollThumbRelease={(offset) => {
              setIsThumbHeld(false);
              scrollBy(nearestCard(offset, pitch, count));
            }}
            onStep={scrollBy}
          />
        )}
      </View>
      {isRelayingOut && <AppLoader text={texts().loadingMask.activities} style={styles.cover} />}
    </View>
  );
}

function useHasJustChanged(height: number) {
  const [settled, setSettled] = useState(height);
  useEffect(() => {
    if (height === settled) return;
    const timer = setTimeout(() => setSettled(height), RELAYOUT_MS);
    return () => clearTimeout(timer);
  }, [height, settled]);
  return height !== settled;
}

function NotBuilt() {
  return (
    <View style={CommonStyles.centered}>
      <AppText type={TextType.SEMIBOLD} style={styles.notBuilt}>
        {`${texts().common.fetchingView.loadingText}...`}
      </AppText>
    </View>
  );
}

const NOT_BUILT = <NotBuilt />;
const GAP = CarouselConstants.DIFFERENCE_BETWEEN_CARDS;
const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  carousel: { flex: 1, overflow: 'hidden' },
  cards: { paddingTop: ROOM_ABOVE_CARD, paddingHorizontal: CarouselConstants.CAROUSEL_HORIZONTAL_PADDING },
  notBuilt: { color: Theme.TEXTCOLORFOUR },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: Theme.WHITE },
});
