import { useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { adjustable } from '@/components/touch/adjustable';
import { SlidingBar } from '@/components/touch/SlidingBar';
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

/** Follows the finger, and seeks when that lifts. Time runs to the right in every language. */
export function SeekBar({ current, total, onSeek, colors = ON_DARK, style }: Props) {
  const [barWidth, setBarWidth] = useState(0);
  const [held, setHeld] = useState<number>();
  const canSeek = total > 0 && barWidth > 0;
  const share = held ?? (total > 0 ? Math.min(current / total, 1) : 0);
  const shareAt = (x: number) => Math.min(Math.max(x / barWidth, 0), 1);

  return (
    <SlidingBar
      {...dirProps('ltr', [styles.area, style])}
      testID="audioSeekBar"
      {...adjustable({
        label: texts().video.position,
        to: total,
        at: current,
        place: clockText(current),
        onStep: (direction) => onSeek(current + (direction > 0 ? SKIP_FORWARD_SECONDS : -SKIP_BACK_SECONDS)),
      })}
      onLayout={({ nativeEvent }) => setBarWidth(nativeEvent.layout.width)}
      onDrag={(x) => setHeld(canSeek && x !== undefined ? shareAt(x) : undefined)}
      onChoose={(x) => canSeek && onSeek(Math.round(total * shareAt(x)))}
    >
      <View style={styles.drawing}>
        <View style={[styles.line, { flex: share, backgroundColor: colors.heard }]} />
        <View style={[styles.knob, { backgroundColor: colors.knob }]} />
        <View style={[styles.line, { flex: 1 - share, backgroundColor: colors.rest }]} />
      </View>
    </SlidingBar>
  );
}

const { AUDIO_PROGRESS_COLOR, AUDIO_SEEK_BAR_COLOR } = CurrentTheme.Theme;
const ON_DARK: SeekBarColors = {
  heard: AUDIO_PROGRESS_COLOR,
  rest: AUDIO_SEEK_BAR_COLOR,
  knob: AUDIO_PROGRESS_COLOR,
};

const styles = AppStyleSheet.create({
  area: { height: TOUCH_TARGET },
  drawing: { flexDirection: 'row', alignItems: 'center' },
  line: { height: 4, borderRadius: 2 },
  knob: { width: 14, height: 14, borderRadius: 7 },
});
