import { useRef, type PropsWithChildren } from 'react';
import { View, type TextInput } from 'react-native';

import { AppButton, type AppButtonProps } from '@/components/buttons/AppButton';
import { AppView } from '@/components/motion/AppView';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { TextType } from '@/components/text/AppText';
import { AccessibilityIds } from '@/components/touch/automationIds';
import { texts } from '@/language/texts';

import type { Credentials } from './ClientLoginFormProps';
import { getLoginButtonDisableState, isSigningIn } from './credentialRules';
import { ForgotCredentialsLink } from './ForgotCredentialsLink';
import { LoginField, type FieldLook, type LoginFieldProps } from './LoginField';
import type { LinkLook } from './LoginLink';
import { ShowPasswordButton } from './ShowPasswordButton';
import { showSignInProblem } from './showSignInProblem';

export interface CredentialLook {
  field?: FieldLook;
  link?: LinkLook;
  /** Between the two fields, and above the button. */
  fieldGap?: number;
  buttonGap?: number;
  hasEye?: boolean;
  pulses?: boolean;
}

interface Props {
  form: Credentials;
  look?: CredentialLook;
  /** Laid over the usual props of each part: another `title`, a `maxLength`, a keyboard, a colour. */
  usernameField?: Partial<LoginFieldProps>;
  passwordField?: Partial<LoginFieldProps>;
  /** Its `title` is the idle one. */
  button?: Partial<AppButtonProps>;
  forgotTitle?: string;
  /** What the return key does in an empty password field: closes the keyboard, or stays and asks for both texts. */
  onEmptyPassword?: 'leave' | 'ask';
}

/** Name, password, the button and the way to recovery, for every form. Children stand above that link. */
export function CredentialBlock({
  form,
  look: { field, link, fieldGap = 16, buttonGap = 24, hasEye = true, pulses = true } = {},
  usernameField,
  passwordField,
  button,
  forgotTitle,
  onEmptyPassword = 'leave',
  children,
}: PropsWithChildren<Props>) {
  const passwordInput = useRef<TextInput>(null);
  const { loginView } = texts();
  const isBusy = isSigningIn(form.loginDetails);
  const isDisabled = getLoginButtonDisableState(form);

  function onReturnKey() {
    if (isBusy || (!form.password && onEmptyPassword === 'leave')) return;
    if (isDisabled) showSignInProblem(loginView.alert.enterUsernameAndPassword, 'short');
    else form.preAuthenticationProcess();
  }

  return (
    <View testID="sign-in-form">
      <View style={{ gap: fieldGap, marginBottom: buttonGap }}>
        <LoginField
          title={loginView.usernamePlaceholder}
          look={field}
          testID={AccessibilityIds.keys.login.username}
          value={form.username}
          onChangeText={form.onUserNameChange}
          readOnly={isBusy}
          autoComplete="username"
          enterKeyHint="next"
          submitBehavior="submit"
          onSubmitEditing={() => passwordInput.current?.focus()}
          {...usernameField}
        />
        <LoginField
          ref={passwordInput}
          title={loginView.passwordPlaceholder}
          look={field}
          testID={AccessibilityIds.keys.login.password}
          value={form.password}
          onChangeText={form.onPasswordChange}
          readOnly={isBusy}
          secureTextEntry={!(hasEye && form.showPassword)}
          autoComplete="current-password"
          enterKeyHint="done"
          submitBehavior={onEmptyPassword === 'leave' ? 'blurAndSubmit' : 'submit'}
          onSubmitEditing={onReturnKey}
          {...passwordField}
        >
          {hasEye && <ShowPasswordButton {...form} />}
        </LoginField>
      </View>
      <AppView
        animate
        animation={isBusy && pulses ? 'pulse' : undefined}
        easing="ease-in-out"
        iterationCount="infinite"
      >
        <AppButton
          buttonNeutral
          textType={TextType.BOLD}
          uniqueId={1706003783480}
          generateAutomationId={form.getAutomationIdPrefix}
          {...button}
          title={isBusy ? loginView.loginButtonInProgress : (button?.title ?? loginView.loginButton)}
          disabled={isDisabled}
          onPress={() => form.preAuthenticationProcess()}
        />
      </AppView>
      <View style={styles.links}>
        {children}
        <ForgotCredentialsLink form={form} title={forgotTitle} look={link} />
      </View>
    </View>
  );
}

const styles = AppStyleSheet.create({
  links: { marginTop: 8 },
});
