import { fontScale } from '@/components/text/fontScale';
import type { Credentials } from '@/components/views/signin/form/ClientLoginFormProps';
import { CredentialBlock } from '@/components/views/signin/form/CredentialBlock';
import type { FieldLook } from '@/components/views/signin/form/LoginField';
import { texts } from '@/language/texts';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { loginButtonIn, ROUNDED_FIELD, UNDERLINED_LINK } from './credentialLooks';
import { textOfLabel, type Label } from './labels';

export interface RoundedCredentialsLook {
  identifier: Label;
  size: keyof typeof SIZES;
  field?: FieldLook;
  placeholderColor?: string;
}

interface Props extends RoundedCredentialsLook {
  form: Credentials;
  maxPasswordLength: number;
}

const SIZES = {
  compact: { fieldGap: 9, buttonGap: 15, button: { minHeight: 38, borderRadius: 14 } },
  roomy: { fieldGap: 19, buttonGap: 30, button: { minHeight: 46 } },
};

/** In a larger font a placeholder would be cut; the heading above it says the same. */
const LARGEST_SCALE_WITH_PLACEHOLDERS = 1.15;

/** The credential block as it stands beside sign-on buttons: rounded fields, the password always masked. */
export function RoundedCredentials({
  form,
  identifier,
  size,
  field = ROUNDED_FIELD,
  placeholderColor: placeholderTextColor = CurrentTheme.Theme.GREY16,
  maxPasswordLength,
}: Props) {
  const { loginText, passwordPlaceholder } = texts().loginView;
  const { button, ...gaps } = SIZES[size];
  const title = textOfLabel(identifier);
  const hint = (placeholder: string) =>
    fontScale() > LARGEST_SCALE_WITH_PLACEHOLDERS ? {} : { placeholder, placeholderTextColor };

  return (
    <CredentialBlock
      form={form}
      look={{ ...gaps, field, link: UNDERLINED_LINK, hasEye: false }}
      usernameField={{ ...hint(title), title }}
      passwordField={{ ...hint(passwordPlaceholder), maxLength: maxPasswordLength }}
      button={{ ...loginButtonIn(button), title: loginText }}
    />
  );
}
