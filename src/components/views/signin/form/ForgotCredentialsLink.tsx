import { ComponentType } from '@/components/touch/automationIds';
import { AppConfig } from '@/core/AppConfig';
import { LoginViewStates } from '@/core/state/loginDetails';
import { texts } from '@/language/texts';

import type { Credentials } from './ClientLoginFormProps';
import { isSigningIn } from './credentialRules';
import { LoginLink, type LinkLook } from './LoginLink';

interface Props {
  form: Pick<Credentials, 'loginDetails' | 'updateState' | 'getAutomationIdPrefix'>;
  title?: string;
  look?: LinkLook;
}

/** Draws nothing in an edition that offers no recovery. */
export function ForgotCredentialsLink({ form, title = texts().loginView.forgotCredentials, look }: Props) {
  if (AppConfig.disableForgotCredential()) return null;
  return (
    <LoginLink
      title={title}
      look={look}
      disabled={isSigningIn(form.loginDetails)}
      testID={form.getAutomationIdPrefix?.(1706001733164, ComponentType.TEXT)}
      onPress={() => form.updateState({ loginViewState: LoginViewStates.FORGOT_PASSWORD })}
    />
  );
}
