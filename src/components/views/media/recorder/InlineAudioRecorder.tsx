import { useEffect, useState } from 'react';
import { Animated, Easing, type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { LottieAnimations } from '@/components/motion/animations';
import { useNativeDriver } from '@/components/motion/viewAnimations';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TOUCH_TARGET } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { Utils } from '@/core/Utils';
import { texts } from '@/language/texts';
import { isRTL } from '@/platform/direction/direction';
import { Lottie } from '@/platform/motion/Lottie';
import { AppImages } from '@/theme/AppImages';
import { visibleAnywhere } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { LONGEST_MESSAGE_SECONDS, type StopRecording, useVoiceMessage } from './useVoiceMessage';

interface Props {
  /** Owners pass true. Otherwise the strip slides in only once the microphone listens. */
  isRecording: boolean;
  /** Called once. The owner then removes the strip. */
  stopRecording: StopRecording;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Takes the place of a composer's input row while a voice message is recorded. */
export function InlineAudioRecorder({ isRecording, stopRecording, containerStyle }: Props) {
  const { secondsLeft, phase, send, cancel } = useVoiceMessage(stopRecording);
  const { width } = useWindowDimensions();
  const slide = useSlideFromEnd(phase === 'starting' ? isRecording : phase !== 'ended', width);
  const usedShare = 1 - secondsLeft / LONGEST_MESSAGE_SECONDS;
  const { common } = texts();

  return (
    <View testID="voiceStrip-clipped" style={[styles.frame, containerStyle]}>
      <Animated.View style={[styles.strip, slide]}>
        {phase === 'kept' ? (
          <Glyph name={AppImages.micSVG} size={24} style={styles.sign} />
        ) : (
          <Lottie source={LottieAnimations.RecordAnimation} autoPlay loop style={styles.sign} />
        )}
        <AppText role="timer" type={TextType.SEMIBOLD} style={styles.time}>
          {Utils.formatToTimeString(secondsLeft * 1000)}
        </AppText>
        <View style={[styles.track, { width: width / 2.5 }]}>
          <View style={[styles.used, { width: `${100 * usedShare}%` }]} />
        </View>
        <View style={styles.buttons}>
          <AppTouchable aria-label={common.cancelText} style={styles.button} onPress={cancel}>
            <Glyph name={AppImages.close} size={18} />
          </AppTouchable>
          <AppTouchable aria-label={common.send} style={styles.button} onPress={send}>
            <Glyph
              name={AppImages.sendSVG}
              size={24}
              color={visibleAnywhere(Theme.PRIMARYCOLOR)}
              directionSense
            />
          </AppTouchable>
        </View>
      </Animated.View>
    </View>
  );
}

function useSlideFromEnd(isIn: boolean, distance: number) {
  const [away] = useState(() => new Animated.Value(1));
  useEffect(() => {
    const easing = Easing.inOut(Easing.ease);
    const slide = Animated.timing(away, { toValue: isIn ? 0 : 1, duration: 300, easing, useNativeDriver });
    slide.start();
    return () => slide.stop();
  }, [away, isIn]);

  const outputRange = [0, isRTL() ? -distance : distance];
  return { transform: [{ translateX: away.interpolate({ inputRange: [0, 1], outputRange }) }] };
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  frame: { overflow: 'hidden' },
  strip: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8 },
  sign: { width: 32, height: 32 },
  time: { fontVariant: ['tabular-nums'] },
  track: { flexShrink: 1, height: 4, marginStart: 4, borderRadius: 2, backgroundColor: Theme.PALEGREY },
  used: { height: 4, borderRadius: 2, backgroundColor: Theme.SUCCESS },
  buttons: { flexDirection: 'row', marginStart: 'auto' },
  button: { width: TOUCH_TARGET, height: TOUCH_TARGET, alignItems: 'center', justifyContent: 'center' },
});
