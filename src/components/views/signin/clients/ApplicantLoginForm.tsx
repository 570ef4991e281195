import { useState } from 'react';
import { View } from 'react-native';

import { Picture } from '@/components/images/Picture';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import type { ClientLoginFormProps } from '@/components/views/signin/form/ClientLoginFormProps';
import { CredentialBlock } from '@/components/views/signin/form/CredentialBlock';
import { MobileOtpEntry } from '@/components/views/signin/form/MobileOtpEntry';
import { AppConfig } from '@/core/AppConfig';
import { texts } from '@/language/texts';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { GREY_FIELD, loginButtonIn, RED_LINK } from './credentialLooks';
import { isFormHidden } from './isFormHidden';
import { SignOnButton } from './SignOnButton';

/** Employees sign in by a one-time password; those who haven't joined yet, by their applicant id. */
export function ApplicantLoginForm(form: ClientLoginFormProps) {
  const [shouldShowApplicantLogin, setShouldShowApplicantLogin] = useState(false);
  const isHidden = isFormHidden(form.loginDetails);

  return (
    <>
      {!isHidden && (
        <View style={styles.column}>
          {AppConfig.allowOTPLogin() && <MobileOtpEntry form={form} buttonStyle={styles.otpButton} />}
          {shouldShowApplicantLogin ? (
            <ApplicantCredentials {...form} />
          ) : (
            <SignOnButton
              title={texts().loginView.applicantLogin}
              onPress={() => setShouldShowApplicantLogin(true)}
            />
          )}
        </View>
      )}
      <PoweredBy isAlone={isHidden} />
    </>
  );
}

function ApplicantCredentials(form: ClientLoginFormProps) {
  const { preEmployeeMessage, applicantPlaceholder } = texts().loginView;
  return (
    <>
      <AppText type={TextType.SBOLD} style={styles.notice}>{`(${preEmployeeMessage})`}</AppText>
      <CredentialBlock
        form={form}
        look={{ field: GREY_FIELD, link: RED_LINK, buttonGap: 30 }}
        usernameField={{ title: applicantPlaceholder }}
        button={loginButtonIn({ minHeight: 46 })}
      />
    </>
  );
}

function PoweredBy({ isAlone }: { isAlone: boolean }) {
  return (
    <View style={[styles.footer, isAlone && styles.pinned]}>
      <AppText>Powered by</AppText>
      <Picture source={AppImages.dohefeLogo} resizeMode="cover" style={styles.logo} />
    </View>
  );
}

const styles = AppStyleSheet.create({
  column: { flexGrow: 1, justifyContent: 'center', gap: 16 },
  otpButton: { minHeight: 40 },
  notice: { textAlign: 'center', color: CurrentTheme.Theme.TEXTCOLORTHREE },
  footer: { alignSelf: 'flex-end', alignItems: 'center', gap: 15, marginTop: 30, marginBottom: 8 },
  // Or the screen's loader, which follows the form, would push it to the top.
  pinned: { position: 'absolute', bottom: 0 },
  logo: { width: 120, height: 30 },
});
