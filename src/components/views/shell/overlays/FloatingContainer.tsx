import { type PropsWithChildren, useMemo, useState } from 'react';
import { Animated, PanResponder, StyleSheet, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { inert } from '@/platform/focus/inert';

/** From the foot of the window: above the tab bar and the captions. */
const RESTING_HEIGHT = 176;
/** What stays free of the safe area: the header, with room for the controls themselves, and the tab bar. */
const MARGINS = { top: 100, bottom: 64 };
/** A finger that moves less than this is tapping. */
const SLACK = 8;

/** Holds its children at the end of the window. They can be pushed up and down, off whatever they hide. */
export function FloatingContainer({ isCovered, children }: PropsWithChildren<{ isCovered: boolean }>) {
  const { height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const [wanted, setWanted] = useState(RESTING_HEIGHT);
  const [dragged] = useState(() => new Animated.Value(0));

  const highest = height - insets.top - MARGINS.top;
  const bottom = Math.max(Math.min(wanted, highest), insets.bottom + MARGINS.bottom);

  const { panHandlers } = useMemo(
    () =>
      PanResponder.create({
        onMoveShouldSetPanResponderCapture: (_, { dy }) => Math.abs(dy) > SLACK,
        onPanResponderMove: (_, { dy }) => dragged.setValue(dy),
        onPanResponderEnd(_, { dy }) {
          setWanted(bottom - dy);
          dragged.setValue(0);
        },
      }),
    [bottom, dragged],
  );

  return (
    <Animated.View
      style={[styles.container, { bottom, transform: [{ translateY: dragged }] }]}
      {...panHandlers}
      {...inert(isCovered)}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  container: { position: 'absolute', end: 16 },
});
