import { StyleSheet } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  isPlaying: boolean;
  glyphSize: number;
  onPress?: () => void;
  onLongPress?: () => void;
}

const { Theme } = CurrentTheme;

/** While the video plays, a screen reader finds the pause button instead. */
const UNANNOUNCED = {
  accessible: false,
  importantForAccessibility: 'no',
  role: 'none',
  tabIndex: -1,
} as const;

/** Takes the taps on a whole video, and veils one that rests with the play sign. */
export function VideoTouchArea({ isPlaying, glyphSize, ...touch }: Props) {
  return (
    <AppTouchable
      noFeedback
      testID="videoTouchArea"
      {...touch}
      aria-label={texts().video.play}
      {...(isPlaying && UNANNOUNCED)}
      style={[styles.area, !isPlaying && styles.veil]}
    >
      {!isPlaying && <Glyph name={AppImages.videoPlay} size={glyphSize} color={Theme.WHITE} />}
    </AppTouchable>
  );
}

const styles = AppStyleSheet.create({
  area: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  veil: { backgroundColor: addAlphaToColor(Theme.BLACK, 0.5) },
});
