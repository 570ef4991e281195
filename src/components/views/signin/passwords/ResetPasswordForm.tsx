import { useRef, useState } from 'react';
import { Keyboard, View, type TextInput } from 'react-native';

import { AppButton, ButtonTypes } from '@/components/buttons/AppButton';
import type { ModalHandle } from '@/components/dialogs/ModalBox';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { LoginField, type LoginFieldProps } from '@/components/views/signin/form/LoginField';
import { LoginLink } from '@/components/views/signin/form/LoginLink';
import { texts } from '@/language/texts';
import { visibleOn, whiteIfVisibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { PasswordPolicyModal } from './PasswordPolicyModal';

interface Props {
  /** The organisation's password policy; may be empty. */
  rules: string[];
  isSubmitting: boolean;
  onSubmit: (password: string) => void;
  onCancel: () => void;
}

export function ResetPasswordForm({ rules, isSubmitting, onSubmit, onCancel }: Props) {
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const confirmationInput = useRef<TextInput>(null);
  const policy = useRef<ModalHandle>(null);
  const { login } = texts();

  // Blanks at the ends don't count in the comparison, but the password is sent as typed.
  const areBothTyped = !!password.trim() && !!confirmation.trim();
  const areEqual = password.trim() === confirmation.trim();
  const canSubmit = areBothTyped && areEqual && !isSubmitting;

  function submit() {
    if (!canSubmit) return;
    Keyboard.dismiss();
    onSubmit(password);
  }

  function showPolicy() {
    Keyboard.dismiss();
    policy.current?.open();
  }

  return (
    <View testID="reset-password-form" style={styles.form}>
      <View style={styles.fields}>
        <PasswordInputField
          testID="new-password"
          title={login.newPassword}
          value={password}
          onChangeText={setPassword}
          readOnly={isSubmitting}
          enterKeyHint="next"
          onSubmitEditing={() => confirmationInput.current?.focus()}
        />
        <PasswordInputField
          ref={confirmationInput}
          testID="confirm-password"
          title={login.confirmPassword}
          value={confirmation}
          onChangeText={setConfirmation}
          readOnly={isSubmitting}
          enterKeyHint="done"
          onSubmitEditing={submit}
        />
      </View>
      <View style={styles.buttons}>
        <AppButton
          buttonNeutral
          title={isSubmitting ? login.resettingPassword : login.resetPassword}
          type={canSubmit ? ButtonTypes.SUCCESS : ButtonTypes.INFO}
          textType={TextType.BOLD}
          disabled={!canSubmit}
          touchableStyle={styles.submit}
          onPress={submit}
        />
        <AppButton
          buttonNeutral
          title={login.goBack}
          type={ButtonTypes.ALERT}
          textType={TextType.BOLD}
          touchableStyle={styles.back}
          onPress={onCancel}
        />
      </View>
      {rules.length > 0 && (
        <>
          <LoginLink title={login.passwordPolicy} look={{ text: styles.policy }} onPress={showPolicy} />
          <PasswordPolicyModal ref={policy} rules={rules} />
        </>
      )}
      {areBothTyped && !areEqual && (
        <View style={styles.banner}>
          <AppText role="alert" type={TextType.SEMIBOLD} style={styles.mismatch}>
            {login.passwordNotMatch}
          </AppText>
        </View>
      )}
    </View>
  );
}

const PasswordInputField = (props: LoginFieldProps) => (
  <LoginField
    secureTextEntry
    autoComplete="new-password"
    submitBehavior="submit"
    contextMenuHidden={false}
    {...props}
  />
);

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  form: { gap: 8 },
  fields: { gap: 16, marginBottom: 16 },
  // Long titles stand one above the other.
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  submit: { flexGrow: 3, maxWidth: '100%', paddingHorizontal: 12 },
  back: { flexGrow: 1, maxWidth: '100%', paddingHorizontal: 12 },
  policy: { color: visibleOn(Theme.BACKGROUNDCOLOR, Theme.SUCCESS), textDecorationLine: 'underline' },
  banner: { paddingVertical: 8, paddingHorizontal: 12, borderRadius: 4, backgroundColor: Theme.ALERT },
  mismatch: { color: whiteIfVisibleOn(Theme.ALERT), textAlign: 'center' },
});
