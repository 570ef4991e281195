import { useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { useComponentSize } from '@/components/screen/useComponentSize';
import { AppText, TextType } from '@/components/text/AppText';
import { adjustable } from '@/components/touch/adjustable';
import { runTiming } from '@/components/views/activities/carousel/runTiming';
import { texts } from '@/language/texts';
import { takesAllDrags } from '@/platform/touch/snapping';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { clockText } from './clockText';
import { PLAYBACK, SEEK_BAR } from './controlConstants';
import { percentOf } from './percentOf';

interface Props {
  currentTime: number;
  totalDuration: number;
  onSeekBarGrabbed: () => void;
  onSeekBarSeeked: (seconds: number) => void;
}

interface Drag {
  seconds: number;
  /** The media's position when the finger lifted: the thumb stays until that changes. */
  releasedAt?: number;
}

const { THUMB_SIZE, HIT_SLOP_HEIGHT, VIDEO_DURATION_AUTO_HIDE } = SEEK_BAR;

/** The track's touch area, with the thumb and its bubble. A drag draws nothing again but this. */
export function SeekHandle({ currentTime, totalDuration, onSeekBarGrabbed, onSeekBarSeeked }: Props) {
  const [size, onLayout] = useComponentSize();
  const [drag, setDrag] = useState<Drag>();
  const [bubbleOpacity] = useState(() => new Animated.Value(0));
  const areaPageX = useRef(0);
  if (drag?.releasedAt !== undefined && drag.releasedAt !== currentTime) setDrag(undefined);
  const shown = drag?.seconds ?? currentTime;

  // The area reaches half a thumb beyond both ends of the track.
  function secondsAt({ nativeEvent }: GestureResponderEvent) {
    const x = nativeEvent.pageX - areaPageX.current - THUMB_SIZE / 2;
    return size ? Math.max(0, Math.min(x / (size.width - THUMB_SIZE), 1)) * totalDuration : currentTime;
  }

  function grab(event: GestureResponderEvent) {
    areaPageX.current = event.nativeEvent.pageX - event.nativeEvent.locationX;
    setDrag({ seconds: secondsAt(event) });
    runTiming(bubbleOpacity, 1, VIDEO_DURATION_AUTO_HIDE);
    onSeekBarGrabbed();
  }

  function release(seconds: number) {
    setDrag({ seconds, releasedAt: currentTime });
    runTiming(bubbleOpacity, 0, VIDEO_DURATION_AUTO_HIDE);
    onSeekBarSeeked(seconds);
  }

  return (
    <View
      testID="seekBar"
      {...adjustable({
        label: texts().video.position,
        to: totalDuration,
        at: shown,
        place: clockText(shown),
        onStep: (direction) => onSeekBarSeeked(currentTime + direction * PLAYBACK.SKIP_DURATION),
      })}
      style={styles.area}
      onLayout={onLayout}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={grab}
      onResponderMove={(event) => setDrag({ seconds: secondsAt(event) })}
      onResponderRelease={(event) => release(secondsAt(event))}
      onResponderTerminate={() => release(shown)}
    >
      <View style={styles.way}>
        <View style={[styles.thumb, { start: percentOf(shown, totalDuration) }]} />
        <Animated.View
          aria-hidden
          style={[styles.bubble, { start: percentOf(shown, totalDuration), opacity: bubbleOpacity }]}
        >
          <AppText type={TextType.XSSEMIBOLD} allowFontScaling={false} numberOfLines={1} style={styles.time}>
            {clockText(shown)}
          </AppText>
        </Animated.View>
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = StyleSheet.create({
  area: {
    ...takesAllDrags,
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: -THUMB_SIZE / 2,
    end: -THUMB_SIZE / 2,
  },
  // A touch tells its place within the view that it hit, which must be the area.
  way: { flex: 1, marginHorizontal: THUMB_SIZE / 2, pointerEvents: 'none' },
  thumb: {
    position: 'absolute',
    top: (HIT_SLOP_HEIGHT - THUMB_SIZE) / 2,
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    marginStart: -THUMB_SIZE / 2,
    borderRadius: THUMB_SIZE / 2,
    backgroundColor: Theme.SUCCESS,
  },
  // Above the finger and the markers.
  bubble: {
    position: 'absolute',
    bottom: HIT_SLOP_HEIGHT + 16,
    width: 50,
    height: 20,
    marginStart: -25,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Theme.TEXTCOLOR,
  },
  time: { fontVariant: ['tabular-nums'], color: Theme.WHITE },
});
