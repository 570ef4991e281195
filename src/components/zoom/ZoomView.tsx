import { type ReactNode, useMemo, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';

import { useZoom, type ZoomSettings } from './useZoom';
import type { Size } from './zoomRules';

interface Props extends ZoomSettings {
  /** The room that it takes. */
  box: Size;
  /** The children's size before any zoom: centred in the box, or scrolling in it when they are higher. */
  content: Size;
  children: ReactNode;
}

/** Zooms by pinch and double tap. Until then it leaves every swipe to the list or pager around it. */
export function ZoomView({ box: { width, height }, content: wanted, children, ...settings }: Props) {
  // New sizes would set the gestures up anew.
  const box = useMemo(() => ({ width, height }), [width, height]);
  const content = useMemo(
    () => ({ width: wanted.width, height: wanted.height }),
    [wanted.width, wanted.height],
  );
  const list = useRef<ScrollView>(null);
  const zoom = useZoom(content, box, (y) => list.current?.scrollTo({ y }), settings);
  const scrolls = content.height > box.height + 1;

  const stage = (
    <View testID="zoom-clipped" style={[styles.stage, { height: scrolls ? content.height : box.height }]}>
      <Animated.View testID="zoomed" style={[content, zoom.style]}>
        {children}
      </Animated.View>
    </View>
  );

  return (
    // Inside a modal, Android needs a root of its own for gestures.
    <GestureHandlerRootView style={box}>
      <GestureDetector gesture={zoom.gesture} touchAction={zoom.isZoomed ? 'none' : 'pan-y'}>
        <View collapsable={false} style={CommonStyles.flex}>
          {/* On Android even a list with nothing to scroll would take the swipe from the one around it. */}
          {scrolls ? (
            <ScrollView
              ref={list}
              scrollEnabled={!zoom.isZoomed}
              nestedScrollEnabled
              bounces={false}
              overScrollMode="never"
              showsVerticalScrollIndicator={false}
              scrollEventThrottle={16}
              onScroll={({ nativeEvent }) => zoom.scrolled.set(nativeEvent.contentOffset.y)}
            >
              {stage}
            </ScrollView>
          ) : (
            stage
          )}
        </View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

const styles = AppStyleSheet.create({
  stage: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
