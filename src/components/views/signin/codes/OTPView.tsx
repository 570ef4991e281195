import { useState } from 'react';
import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { CodeInput } from '@/components/codeInput/CodeInput';
import { AppLoader } from '@/components/motion/AppLoader';
import { useSecureWindow } from '@/components/secureWindow/useSecureWindow';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { HeaderBackButton } from '@/navigation/headers/HeaderButton';
import { ScreenHeader } from '@/navigation/ScreenHeader';
import type { ScreenProps } from '@/navigation/slots';
import { useBack } from '@/platform/back/useBack';

import { CodePage } from './CodePage';
import { ResendLine } from './ResendLine';
import { useSecondFactor } from './useSecondFactor';

/** The second factor of a sign-in or a recovery. Every way out replaces the screen. */
export function OTPView(props: ScreenProps<'OtpView'>) {
  const { step, config, token, wrongCode, verify, goBack } = useSecondFactor(props);
  const [code, setCode] = useState('');
  const { login, loadingMask } = texts();
  useSecureWindow(RouteNames.OTP_VIEW);
  useBack(() => {
    goBack();
    return true;
  });

  return (
    <View testID="second-factor" style={[CommonStyles.flex, CommonStyles.bgColor]}>
      <ScreenHeader
        title={login.otpVerification}
        start={<HeaderBackButton disabled={step === 'verifying'} onPress={goBack} />}
      />
      {step === 'sending' ? (
        <AppLoader text={loadingMask.sendingOtp} />
      ) : (
        <CodePage title={login.enterOtp} message={login.otpMessage}>
          <AppText aria-hidden type={TextType.SEMIBOLD} style={styles.label}>
            {login.oneTimePasswordText}
          </AppText>
          <CodeInput
            autoFocus
            testID="code"
            label={login.oneTimePasswordText}
            length={config.otpLength}
            isNumeric={config.isNumericOnly}
            value={code}
            onChange={setCode}
            onSubmit={() => verify(code)}
            readOnly={step === 'verifying'}
            isWrong={code === wrongCode}
          />
          <ResendLine
            token={token}
            intervalSecs={config.resendOtpIntervalSecs}
            allowedCount={config.allowedResendCount}
          />
          <AppButton
            buttonNeutral
            title={login.verifyOtp}
            textType={TextType.BOLD}
            disabled={!code}
            showSpinner={step === 'verifying'}
            onPress={() => verify(code)}
          />
        </CodePage>
      )}
    </View>
  );
}

const styles = AppStyleSheet.create({
  label: { textAlign: 'center' },
});
