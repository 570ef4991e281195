import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { Glyph } from '@/components/images/Glyph';
import { AppLoader } from '@/components/motion/AppLoader';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { brandOn, readableOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { FaceCaptureStep, type useFaceCapture } from './useFaceCapture';

type Props = Pick<
  ReturnType<typeof useFaceCapture>,
  'step' | 'isReady' | 'errorText' | 'take' | 'submit' | 'startAnew'
>;

/** What can be done with the photo, step by step. */
export function FaceCaptureControls({ step, isReady, errorText, take, submit, startAnew }: Props) {
  const { common, activity } = texts();
  const { faceCapture } = activity.quiz;
  const bold = { buttonNeutral: true, textType: TextType.BOLD };
  const plain = { ...bold, containerStyle: styles.plain, textStyle: styles.plainText, onPress: startAnew };

  switch (step) {
    case FaceCaptureStep.CAPTURING:
      return (
        <>
          <AppButton
            {...bold}
            title={common.capture}
            disabled={!isReady}
            containerStyle={styles.button}
            onPress={take}
          />
          <Message
            text={faceCapture.captureInfo}
            color={Theme.PROCTORED_COLOR_TWO}
            glyphColor={Theme.PROCTORED_COLOR_ONE}
          />
        </>
      );
    case FaceCaptureStep.CAPTURED:
      return (
        <View style={styles.pair}>
          <AppButton {...bold} title={common.submit} containerStyle={styles.button} onPress={submit} />
          <AppButton {...plain} title={common.reTake} />
        </View>
      );
    case FaceCaptureStep.VALIDATING:
      return (
        <AppLoader
          color={brandOn(Theme.BLACK)}
          text={faceCapture.analyzing}
          textStyle={styles.white}
          style={styles.loader}
        />
      );
    default:
      return (
        <>
          <AppButton {...plain} title={common.retryText} />
          {!!errorText && <Message text={errorText} color={Theme.ALERT} />}
        </>
      );
  }
}

function Message({ text, color, glyphColor }: { text: string; color: string; glyphColor?: string }) {
  const textColor = readableOn(color);
  return (
    <View style={[styles.message, { backgroundColor: color }]}>
      <Glyph name={AppImages.information} size={20} color={glyphColor ?? textColor} />
      <AppText role="alert" type={TextType.SNORMAL} style={[CommonStyles.flex, { color: textColor }]}>
        {text}
      </AppText>
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  pair: { flexDirection: 'row', gap: 16 },
  button: { minWidth: 100 },
  plain: { minWidth: 100, backgroundColor: Theme.WHITE },
  plainText: { color: brandOn(Theme.WHITE) },
  white: { color: Theme.WHITE },
  loader: { backgroundColor: Theme.TRANSPARENT },
  message: {
    width: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderRadius: 4,
  },
});
