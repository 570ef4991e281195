import type { Credentials } from '@/components/views/signin/form/ClientLoginFormProps';
import { CredentialBlock } from '@/components/views/signin/form/CredentialBlock';
import { AppConfig } from '@/core/AppConfig';

/** Unlike the default form's, its fields let the user paste. */
export const OrganizationLoginForm = (form: Credentials) => (
  <CredentialBlock
    form={form}
    usernameField={{ contextMenuHidden: false }}
    passwordField={{ contextMenuHidden: false, maxLength: AppConfig.isGuthunMIPENIR() ? 15 : 150 }}
  />
);
