import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { LottieAnimations } from '@/components/motion/animations';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { texts } from '@/language/texts';
import type { ScreenProps } from '@/navigation/slots';
import { Lottie } from '@/platform/motion/Lottie';

const SHOWN_FOR_MS = 3000;

/** Confirms the code that opens a session, and leads on by itself. */
export function OTPVerificationSuccess({ route }: ScreenProps<'OJT_VERIFICATION_SUCCESS_VIEW'>) {
  const { onAnimationComplete } = route.params;
  const size = useWindowDimensions().width / 3;
  const isInFront = useIsFocused();

  // What leads on replaces the screen in front, which must be this one.
  useEffect(() => {
    if (!isInFront) return;
    const timer = setTimeout(onAnimationComplete, SHOWN_FOR_MS);
    return () => clearTimeout(timer);
  }, [isInFront, onAnimationComplete]);

  return (
    <SafeAreaView style={[CommonStyles.centered, CommonStyles.bgColor, styles.page]}>
      <Lottie
        source={LottieAnimations.OtpVerificationSuccessAnimation}
        autoPlay
        loop
        style={{ width: size, height: size }}
      />
      <AppText role="heading" type={TextType.LBOLD} style={styles.words}>
        {texts().ojt.successfullyVerified}
      </AppText>
      <AppText style={styles.words}>{texts().ojt.redirectToOjtSession}</AppText>
    </SafeAreaView>
  );
}

const styles = AppStyleSheet.create({ page: { gap: 8, padding: 16 }, words: { textAlign: 'center' } });
