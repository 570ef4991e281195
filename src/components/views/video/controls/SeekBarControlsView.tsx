import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppView } from '@/components/motion/AppView';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { hitSlopFor } from '@/components/touch/hitSlopFor';
import type { InteractiveVideoModel } from '@/components/views/video/model/InteractiveVideoModel';
import type { VideoUsageAnalyticsModel } from '@/components/views/video/model/VideoUsageAnalyticsModel';
import type { PictureBox } from '@/components/views/video/player/usePictureBox';
import type { ViewingState } from '@/components/views/video/player/ViewingState';
import { stringTemplateParser } from '@/language/templates';
import { texts } from '@/language/texts';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { clockText } from './clockText';
import { SEEK_BAR } from './controlConstants';
import { percentOf } from './percentOf';
import { PlaybackIndicator } from './PlaybackIndicator';
import { SeekHandle } from './SeekHandle';
import { VideoQuestionMarkerView } from './VideoQuestionMarkerView';

interface Props {
  activityDetails: InteractiveVideoModel;
  state: ViewingState;
  usageAnalyticsModel: VideoUsageAnalyticsModel;
  picture: PictureBox;
  onSeekBarGrabbed: () => void;
  onSeekBarSeeked: (seconds: number) => void;
}

const { MARGIN_HORIZONTAL, TRACK_HEIGHT, HIT_SLOP_HEIGHT, BOTTOM, APPEAR_ANIMATION } = SEEK_BAR;
const ALL_WATCHED = [{ start: 0, end: 100 }];

/** Where the media is, what has been loaded and watched, and where its questions stand. */
export function SeekBarControlsView({
  activityDetails,
  state,
  usageAnalyticsModel: usage,
  picture,
  ...touch
}: Props) {
  const { currentTime, totalDuration, bufferedDuration = 0 } = state;
  const { isComplete } = activityDetails;
  const insets = useSafeAreaInsets();
  const bottom = insets.bottom + BOTTOM;
  const furthest = Math.max(currentTime, usage.getMaxViewedPoint() / 1000);

  return (
    <AppView
      animate
      animation="fadeIn"
      duration={APPEAR_ANIMATION}
      style={[styles.bar, { bottom, marginHorizontal: Math.max(insets.left, insets.right) }]}
    >
      <View style={styles.middle}>
        <View style={styles.track}>
          <View style={[styles.buffered, { width: percentOf(bufferedDuration, totalDuration) }]} />
          <View style={[styles.reached, { width: percentOf(furthest, totalDuration) }]} />
          <PlaybackIndicator
            playbackData={isComplete ? ALL_WATCHED : usage.getPlaybackAnalytics()}
            playbackDuration={isComplete ? 100 : usage.getPlaybackDuration()}
          />
          <VideoQuestionMarkerView
            activityDetails={activityDetails}
            submittedCorrectAnswerQuestionIds={state.submittedCorrectAnswerQuestionIds}
            totalDuration={totalDuration}
          />
        </View>
        <SeekHandle currentTime={currentTime} totalDuration={totalDuration} {...touch} />
      </View>
      <TimeLabel state={state} isOnPicture={picture.margin < bottom + HIT_SLOP_HEIGHT / 2} />
    </AppView>
  );
}

function TimeLabel({ state, isOnPicture }: { state: ViewingState; isOnPicture: boolean }) {
  const { currentTime, totalDuration } = state;
  const [showsRemaining, setShowsRemaining] = useState(true);
  const elapsed = Math.max(0, Math.min(currentTime, totalDuration));
  const time = clockText(showsRemaining ? totalDuration - elapsed : elapsed);
  const { remainingTime, elapsedTime } = texts().video;

  return (
    <AppTouchable
      touchableNeutral
      testID="videoTime"
      aria-label={stringTemplateParser(showsRemaining ? remainingTime : elapsedTime, {
        time,
      })}
      hitSlop={hitSlopFor(MARGIN_HORIZONTAL, HIT_SLOP_HEIGHT)}
      style={styles.label}
      onPress={() => setShowsRemaining(!showsRemaining)}
    >
      <AppText
        type={TextType.SSEMIBOLD}
        allowFontScaling={false}
        numberOfLines={1}
        style={[styles.time, isOnPicture && styles.onPicture]}
      >
        {showsRemaining ? `-${time}` : time}
      </AppText>
    </AppTouchable>
  );
}

const { Theme } = CurrentTheme;
const layer = { position: 'absolute', start: 0, height: TRACK_HEIGHT } as const;

const styles = StyleSheet.create({
  bar: { position: 'absolute', start: 0, end: 0, height: HIT_SLOP_HEIGHT, pointerEvents: 'box-none' },
  middle: { flex: 1, justifyContent: 'center', marginHorizontal: MARGIN_HORIZONTAL },
  track: { height: TRACK_HEIGHT, backgroundColor: Theme.GREY9, pointerEvents: 'none' },
  buffered: { ...layer, backgroundColor: Theme.GREY },
  reached: { ...layer, backgroundColor: addAlphaToColor(Theme.SUCCESS, 0.3) },
  label: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    end: 0,
    minWidth: MARGIN_HORIZONTAL - SEEK_BAR.THUMB_SIZE / 2,
    paddingEnd: 14,
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  time: { fontVariant: ['tabular-nums'], writingDirection: 'ltr', color: Theme.TEXTCOLOR },
  onPicture: { color: Theme.WHITE },
});
