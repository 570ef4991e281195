import { useEffect, useMemo, useRef, useState } from 'react';
import { Animated, PanResponder, View } from 'react-native';

import { CarouselConstants } from '@/components/carousel/CarouselConstants';
import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { adjustable } from '@/components/touch/adjustable';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { useScreenReader } from '@/platform/device/useScreenReader';
import { isRTL } from '@/platform/direction/direction';
import { takesAllDrags } from '@/platform/touch/snapping';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { runTiming } from './runTiming';

const { THUMB_SIZE, TOP_MARGIN_SCROLL_BAR, BOTTOM_MARGIN_SCROLL_BAR } = CarouselConstants;
const { THUMB_INITIAL_TRANSLATE_X, THUMB_TRANSLATE_X } = CarouselConstants;
/** With a little more, the thumb stays clear of the footer. */
const ROOM_BELOW_TRACK = BOTTOM_MARGIN_SCROLL_BAR + 16;
/** It ends within a card's padding. */
const SLIM_WIDTH = 26;

interface Props {
  scrollY: Animated.Value;
  offsetNow: () => number;
  /** Where the last card snaps. */
  lastOffset: number;
  listHeight: number;
  /** Narrow, and with its number only while it is active: at rest it covers nothing of a card's content. */
  isSlim: boolean;
  /** The card nearest to where the list is. */
  index: number;
  /** Names that card. */
  label: string;
  totalNoOfCards: number;
  /** The list moves, or the thumb is held. */
  isActive: boolean;
  /** Both are told the offset that the thumb stands for. */
  onScrollThumbMoving: (offset: number) => void;
  onScrollThumbRelease: (offset: number) => void;
  /** A screen reader's step to another card. */
  onStep: (index: number) => void;
}

/** The handle at the list's edge that says which card is in view, and drags through a long list. */
export function CarouselScrollThumb(props: Props) {
  const { scrollY, lastOffset, index, totalNoOfCards, onStep, isSlim, isActive } = props;
  const trackLength = Math.max(1, props.listHeight - TOP_MARGIN_SCROLL_BAR - ROOM_BELOW_TRACK);
  const hasScreenReader = useScreenReader();
  const translateX = useSlideWhenIdle(isActive || hasScreenReader);
  const panHandlers = useDrag(props, trackLength);
  const translateY = useMemo(
    () =>
      scrollY.interpolate({
        inputRange: [0, lastOffset],
        outputRange: [0, trackLength],
        extrapolate: 'clamp',
      }),
    [scrollY, lastOffset, trackLength],
  );

  return (
    <Animated.View
      {...panHandlers}
      testID="carouselThumb"
      {...adjustable({
        label: props.label,
        from: 1,
        to: totalNoOfCards,
        at: index + 1,
        onStep: (direction) => onStep(index + direction),
      })}
      style={[styles.row, { transform: [{ translateX }, { translateY }] }]}
    >
      {(isActive || !isSlim) && (
        <View style={styles.label}>
          <AppText type={TextType.XSSEMIBOLD} allowFontScaling={false} style={styles.number}>
            {`${index + 1}/${totalNoOfCards}`}
          </AppText>
        </View>
      )}
      <View style={[styles.thumb, isSlim && styles.slim]}>
        <Glyph name={AppImages.scrollThumb} size={18} color={Theme.GREY8} />
      </View>
    </Animated.View>
  );
}

/** The thumb only asks the list to move, and follows it as ever. */
function useDrag(
  { offsetNow, lastOffset, onScrollThumbMoving, onScrollThumbRelease }: Props,
  trackLength: number,
) {
  const start = useRef(0);
  const offsetAfter = (dy: number) =>
    Math.max(0, Math.min(start.current + (dy * lastOffset) / trackLength, lastOffset));
  const grab = useLatestCallback(() => onScrollThumbMoving((start.current = offsetNow())));
  const move = useLatestCallback((dy: number) => onScrollThumbMoving(offsetAfter(dy)));
  const release = useLatestCallback((dy: number) => onScrollThumbRelease(offsetAfter(dy)));

  const [responder] = useState(() =>
    PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: grab,
      onPanResponderMove: (_, { dy }) => move(dy),
      onPanResponderRelease: (_, { dy }) => release(dy),
      onPanResponderTerminate: (_, { dy }) => release(dy),
    }),
  );
  return responder.panHandlers;
}

/** Out of the way while the learner reads. */
function useSlideWhenIdle(isActive: boolean) {
  const [shift] = useState(() => new Animated.Value(THUMB_INITIAL_TRANSLATE_X));
  useEffect(() => {
    if (isActive) return runTiming(shift, THUMB_INITIAL_TRANSLATE_X, CarouselConstants.THUMB_SHOW_DURATION);
    // A little further than the thumb is wide, for its shadow and a label of three-digit numbers.
    const hidden = (isRTL() ? -1 : 1) * (THUMB_TRANSLATE_X + 24);
    const timer = setTimeout(
      () => runTiming(shift, hidden, CarouselConstants.HIDE_THUMB_PAGE_DURATION),
      CarouselConstants.DELAY_ANIMATION_DURATION,
    );
    return () => clearTimeout(timer);
  }, [isActive, shift]);
  return shift;
}

const { Theme } = CurrentTheme;
const raised = { ...CommonStyles.shadowView, alignItems: 'center', justifyContent: 'center' } as const;

const styles = AppStyleSheet.create({
  row: {
    ...takesAllDrags,
    position: 'absolute',
    top: TOP_MARGIN_SCROLL_BAR,
    end: 0,
    paddingHorizontal: 4,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
  },
  label: {
    ...raised,
    minWidth: 50,
    height: 22,
    paddingHorizontal: 4,
    borderRadius: 11,
    backgroundColor: Theme.WHITE,
  },
  number: { color: Theme.TEXTCOLORFOUR },
  thumb: {
    ...raised,
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    borderRadius: THUMB_SIZE / 2,
    backgroundColor: Theme.WHITE,
  },
  slim: { width: SLIM_WIDTH },
});
