import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { LottieAnimations } from '@/components/motion/animations';
import { AppStatusBar, BarStyle } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import type { VideoPlayerHandle } from '@/components/video/VideoPlayerProps';
import { VideoPlayerView } from '@/components/video/VideoPlayerView';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { texts } from '@/language/texts';
import type { ScreenProps } from '@/navigation/slots';
import { Lottie } from '@/platform/motion/Lottie';
import type { LottieHandle } from '@/platform/motion/LottieProps';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ActivityRowItem } from './ActivityRowItem';
import type { ActivityThemesViewParams } from './ActivityThemesViewParams';

/** After the last activity only the clip's end leads on: one that never loads, or stalls, must not hold the learner. */
const LONGEST_DELAY_MS = 10_000;

/** The short celebration between two activities of a module that has a theme. */
export function ActivityThemesCompletionView({ navigation, route }: ScreenProps<'ActivityThemesView'>) {
  const params: Partial<ActivityThemesViewParams> = route.params ?? {};
  const { videoUrl, nextActivity, hasNextActivity = false, canLearnerAccessNextActivity = false } = params;
  const { width, height } = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const clip = useRef<VideoPlayerHandle>(null);
  const confetti = useRef<LottieHandle>(null);
  const hasMovedOn = useRef(false);
  const isFocused = useIsFocused();
  const [clipSeconds, setClipSeconds] = useState(0);
  const duration = 1000 * Math.ceil(clipSeconds);

  const moveOn = useLatestCallback(() => {
    // Moving on closes whichever screen is on top: not the list, once Android's back button has closed this one.
    if (hasMovedOn.current || !navigation.isFocused()) return;
    hasMovedOn.current = true;
    clip.current?.stopPlaying();
    confetti.current?.pause();
    params.onNavigateToNextActivity?.();
  });

  // Anew after a look at another screen: by then the clip may have ended.
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(moveOn, videoUrl ? duration + LONGEST_DELAY_MS : 0);
    return () => clearTimeout(timer);
  }, [isFocused, duration, videoUrl, moveOn]);

  useEffect(() => {
    if (duration > 0) confetti.current?.play();
  }, [duration]);

  const { activity, module } = texts();
  const side = width > height ? height - 50 : width;

  return (
    <View style={[styles.page, { paddingTop: insets.top + 16, paddingBottom: insets.bottom + 16 }]}>
      <AppStatusBar barStyle={BarStyle.DARK} androidBgColor={Theme.WHITE} />
      <AppText role="heading" type={TextType.LBOLD} style={styles.heading}>
        {activity.congratulationsText}
      </AppText>
      <AppText type={TextType.BOLD} style={styles.message}>
        {params.isModuleCompleted ? module.youCompletedTheModule : module.youCompletedTheActivity}
      </AppText>
      <View aria-hidden style={[styles.clip, { width: side, height: side }]}>
        {videoUrl ? (
          <VideoPlayerView
            ref={clip}
            url={videoUrl}
            autoPlay
            hideControls
            onLoad={(event) => setClipSeconds(event.duration)}
            onEnd={moveOn}
            onError={moveOn}
          />
        ) : null}
      </View>
      {!params.canShowDoneButton && nextActivity ? (
        <View style={styles.next}>
          <ActivityRowItem
            activity={nextActivity}
            swiperViewIndex={params.swiperViewIndex}
            isFromCompletionScreen
            canLearnerAccessActivity={canLearnerAccessNextActivity}
            canTriggerLoadAnimation={hasNextActivity && canLearnerAccessNextActivity && duration > 0}
            animationDuration={duration}
            isCompleted={false}
            isInProgress={false}
            onPress={moveOn}
          />
        </View>
      ) : null}
      <Lottie
        ref={confetti}
        source={LottieAnimations.ConfettiAnimation}
        duration={duration}
        resizeMode="cover"
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: Theme.WHITE },
  heading: { paddingHorizontal: 16, textAlign: 'center', color: brandOn(Theme.WHITE) },
  message: { marginTop: 10, paddingHorizontal: 16, textAlign: 'center', color: Theme.TEXTCOLOR },
  // It gives way, so that the words and the next activity show in a low window too.
  clip: { flexShrink: 1, marginTop: 30, pointerEvents: 'none' },
  next: { ...CommonStyles.readingColumn, marginTop: 30, paddingHorizontal: 15 },
});
