import { Animated, PanResponder } from 'react-native';

import { useNativeDriver } from '@/components/motion/viewAnimations';
import { isRTL } from '@/platform/direction/direction';
import { VibrationUtils } from '@/platform/device/VibrationUtils';

import {
  beginSwipe,
  draggedOffset,
  isSwipe,
  type PanelWidths,
  restingOffset,
  stateAfter,
  type Swipe,
  SwipeableRowConstants,
  type SwipeState,
} from './swipeRules';

const { CLOSED, LEFTOPEN, RIGHTOPEN } = SwipeableRowConstants.STATE;

export interface SwipeableRowHandle {
  openLeft(): void;
  openRight(): void;
  closeLeft(): void;
  closeRight(): void;
  close(): void;
}

export interface SwipeSettings {
  /** Pixels sideways before the row takes a gesture. */
  swipeThreshold?: number;
  /** The share of the panel's width that a gesture must pass. */
  swipeOpenThresholdPercentage?: number;
  swipeCloseThresholdPercentage?: number;
  friction?: number;
  tension?: number;
  /** Called before a panel opens. */
  onOpen?: (row: SwipeableRowHandle) => void;
  /** Called before a panel closes. */
  onClose?: () => void;
}

/** The moving part of one row. It lives outside React's state: a drag redraws nothing while it moves. */
export function createSwiper(settings: () => SwipeSettings, onDragging: (isDragging: boolean) => void) {
  const translateX = new Animated.Value(0);
  const mirror = isRTL() ? -1 : 1;
  const widths: PanelWidths = { left: 0, right: 0 };
  let state: SwipeState = CLOSED;
  let swipe: Swipe | undefined;
  // The responder counts anew from the moment it takes the gesture.
  let headStart = 0;
  let isOpenForFocus = false;

  function settle(next: SwipeState) {
    const { onOpen, onClose, friction = 9, tension = 40 } = settings();
    // First, because an owner that closes the last opened row may be closing this very one.
    if (next === CLOSED) onClose?.();
    else onOpen?.(row);
    state = next;
    isOpenForFocus = false;
    const toValue = mirror * restingOffset(next, widths);
    Animated.spring(translateX, {
      toValue,
      friction,
      tension,
      overshootClamping: true,
      useNativeDriver,
    }).start();
  }

  const close = () => settle(CLOSED);
  const row: SwipeableRowHandle = {
    openLeft: () => settle(LEFTOPEN),
    openRight: () => settle(RIGHTOPEN),
    closeLeft: close,
    closeRight: close,
    close,
  };

  const distanceOf = (dx: number) => mirror * (headStart + dx);

  function end(dx: number) {
    onDragging(false);
    if (!swipe) return;
    const { swipeOpenThresholdPercentage: open = 20, swipeCloseThresholdPercentage: close = 20 } = settings();
    settle(stateAfter(swipe, distanceOf(dx), widths, { open, close }));
  }

  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder(_, { dx, dy }) {
      headStart = dx;
      return isSwipe(dx, dy, settings().swipeThreshold ?? 4);
    },
    onPanResponderGrant() {
      swipe = beginSwipe(state, distanceOf(0));
      VibrationUtils.vibrate();
      onDragging(true);
    },
    onPanResponderMove(_, { dx }) {
      if (swipe) translateX.setValue(mirror * draggedOffset(swipe, distanceOf(dx), widths));
    },
    onPanResponderTerminationRequest: () => false,
    onPanResponderRelease: (_, { dx }) => end(dx),
    onPanResponderTerminate: (_, { dx }) => end(dx),
  });

  /** A panel shows itself while the keyboard's focus is in it. */
  function focusPanel(side: keyof PanelWidths) {
    const open = side === 'left' ? LEFTOPEN : RIGHTOPEN;
    if (state === open) return;
    settle(open);
    isOpenForFocus = true;
  }

  /** Shut at once, and nobody is told: the row that was open is gone. */
  function reset() {
    if (state === CLOSED && !swipe) return;
    state = CLOSED;
    swipe = undefined;
    isOpenForFocus = false;
    translateX.setValue(0);
  }

  return {
    row,
    reset,
    translateX,
    panHandlers,
    focusPanel,
    blurPanel: () => isOpenForFocus && close(),
    measurePanel: (side: keyof PanelWidths, width: number) => (widths[side] = width),
  };
}
