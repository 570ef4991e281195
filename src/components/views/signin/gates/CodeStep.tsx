import { Keyboard, View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { CodeInput } from '@/components/codeInput/CodeInput';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TextType } from '@/components/text/AppText';
import { CountDownTimer } from '@/components/timers/CountDownTimer';
import { CodePage } from '@/components/views/signin/codes/CodePage';
import { LoginLink } from '@/components/views/signin/form/LoginLink';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { texts } from '@/language/texts';
import { visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { ErrorLine } from './ErrorLine';
import type { MobileCheck } from './useMobileCheck';

const RESEND_WAIT_MS = 60_000;

export function CodeStep({ check }: { check: MobileCheck }) {
  const { OTP, OTPError, isVerifyingOTP, canEnableResendOTP } = check;
  const { otpLength } = ApplicationConfiguration;
  const { login } = texts();
  // English in every language.
  const message = `Enter your OTP sent to your registered mobile number (+${check.mobileNumber})`;

  function type(code: string) {
    check.typeCode(code);
    if (code.length === otpLength) Keyboard.dismiss();
  }

  return (
    <CodePage title={login.enterOtp} message={message}>
      <CodeInput
        autoFocus
        testID="code"
        label={login.oneTimePasswordText}
        length={otpLength}
        value={OTP}
        onChange={type}
        readOnly={isVerifyingOTP}
        isWrong={!!OTPError && !OTP}
      />
      <View style={styles.resend}>
        {!canEnableResendOTP && (
          <CountDownTimer
            countDownDuration={RESEND_WAIT_MS}
            canEnableColorThreshold={false}
            texStyle={{ color: visibleOn(CurrentTheme.Theme.BACKGROUNDCOLOR, CurrentTheme.Theme.SUCCESS) }}
            onCountDownComplete={check.allowResend}
          />
        )}
        <LoginLink
          title={login.resendOtp}
          disabled={!canEnableResendOTP}
          look={{ type: TextType.BOLD, text: !canEnableResendOTP && styles.waiting }}
          onPress={check.resend}
        />
      </View>
      <ErrorLine message={OTPError?.message} />
      <AppButton
        buttonNeutral
        title={login.verifyOtp}
        textType={TextType.BOLD}
        disabled={OTP.length < otpLength}
        showSpinner={isVerifyingOTP}
        onPress={check.verify}
      />
    </CodePage>
  );
}

const styles = AppStyleSheet.create({
  resend: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  waiting: { opacity: 0.5 },
});
