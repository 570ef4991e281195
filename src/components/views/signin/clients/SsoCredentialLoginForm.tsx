import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { ForgotCredentialsLink } from '@/components/views/signin/form/ForgotCredentialsLink';

import { passwordLimit, UNDERLINED_LINK } from './credentialLooks';
import type { FamilyProps } from './formOf';
import { isFormHidden } from './isFormHidden';
import { textOfLabel, type Label } from './labels';
import { openSignOn } from './openSignOn';
import { RoundedCredentials, type RoundedCredentialsLook } from './RoundedCredentials';
import { SignOnButton, type SignOnColors } from './SignOnButton';

export interface SsoCredentialMember {
  /** Without them only the way to recovery stands above the buttons. */
  credentials?: () => RoundedCredentialsLook;
  buttons: { label: Label; page: () => string }[];
  colors?: SignOnColors;
  buttonHeight?: number;
}

/** Name and password, and under them a button for each of the edition's sign-on pages. */
export function SsoCredentialLoginForm({ form, member }: FamilyProps<SsoCredentialMember>) {
  const { credentials, buttons, colors, buttonHeight } = member;
  if (isFormHidden(form.loginDetails)) return null;

  return (
    <View>
      {credentials ? (
        <RoundedCredentials form={form} maxPasswordLength={passwordLimit()} {...credentials()} />
      ) : (
        <ForgotCredentialsLink form={form} look={UNDERLINED_LINK} />
      )}
      <View style={styles.buttons}>
        {buttons.map(({ label, page }, index) => (
          <SignOnButton
            key={index}
            title={textOfLabel(label)}
            colors={colors}
            height={buttonHeight}
            onPress={() => (form.msalEnabled ? form.signInWithMsal() : openSignOn(form, page()))}
          />
        ))}
      </View>
    </View>
  );
}

const styles = AppStyleSheet.create({ buttons: { gap: 16, marginVertical: 10, marginHorizontal: 20 } });
