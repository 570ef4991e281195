import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, View } from 'react-native';

import { noFocusRing } from '@/components/styles/CommonStyles';
import { runTiming } from '@/components/views/activities/carousel/runTiming';
import type { InteractiveVideoModel } from '@/components/views/video/model/InteractiveVideoModel';
import type { PictureBox } from '@/components/views/video/player/usePictureBox';
import type { Viewing } from '@/components/views/video/player/Viewing';
import type { ViewingState } from '@/components/views/video/player/ViewingState';
import { texts } from '@/language/texts';
import { dirProps } from '@/platform/direction/direction';
import { inert } from '@/platform/focus/inert';

import { VIDEO_ALL_CONTROLS } from './controlConstants';
import { PlaybackControlsView } from './PlaybackControlsView';
import { SeekBarControlsView } from './SeekBarControlsView';
import { useOverlayVisibility } from './useOverlayVisibility';

interface Props {
  activityDetails: InteractiveVideoModel;
  viewing: Viewing;
  state: ViewingState;
  isBuffering: boolean;
  isLandscape: boolean;
  picture: PictureBox;
  onFullScreenChange: () => void;
  /** A stable function. */
  toChangeHeaderFooterOpacity: (isVisible: boolean) => void;
}

const { SHOW_OVERLAY_DURATION, HIDE_OVERLAY_DURATION } = VIDEO_ALL_CONTROLS;

/** The controls over the picture, which a tap shows and hides. They don't turn with the language. */
export function VideoOverlayView({
  activityDetails,
  viewing,
  toChangeHeaderFooterOpacity,
  ...controls
}: Props) {
  const { state, picture } = controls;
  const { isShowing, toggle, keep, hideSoon } = useOverlayVisibility(state);
  const [opacity] = useState(() => new Animated.Value(1));

  useEffect(() => {
    runTiming(opacity, isShowing ? 1 : 0, isShowing ? SHOW_OVERLAY_DURATION : HIDE_OVERLAY_DURATION);
    toChangeHeaderFooterOpacity(isShowing);
  }, [isShowing, opacity, toChangeHeaderFooterOpacity]);

  return (
    <View {...dirProps('ltr', StyleSheet.absoluteFill)} {...inert(!!state.question)}>
      <Pressable
        testID="videoOverlay"
        role="button"
        aria-label={isShowing ? texts().video.hideControls : texts().video.showControls}
        style={styles.ground}
        onPress={toggle}
      />
      <Animated.View
        {...(!isShowing && inert(true))}
        style={[styles.controls, isShowing ? styles.inReach : styles.outOfReach, { opacity }]}
      >
        <PlaybackControlsView
          {...controls}
          onPlayPauseChange={() => {
            if (state.phase === 'paused') hideSoon();
            else keep();
            viewing.onPlayPauseChange();
          }}
          onSkipBegun={() => {
            keep();
            viewing.pause();
          }}
          onSkip={viewing.skip}
          onSingleTap={toggle}
        />
        {state.isVideoLoaded && (
          <SeekBarControlsView
            activityDetails={activityDetails}
            state={state}
            usageAnalyticsModel={viewing.usage}
            picture={picture}
            onSeekBarGrabbed={viewing.pause}
            onSeekBarSeeked={viewing.requestSeek}
          />
        )}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { ...StyleSheet.absoluteFill, ...noFocusRing, cursor: 'auto' },
  controls: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  inReach: { pointerEvents: 'box-none' },
  outOfReach: { pointerEvents: 'none' },
});
