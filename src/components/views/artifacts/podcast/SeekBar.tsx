import { useState } from 'react';
import { type GestureResponderEvent, View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { texts } from '@/language/texts';
import { dirProps } from '@/platform/direction/direction';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { clockText, SKIP_BACK_SECONDS, SKIP_FORWARD_SECONDS } from './playerRules';

interface Props {
  /** Both in seconds. */
  current: number;
  total: number;
  onSeek: (seconds: number) => void;
}

const STEPS: Record<string, number> = { increment: SKIP_FORWARD_SECONDS, decrement: -SKIP_BACK_SECONDS };

/** Follows the finger, and seeks when that lifts. Time runs to the right in every language. */
export function SeekBar({ current, total, onSeek }: Props) {
  const [barWidth, setBarWidth] = useState(0);
  const [held, setHeld] = useState<number>();
  const canSeek = total > 0 && barWidth > 0;
  const share = held ?? (total > 0 ? Math.min(current / total, 1) : 0);
  const shareAt = ({ nativeEvent }: GestureResponderEvent) =>
    Math.min(Math.max(nativeEvent.locationX / barWidth, 0), 1);

  return (
    <View
      {...dirProps('ltr', styles.area)}
      testID="audioSeekBar"
      accessible
      role="slider"
      aria-label={texts().video.position}
      aria-valuemin={0}
      aria-valuemax={Math.floor(total)}
      aria-valuenow={Math.floor(current)}
      aria-valuetext={clockText(current)}
      accessibilityActions={Object.keys(STEPS).map((name) => ({ name }))}
      onAccessibilityAction={({ nativeEvent }) => onSeek(current + (STEPS[nativeEvent.actionName] ?? 0))}
      onLayout={({ nativeEvent }) => setBarWidth(nativeEvent.layout.width)}
      onStartShouldSetResponder={() => canSeek}
      onResponderGrant={(event) => setHeld(shareAt(event))}
      onResponderMove={(event) => setHeld(shareAt(event))}
      onResponderTerminate={() => setHeld(undefined)}
      onResponderRelease={(event) => {
        setHeld(undefined);
        onSeek(Math.round(total * shareAt(event)));
      }}
    >
      <View style={styles.drawing}>
        <View style={[styles.line, styles.heard, { flex: share }]} />
        <View style={styles.knob} />
        <View style={[styles.line, { flex: 1 - share }]} />
      </View>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  area: { height: TOUCH_TARGET, marginHorizontal: 30, justifyContent: 'center' },
  // A touch is measured from the view that it hits.
  drawing: { flexDirection: 'row', alignItems: 'center', pointerEvents: 'none' },
  line: { height: 4, borderRadius: 2, backgroundColor: Theme.AUDIO_SEEK_BAR_COLOR },
  heard: { backgroundColor: Theme.AUDIO_PROGRESS_COLOR },
  knob: { width: 14, height: 14, borderRadius: 7, backgroundColor: Theme.AUDIO_PROGRESS_COLOR },
});
