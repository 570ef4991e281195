import { View } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { CodePage } from '@/components/views/signin/codes/CodePage';
import { useLogOut } from '@/components/views/signin/engine/useLogOut';
import { LoginField } from '@/components/views/signin/form/LoginField';
import { LoginLink } from '@/components/views/signin/form/LoginLink';
import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { texts } from '@/language/texts';
import { isRTL } from '@/platform/direction/direction';

import { ErrorLine } from './ErrorLine';
import { NUMBER_LENGTH, type MobileCheck } from './useMobileCheck';

export function NumberStep({ check }: { check: MobileCheck }) {
  const { isLoggingOut, proceedLogout } = useLogOut();
  const { login, common, drawer } = texts();
  return (
    <CodePage title={login.enterMobileNumber} message={login.otpVerificationText}>
      <View style={styles.field}>
        <LoginField
          autoFocus
          testID="mobile-number"
          title={login.enterMobileNumber}
          look={{
            title: styles.noTitle,
            box: styles.box,
            input: styles.input,
            inputType: TextType.LSEMIBOLD,
          }}
          value={check.mobileNumber}
          onChangeText={check.typeNumber}
          readOnly={check.isSendingOTP}
          // So that all its digits can be seen.
          maxFontSizeMultiplier={1.5}
          inputMode="numeric"
          autoComplete="tel"
          contextMenuHidden={false}
          enterKeyHint="send"
          onSubmitEditing={check.send}
        >
          <AppText type={TextType.LSEMIBOLD}>{common.plusSign}</AppText>
        </LoginField>
      </View>
      <ErrorLine message={check.OTPError?.message} />
      <AppButton
        buttonNeutral
        title={login.sendOtpText}
        textType={TextType.BOLD}
        disabled={check.mobileNumber.length < NUMBER_LENGTH || isLoggingOut}
        showSpinner={check.isSendingOTP}
        onPress={check.send}
      />
      {/* Every start leads back here, so whoever gets no code has no other way out. */}
      {ApplicationConfiguration.isAllowLogout && (
        <LoginLink
          title={isLoggingOut ? drawer.logoutMessage : drawer.logoutText}
          disabled={isLoggingOut || check.isSendingOTP}
          onPress={proceedLogout}
        />
      )}
    </CodePage>
  );
}

const styles = AppStyleSheet.create({
  field: { marginBottom: 16 },
  // The page's heading says it.
  noTitle: { display: 'none' },
  // A number reads from the left in every language, beginning with its plus sign.
  box: { flexDirection: isRTL() ? 'row' : 'row-reverse', paddingHorizontal: 12 },
  input: { paddingHorizontal: 4, textAlign: 'left', letterSpacing: 1 },
});
