import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { CarouselConstants } from '@/components/carousel/CarouselConstants';
import { Glyph } from '@/components/images/Glyph';
import { useNativeDriver } from '@/components/motion/viewAnimations';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { useCountdown } from '@/components/timers/useCountdown';
import { HEADER_HEIGHT } from '@/components/views/activities/chrome/ActivityHeader';
import { texts } from '@/language/texts';
import { HEADER_FONT_SCALE } from '@/navigation/headers/HeaderButton';
import { useScreenReader } from '@/platform/device/useScreenReader';
import { AppImages } from '@/theme/AppImages';
import { addAlphaToColor } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

export const TIMER_HEIGHT = 40;

interface Props {
  /** Milliseconds. Only its first value counts. */
  allowedDuration: number;
  /** The bar moves up into the place of a header that has gone. */
  isUnderHeader: boolean;
  /** With the milliseconds left. */
  onTick: (timeLeft: number) => void;
  onTimeUpNotification: () => void;
}

/** The clock of a timed quiz. It turns red for the last fifth of the time that it started with. */
export function QuizCountDownTimer({ allowedDuration, isUnderHeader, onTick, onTimeUpNotification }: Props) {
  const [countDownDuration] = useState(allowedDuration);
  const { remainingDuration, colorThresholdToDuration } = useCountdown({
    countDownDuration,
    onTick,
    onCountDownComplete: onTimeUpNotification,
  });

  const { top, left, right } = useSafeAreaInsets();
  // The header never goes while a screen reader is on.
  const translateY = useSlide(useScreenReader() || isUnderHeader ? HEADER_HEIGHT : 0);
  const color = remainingDuration <= colorThresholdToDuration ? Theme.ALERT : Theme.SUCCESS;
  const tint = { backgroundColor: addAlphaToColor(color, 0.14), borderBottomColor: color };

  return (
    <Animated.View role="timer" style={[styles.bar, { top, transform: [{ translateY }] }]}>
      <View testID="quizClock" style={[styles.row, tint, { paddingHorizontal: Math.max(left, right) + 20 }]}>
        <Glyph name={AppImages.time2SVG} size={16} color={color} />
        <AppText
          type={TextType.SSEMIBOLD}
          numberOfLines={1}
          maxFontSizeMultiplier={HEADER_FONT_SCALE}
          style={[styles.label, { color }]}
        >
          {texts().activity.quiz.countdownTime}
        </AppText>
        <AppText
          type={TextType.MBOLD}
          maxFontSizeMultiplier={HEADER_FONT_SCALE}
          style={[styles.time, { color }]}
        >
          {clockText(remainingDuration)}
        </AppText>
      </View>
    </Animated.View>
  );
}

/** Minutes and seconds; two hours read 120:00. */
export function clockText(milliseconds: number) {
  const seconds = Math.round(milliseconds / 1000);
  return [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, '0')).join(':');
}

function useSlide(toValue: number) {
  const [offset] = useState(() => new Animated.Value(toValue));
  useEffect(() => {
    const slide = Animated.timing(offset, {
      toValue,
      duration: CarouselConstants.ANIMATION_DURATION,
      useNativeDriver,
    });
    slide.start();
    return () => slide.stop();
  }, [offset, toValue]);
  return offset;
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  bar: {
    ...CommonStyles.shadowView,
    position: 'absolute',
    start: 0,
    end: 0,
    zIndex: 1,
    pointerEvents: 'none',
    backgroundColor: Theme.WHITE,
  },
  row: { height: TIMER_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 8, borderBottomWidth: 1 },
  label: { flexShrink: 1 },
  time: { fontVariant: ['tabular-nums'] },
});
