import type { StyleProp, ViewStyle } from 'react-native';

import { AppButton } from '@/components/buttons/AppButton';
import { TextType } from '@/components/text/AppText';
import { AppConfig } from '@/core/AppConfig';
import { texts } from '@/language/texts';

import type { ClientLoginFormProps } from './ClientLoginFormProps';
import { areBothTyped } from './credentialRules';
import { LoginLink } from './LoginLink';

interface Props {
  form: ClientLoginFormProps;
  buttonStyle?: StyleProp<ViewStyle>;
}

/** The way to the one-time-password page: a link, or a button where the edition wants one. */
export function MobileOtpEntry({ form, buttonStyle }: Props) {
  const open = () => form.otpWebViewRef.current?.open();
  const { loginWithMobile } = texts().loginView;
  if (!AppConfig.renderOTPAsButton()) return <LoginLink title={loginWithMobile} onPress={open} />;
  return (
    <AppButton
      buttonNeutral
      title={AppConfig.OTPLoginButtonText() || loginWithMobile}
      textType={TextType.BOLD}
      numberOfLines={2}
      touchableStyle={buttonStyle}
      disabled={AppConfig.isWopicoCsr() && areBothTyped(form)}
      onPress={open}
    />
  );
}
