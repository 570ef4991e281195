import { type ReactNode, useEffect, useMemo, useState } from 'react';
import {
  Animated,
  Easing,
  PanResponder,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { useLatestCallback } from '@/core/base/useLatestCallback';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { restingHeight } from './restingHeight';

const START_DISTANCE = 6;

export interface BottomSheetProps {
  heights: readonly [low: number, high: number];
  isExpanded: boolean;
  onExpandedChange: (isExpanded: boolean) => void;
  /** It was pulled down from its low height. Without this it can't be. */
  onDismiss?: () => void;
  /** The top of the sheet, by which it is dragged: a `BottomSheetHandle`, perhaps with a title row. */
  grip: ReactNode;
  /** They get the height that shows, so a list's end and a footer are in reach at both heights. */
  children: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** A sheet with two heights as a part of a page, which puts it on its bottom edge. Over a page: `BottomSheetModal`. */
export function BottomSheet({
  heights: [low, high],
  isExpanded,
  onExpandedChange,
  onDismiss,
  grip,
  children,
  style,
}: BottomSheetProps) {
  const rest = isExpanded ? high : low;
  const [height] = useState(() => new Animated.Value(rest));
  useEffect(() => glide(height, rest), [height, rest]);

  const lowest = onDismiss ? 0 : low;
  const draggedBy = (dy: number) => Math.min(high, Math.max(lowest, rest - dy));
  const [isDragged, setIsDragged] = useState(false);
  const follow = useLatestCallback((dy: number) => {
    setIsDragged(true);
    height.setValue(draggedBy(dy));
  });
  const letGo = useLatestCallback((dy: number, speed: number) => {
    setIsDragged(false);
    const target = restingHeight([lowest, low, high], draggedBy(dy), speed);
    if (target < low) onDismiss?.();
    else if (target === rest) glide(height, rest);
    else onExpandedChange(target === high);
  });

  const { panHandlers } = useMemo(
    () =>
      PanResponder.create({
        // A touch that nobody claims goes to a modal's root, and the sheet would not be asked again.
        onStartShouldSetPanResponder: () => true,
        onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dy) > Math.max(START_DISTANCE, Math.abs(dx)),
        onPanResponderTerminationRequest: () => false,
        onPanResponderMove: (_, { dy }) => follow(dy),
        onPanResponderRelease: (_, { dy, vy }) => letGo(dy, vy),
        onPanResponderTerminate: () => letGo(0, 0),
      }),
    [follow, letGo],
  );

  return (
    <Animated.View testID="bottomSheet" style={[styles.sheet, style, { height }]}>
      <View style={styles.grip} {...panHandlers}>
        {/* The handle moves with the mouse, and a browser would take the drag's end for a click on it. */}
        <View collapsable={false} style={isDragged && styles.untouchable}>
          {grip}
        </View>
      </View>
      <View style={styles.content}>{children}</View>
    </Animated.View>
  );
}

const easing = Easing.out(Easing.cubic);

// A height is layout, which the native driver can't move.
const glide = (height: Animated.Value, toValue: number) =>
  Animated.timing(height, { toValue, duration: 250, easing, useNativeDriver: false }).start();

const styles = StyleSheet.create({
  sheet: {
    flexShrink: 1,
    borderTopStartRadius: 20,
    borderTopEndRadius: 20,
    backgroundColor: CurrentTheme.Theme.WHITE,
  },
  grip: { userSelect: 'none' },
  untouchable: { pointerEvents: 'none' },
  content: { flex: 1, overflow: 'hidden' },
});
