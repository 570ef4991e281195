import { View } from 'react-native';

import { AppAlert } from '@/components/dialogs/AppAlert';
import { useSecureWindow } from '@/components/secureWindow/useSecureWindow';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import { HeaderBackButton } from '@/navigation/headers/HeaderButton';
import { ScreenHeader } from '@/navigation/ScreenHeader';
import type { ScreenProps } from '@/navigation/slots';
import { useBack } from '@/platform/back/useBack';

import { CodeStep } from './CodeStep';
import { NumberStep } from './NumberStep';
import { useMobileCheck } from './useMobileCheck';

/** A user who has just signed in confirms a mobile number, once on each device. */
export function OTPVerificationView({ navigation, route }: ScreenProps<'OtpVerificationView'>) {
  const check = useMobileCheck(route.params.authenticatedUser, navigation);
  useSecureWindow(RouteNames.OTP_VERIFICATION_VIEW);

  // English in every language.
  const askToChangeNumber = () =>
    AppAlert.show({
      title: 'Confirmation',
      message: 'Are you sure want to change Mobile Number?',
      isCancelable: true,
      positiveText: 'No',
      negativeText: 'Yes',
      onNegative: check.changeNumber,
    });

  useBack(() => {
    askToChangeNumber();
    return true;
  }, check.isOTPSent);

  return (
    <View testID="mobile-check" style={[CommonStyles.flex, CommonStyles.bgColor]}>
      <ScreenHeader
        title={texts().module.lmLearningTitle}
        start={check.isOTPSent && <HeaderBackButton onPress={askToChangeNumber} />}
      />
      {check.isOTPSent ? <CodeStep check={check} /> : <NumberStep check={check} />}
    </View>
  );
}
