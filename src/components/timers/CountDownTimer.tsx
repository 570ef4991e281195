import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { Utils } from '@/core/Utils';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { type CountdownOptions, useCountdown } from './useCountdown';

interface Props extends CountdownOptions {
  /** The text takes the alert colour once the time is running out. */
  canEnableColorThreshold?: boolean;
  textType?: TextType;
  /** Stands right after the time. */
  appendText?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** Its colour wins over the timer's own. */
  texStyle?: StyleProp<TextStyle>;
}

/** A count-down as "mm:ss". */
export function CountDownTimer({
  canEnableColorThreshold = true,
  textType = TextType.SBOLD,
  appendText = '',
  containerStyle,
  texStyle,
  ...options
}: Props) {
  const { remainingDuration, colorThresholdToDuration } = useCountdown(options);
  const isRunningOut = canEnableColorThreshold && remainingDuration <= colorThresholdToDuration;

  return (
    <View role="timer" style={[styles.box, containerStyle]}>
      <AppText
        type={textType}
        numberOfLines={1}
        style={[styles.time, isRunningOut ? CommonStyles.alertColor : CommonStyles.successColor, texStyle]}
      >
        {Utils.formatToTimeString(remainingDuration) + appendText}
      </AppText>
    </View>
  );
}

const styles = AppStyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  // Digits of one width keep the text from trembling.
  time: { fontVariant: ['tabular-nums'] },
});
