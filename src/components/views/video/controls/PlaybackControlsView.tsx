import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Glyph } from '@/components/images/Glyph';
import { AppLoader } from '@/components/motion/AppLoader';
import { AppView } from '@/components/motion/AppView';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { type PictureBox, pictureStyle, useHintTop } from '@/components/views/video/player/usePictureBox';
import type { ViewingState } from '@/components/views/video/player/ViewingState';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { SEEK_BAR, VIDEO_ALL_CONTROLS } from './controlConstants';
import { SkipZone } from './SkipZone';
import { useDoubleTapSkip } from './useDoubleTapSkip';

interface Props {
  state: ViewingState;
  isBuffering: boolean;
  isLandscape: boolean;
  picture: PictureBox;
  onPlayPauseChange: () => void;
  onFullScreenChange: () => void;
  onSkipBegun: () => void;
  onSkip: (seconds: number) => void;
  onSingleTap: () => void;
}

const { BUTTON_CONTAINER } = VIDEO_ALL_CONTROLS;

/** What lies on the dimmed picture: play, the two skip zones with their hint, and full screen. */
export function PlaybackControlsView(props: Props) {
  const { state, isBuffering, isLandscape, picture } = props;
  const { pendingSeconds, onTap } = useDoubleTapSkip(props);
  const insets = useSafeAreaInsets();
  const zoneWidth = useWindowDimensions().width / 2 - BUTTON_CONTAINER * (isLandscape ? 2 : 1);
  const zone = { width: zoneWidth, pendingSeconds, onTap };
  const isEnded = state.phase === 'ended';
  const { video, activity } = texts();

  const hintTop = useHintTop(picture) - picture.margin;
  // A picture that reaches under the seek bar has its button further in.
  const cornerBottom = Math.max(
    0,
    insets.bottom + SEEK_BAR.BOTTOM + SEEK_BAR.HIT_SLOP_HEIGHT - picture.margin,
  );
  const cornerEnd = cornerBottom > 0 ? 10 + Math.max(insets.left, insets.right) : 0;

  return (
    <View style={[styles.shade, pictureStyle(picture)]}>
      {state.isVideoLoaded && (
        <>
          <SkipZone direction={-1} {...zone} />
          {!isEnded && <SkipZone direction={1} {...zone} />}
          <View style={[styles.hint, { top: hintTop }]}>
            <AppText type={TextType.SNORMAL} maxFontSizeMultiplier={1.3} style={styles.hintText}>
              {isEnded ? video.doubleTapLeftInfo : video.doubleTapInfo}
            </AppText>
          </View>
          <AppTouchable
            borderLessRipple
            aria-label={isLandscape ? video.exitFullScreen : activity.fullScreen}
            style={[styles.button, styles.corner, { bottom: cornerBottom, end: cornerEnd }]}
            onPress={() => props.onFullScreenChange()}
          >
            <Glyph
              name={isLandscape ? AppImages.minimizeScreen : AppImages.maximiseScreen}
              size={20}
              color={WHITE}
            />
          </AppTouchable>
        </>
      )}
      {isBuffering ? (
        <AppLoader color={WHITE} style={styles.loader} />
      ) : (
        <PlayControl phase={state.phase} onPress={props.onPlayPauseChange} />
      )}
    </View>
  );
}

function PlayControl({ phase, onPress }: { phase: ViewingState['phase']; onPress: () => void }) {
  const { label, glyph } = playSignOf(phase);
  return (
    <AppTouchable borderLessRipple aria-label={label} style={styles.button} onPress={onPress}>
      <AppView key={glyph} animate animation="fadeIn" duration={350}>
        <Glyph name={glyph} size={40} color={WHITE} />
      </AppView>
    </AppTouchable>
  );
}

function playSignOf(phase: ViewingState['phase']) {
  const { video } = texts();
  if (phase === 'ended') return { label: video.replay, glyph: AppImages.videoReplay };
  if (phase === 'playing') return { label: video.pause, glyph: AppImages.pauseSVG };
  return { label: video.play, glyph: AppImages.videoPlay };
}

const { WHITE, BLACK, TRANSPARENT } = CurrentTheme.Theme;
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  shade: { ...centred, backgroundColor: addAlphaToColor(BLACK, 0.5), pointerEvents: 'box-none' },
  hint: { position: 'absolute', start: 16, end: 16, pointerEvents: 'none' },
  hintText: { textAlign: 'center', color: WHITE },
  button: { ...centred, width: BUTTON_CONTAINER, height: BUTTON_CONTAINER },
  corner: { position: 'absolute' },
  loader: { flexGrow: 0, backgroundColor: TRANSPARENT, pointerEvents: 'none' },
});
