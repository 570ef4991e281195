import { useRef, useState } from 'react';
import { type GestureResponderEvent, type StyleProp, View, type ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { texts } from '@/language/texts';
import { dirProps } from '@/platform/direction/direction';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { clockText } from './clockText';

export const SKIP_BACK_SECONDS = 10;
export const SKIP_FORWARD_SECONDS = 30;

interface Props {
  /** Both in seconds. */
  current: number;
  total: number;
  onSeek: (seconds: number) => void;
  /** The colours of a podcast's dark panel by default. */
  colors?: SeekBarColors;
  style?: StyleProp<ViewStyle>;
}

export interface SeekBarColors {
  heard: string;
  rest: string;
  knob: string;
}

const STEPS: Record<string, number> = { increment: SKIP_FORWARD_SECONDS, decrement: -SKIP_BACK_SECONDS };

/** Follows the finger, and seeks when that lifts. Time runs to the right in every language. */
export function SeekBar({ current, total, onSeek, colors = ON_DARK, style }: Props) {
  const [barWidth, setBarWidth] = useState(0);
  const [held, setHeld] = useState<number>();
  const canSeek = total > 0 && barWidth > 0;
  const share = held ?? (total > 0 ? Math.min(current / total, 1) : 0);
  const leftEdge = useRef(0);
  // Once the finger has left the bar, Android measures `locationX` in whatever lies under it.
  const shareAt = ({ nativeEvent }: GestureResponderEvent) =>
    Math.min(Math.max((nativeEvent.pageX - leftEdge.current) / barWidth, 0), 1);

  return (
    <View
      {...dirProps('ltr', [styles.area, style])}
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
      onResponderGrant={(event) => {
        leftEdge.current = event.nativeEvent.pageX - event.nativeEvent.locationX;
        setHeld(shareAt(event));
      }}
      onResponderMove={(event) => setHeld(shareAt(event))}
      onResponderTerminate={() => setHeld(undefined)}
      onResponderRelease={(event) => {
        setHeld(undefined);
        onSeek(Math.round(total * shareAt(event)));
      }}
    >
      <View style={styles.drawing}>
        <View style={[styles.line, { flex: share, backgroundColor: colors.heard }]} />
        <View style={[styles.knob, { backgroundColor: colors.knob }]} />
        <View style={[styles.line, { flex: 1 - share, backgroundColor: colors.rest }]} />
      </View>
    </View>
  );
}

const { AUDIO_PROGRESS_COLOR, AUDIO_SEEK_BAR_COLOR } = CurrentTheme.Theme;
const ON_DARK: SeekBarColors = {
  heard: AUDIO_PROGRESS_COLOR,
  rest: AUDIO_SEEK_BAR_COLOR,
  knob: AUDIO_PROGRESS_COLOR,
};

const styles = AppStyleSheet.create({
  area: { height: TOUCH_TARGET, justifyContent: 'center' },
  // A touch is measured from the view that it hits.
  drawing: { flexDirection: 'row', alignItems: 'center', pointerEvents: 'none' },
  line: { height: 4, borderRadius: 2 },
  knob: { width: 14, height: 14, borderRadius: 7 },
});
