import { StyleSheet, View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppLoader } from '@/components/motion/AppLoader';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable, type AppTouchableProps } from '@/components/touch/AppTouchable';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { Playback } from './usePlayback';
import type { VideoPlayerProps } from './VideoPlayerProps';

const PLAY_GLYPH_SIZE = 40;
const PLAY_BUTTON_SIZE = 80;

interface Props {
  player: VideoPlayerProps;
  playback: Playback;
}

/** What lies over the picture: the shade with its loader or play sign, and the one thing that can be pressed. */
export function VideoControls({ player, playback }: Props) {
  const { isBuffering, isPlaying, hasFailed } = playback;
  const showsPlaySign = !isBuffering && !isPlaying && !player.hideControls;
  const showsFailure = hasFailed && showsPlaySign && !player.showOnlyView;
  const touch = touchOf(player, playback);

  return (
    <View style={[styles.layer, (isBuffering || showsPlaySign) && styles.shade]}>
      {isBuffering && <AppLoader color={CurrentTheme.Theme.WHITE} style={styles.loader} />}
      {showsFailure && (
        <AppText role="alert" type={TextType.SEMIBOLD} numberOfLines={2} style={styles.words}>
          {texts().video.unableToLoadVideo}
        </AppText>
      )}
      {showsPlaySign && (
        <Glyph
          testID="playSign"
          name={AppImages.videoPlay}
          size={PLAY_GLYPH_SIZE}
          color={CurrentTheme.Theme.WHITE}
        />
      )}
      {showsFailure && touch && (
        <AppText aria-hidden type={TextType.SSEMIBOLD} numberOfLines={1} style={styles.words}>
          {texts().common.tryAgainText}
        </AppText>
      )}
      {/* One element for playing and pausing, so that a keyboard or a screen reader keeps its place. */}
      {touch && <AppTouchable style={StyleSheet.absoluteFill} {...touch} />}
    </View>
  );
}

function touchOf(player: VideoPlayerProps, playback: Playback): AppTouchableProps | undefined {
  const { disabled, hideControls } = player;
  const { isBuffering, isPlaying, hasFailed, toggle } = playback;
  const { video, common } = texts();
  const startLabel = hasFailed ? common.tryAgainText : video.play;
  const label = isPlaying ? video.pause : startLabel;

  if (player.showOnlyView) {
    if (disabled) return undefined;
    return {
      'aria-label': video.openVideo,
      onPress: () => player.onViewPress?.(),
      onLongPress: () => player.onLongPress?.(),
    };
  }

  if (player.showMinimalControls) {
    const isOutOfReach = hideControls ? hasFailed : isPlaying && !isBuffering;
    return disabled || isOutOfReach ? undefined : { 'aria-label': label, onPress: toggle };
  }

  if (hideControls || isBuffering) return undefined;
  return {
    'aria-label': label,
    ...(isPlaying && { noFeedback: true }),
    ...(!isPlaying && !hasFailed && { borderLessRipple: true, style: styles.playButton }),
    onPress() {
      const playsNow = toggle();
      player.onVideoPlayPauseStateChange?.(!playsNow);
    },
  };
}

const styles = AppStyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 4 },
  words: { paddingHorizontal: 16, textAlign: 'center', color: CurrentTheme.Theme.WHITE },
  shade: { backgroundColor: addAlphaToColor(CurrentTheme.Theme.BLACK, 0.5) },
  loader: { backgroundColor: CurrentTheme.Theme.TRANSPARENT },
  playButton: {
    position: 'absolute',
    width: PLAY_BUTTON_SIZE,
    height: PLAY_BUTTON_SIZE,
    borderRadius: PLAY_BUTTON_SIZE / 2,
  },
});
