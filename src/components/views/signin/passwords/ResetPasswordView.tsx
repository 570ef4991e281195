import { useIsFocused } from '@react-navigation/native';

import { AppView } from '@/components/motion/AppView';

import { ResetPasswordForm } from './ResetPasswordForm';
import { usePasswordReset, type PasswordReset } from './usePasswordReset';

interface Props extends PasswordReset {
  passwordComplexityRules?: string[];
  /** The server enforces it. Here it only says that there is a policy. */
  passwordRegex?: string;
}

/** A new password: from a welcome or reset link, after a one-time code, or in place of the default password. */
export function ResetPasswordView(props: Props) {
  // A sign-in screen that is being replaced sees the new state too, but has no reference to validate.
  return useIsFocused() ? <NewPassword {...props} /> : null;
}

function NewPassword({ passwordComplexityRules = [], passwordRegex, ...reset }: Props) {
  const { isSubmitting, submit } = usePasswordReset(reset);
  return (
    <AppView animate animation="fadeIn" duration={500}>
      <ResetPasswordForm
        key={reset.authRef}
        rules={passwordRegex ? passwordComplexityRules : []}
        isSubmitting={isSubmitting}
        onSubmit={submit}
        onCancel={() => reset.onCancel()}
      />
    </AppView>
  );
}
