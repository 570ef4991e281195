import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import type { ClientLoginFormProps } from '@/components/views/signin/form/ClientLoginFormProps';
import { CredentialBlock } from '@/components/views/signin/form/CredentialBlock';
import { isSigningIn } from '@/components/views/signin/form/credentialRules';
import { LoginLink } from '@/components/views/signin/form/LoginLink';
import { MobileOtpEntry } from '@/components/views/signin/form/MobileOtpEntry';
import { OrganizationUrlView } from '@/components/views/signin/organisation/OrganizationUrlView';
import { AppConfig } from '@/core/AppConfig';
import { LoginViewStates } from '@/core/state/loginDetails';
import { texts } from '@/language/texts';

import { DefaultLogo } from './DefaultLogo';

/** The form of every edition that has none of its own, and of every build under review. */
export function DefaultLoginForm(form: ClientLoginFormProps) {
  return (
    <>
      {!form.isNewLoginPage && <DefaultLogo />}
      <Entry {...form} />
    </>
  );
}

function Entry(form: ClientLoginFormProps) {
  const { loginDetails, isReviewVersion } = form;
  const { loginView, login } = texts();

  if (loginDetails.loginViewState === LoginViewStates.ORGANIZATION_LOGIN)
    return (
      <OrganizationUrlView
        navigation={form.navigation}
        isReviewVersion={isReviewVersion}
        onCancel={() => form.updateState({ loginViewState: LoginViewStates.NORMAL })}
      />
    );
  if (loginDetails.isAutoLogin && !isReviewVersion) return null;

  const offersOrganisation =
    !isReviewVersion &&
    !AppConfig.isSwitchFromWhiteLabelApp() &&
    AppConfig.shouldDisplayOrganizationUrlOption();
  const showOrganizationLogin = () =>
    form.updateState({ loginViewState: LoginViewStates.ORGANIZATION_LOGIN, failureCode: null });

  return (
    <>
      <CredentialBlock
        form={form}
        usernameField={AppConfig.isDohefeProd() ? { title: loginView.candidatePlaceholder } : undefined}
        passwordField={AppConfig.isGuthunMIPENIR() ? { maxLength: 15 } : undefined}
        forgotTitle={getTextForForgotCredentials()}
      >
        {offersOrganisation && (
          <LoginLink
            title={login.signInWithOrganizationAccount}
            disabled={isSigningIn(loginDetails)}
            onPress={showOrganizationLogin}
          />
        )}
      </CredentialBlock>
      {AppConfig.allowOTPLogin() && !isReviewVersion && (
        <MobileOtpEntry form={form} buttonStyle={styles.otpButton} />
      )}
    </>
  );
}

function getTextForForgotCredentials() {
  const { loginView } = texts();
  if (AppConfig.isBimevimIndo()) return loginView.forgotCredentialsBIMEVIMIndo;
  return AppConfig.isNivinelHukupek() ? loginView.forgotPassword : loginView.forgotCredentials;
}

const styles = AppStyleSheet.create({
  otpButton: { marginTop: 8, marginBottom: 8 },
});
