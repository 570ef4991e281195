import { useRef, useState } from 'react';
import { type GestureResponderEvent, PanResponder, StyleSheet, View, type ViewProps } from 'react-native';

import { isSwipe } from '@/components/swipe/swipeRules';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { takesSidewaysDrags } from '@/platform/direction/sideways';

interface Props extends ViewProps {
  /** Where a dragging finger is, from the left edge; undefined once it has gone. */
  onDrag: (x: number | undefined) => void;
  /** Where a tap or a drag has ended. */
  onChoose: (x: number) => void;
}

const START_DISTANCE = 4;

/**
 * A bar in a list, to be tapped or dragged along. A drag may still become the list's until it goes sideways; then the
 * bar keeps it, however far the finger strays up or down.
 */
export function SlidingBar({ onDrag, onChoose, style, children, ...view }: Props) {
  const leftEdge = useRef(0);
  // Once the finger has left the bar, Android measures `locationX` in whatever lies under it.
  const xOf = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.pageX - leftEdge.current;
  const drag = useLatestCallback((event?: GestureResponderEvent) => onDrag(event && xOf(event)));
  const choose = useLatestCallback((event: GestureResponderEvent) => onChoose(xOf(event)));

  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => isSwipe(dx, dy, START_DISTANCE),
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: drag,
      onPanResponderRelease(event) {
        drag();
        choose(event);
      },
      onPanResponderTerminate: () => drag(),
    }),
  );

  return (
    <View {...view} {...panHandlers} style={[takesSidewaysDrags, style]}>
      <View
        style={styles.bar}
        onStartShouldSetResponder={() => true}
        onResponderGrant={({ nativeEvent }) => {
          leftEdge.current = nativeEvent.pageX - nativeEvent.locationX;
        }}
        onResponderRelease={choose}
      >
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // A touch is measured from the view that it hits.
  bar: { flex: 1, justifyContent: 'center', pointerEvents: 'box-only' },
});
