import { useMemo, useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useLatestCallback } from '@/core/base/useLatestCallback';

import { isOnContent, keptInside, type Size, type Zoom, zoomedAbout } from './zoomRules';

export interface ZoomSettings {
  maxZoom?: number;
  doubleTapZoom?: number;
  /** A single tap, told once it is clear that no second follows. */
  onTap?: (isOnContent: boolean) => void;
  onZoomedChange?: (isZoomed: boolean) => void;
}

const DOUBLE_TAP_MS = 300;
/** A pinch that ends below this was meant to zoom out all the way. */
const LEAST_ZOOM = 1.05;

/**
 * Pinch, double tap and drag for content that lies centred in a box, or scrolls in it when it is higher. The
 * owner keeps `scrolled` up to date, and scrolls to where `onZoomedOut` says that the learner has got.
 */
export function useZoom(
  content: Size,
  box: Size,
  onZoomedOut: (offset: number) => void,
  { maxZoom = 10, doubleTapZoom = 2.5, onTap, onZoomedChange }: ZoomSettings,
) {
  const [isZoomed, setIsZoomed] = useState(false);
  const scrolled = useSharedValue(0);
  const scale = useSharedValue(1);
  // From where the content would lie without any zoom.
  const shiftX = useSharedValue(0);
  const shiftY = useSharedValue(0);

  const tellTap = useLatestCallback((isOn: boolean) => onTap?.(isOn));
  const tellZoom = useLatestCallback(({ scale: reached, y }: Zoom) => {
    setIsZoomed(reached > 1);
    if (reached > 1 !== isZoomed) onZoomedChange?.(reached > 1);
    if (reached === 1) onZoomedOut(Math.max(0, -y));
  });

  const gesture = useMemo(() => {
    const restX = (box.width - content.width) / 2;
    const restY = Math.max(0, (box.height - content.height) / 2);

    const now = (): Zoom => {
      'worklet';
      return { scale: scale.get(), x: restX + shiftX.get(), y: restY - scrolled.get() + shiftY.get() };
    };
    const follow = (wanted: Zoom) => {
      'worklet';
      const zoom = keptInside(wanted, content, box);
      scale.set(zoom.scale);
      shiftX.set(zoom.x - restX);
      shiftY.set(zoom.y - restY + scrolled.get());
    };
    const glide = (wanted: Zoom) => {
      'worklet';
      const zoom = keptInside(wanted, content, box);
      scale.set(withTiming(zoom.scale));
      shiftX.set(withTiming(zoom.x - restX));
      shiftY.set(withTiming(zoom.scale > 1 ? zoom.y - restY + scrolled.get() : 0));
      scheduleOnRN(tellZoom, zoom);
    };

    const pinch = Gesture.Pinch()
      .onChange(({ focalX, focalY, scaleChange }) => {
        const wanted = Math.max(1, Math.min(scale.get() * scaleChange, maxZoom));
        follow(zoomedAbout({ x: focalX, y: focalY }, now(), wanted));
      })
      .onEnd(() => glide({ ...now(), scale: scale.get() < LEAST_ZOOM ? 1 : scale.get() }));
    // Until then a drag belongs to the list around; from then on it must win before that list notices.
    const drag = Gesture.Pan()
      .enabled(isZoomed)
      .minDistance(4)
      .averageTouches(true)
      .onChange(({ changeX, changeY }) => {
        const zoom = now();
        follow({ scale: zoom.scale, x: zoom.x + changeX, y: zoom.y + changeY });
      });
    const doubleTap = Gesture.Tap()
      .numberOfTaps(2)
      .maxDelay(DOUBLE_TAP_MS)
      .maxDistance(24)
      .onEnd(({ x, y }) => glide(zoomedAbout({ x, y }, now(), scale.get() > 1 ? 1 : doubleTapZoom)));
    const tap = Gesture.Tap()
      .maxDistance(8)
      .onEnd(({ x, y }) => scheduleOnRN(tellTap, isOnContent({ x, y }, now(), content)));

    return Gesture.Race(Gesture.Simultaneous(pinch, drag), Gesture.Exclusive(doubleTap, tap));
  }, [box, content, doubleTapZoom, isZoomed, maxZoom, scale, scrolled, shiftX, shiftY, tellTap, tellZoom]);

  // A view grows about its middle; the rules count from its corner.
  const style = useAnimatedStyle(() => ({
    transform: [
      { translateX: shiftX.get() + ((scale.get() - 1) * content.width) / 2 },
      { translateY: shiftY.get() + ((scale.get() - 1) * content.height) / 2 },
      { scale: scale.get() },
    ],
  }));

  return { gesture, style, isZoomed, scrolled };
}
