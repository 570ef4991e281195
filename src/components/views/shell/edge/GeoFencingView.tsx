import { useState } from 'react';
import { LayoutAnimation, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AppButton } from '@/components/buttons/AppButton';
import { LottieAnimations } from '@/components/motion/animations';
import { AppStatusBar, BarStyle } from '@/components/screen/AppStatusBar';
import { useSecureWindow } from '@/components/secureWindow/useSecureWindow';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles, READING_WIDTH, statusBarColor } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { enterHome } from '@/core/enterHome';
import { GeoLocation, type LocationError } from '@/core/location/GeoLocation';
import { replaceWith } from '@/core/navigateTo';
import { appClose } from '@/core/state/appClose';
import { useAppDispatch } from '@/core/state/storeHooks';
import { RouteNames } from '@/core/tables/routeNames';
import { texts } from '@/language/texts';
import type { ScreenProps } from '@/navigation/slots';
import { useBack } from '@/platform/back/useBack';
import { PlatformUtils } from '@/platform/device/PlatformUtils';
import { Lottie } from '@/platform/motion/Lottie';

import { locationMessage } from './locationMessage';

/** In place of the app, while the device isn't where the organisation allows it to be used. */
export function GeoFencingView({ navigation, route }: ScreenProps<'GeoFencingView'>) {
  const dispatch = useAppDispatch();
  const { top } = useSafeAreaInsets();
  const [isFetchingLocation, setIsFetchingLocation] = useState(false);

  useSecureWindow(RouteNames.GEO_FENCING_VIEW);
  useBack(() => {
    dispatch(appClose());
    return false;
  });

  function retryLocationServices() {
    LayoutAnimation.easeInEaseOut();
    setIsFetchingLocation(true);
    GeoLocation.canAccessNearThisLocation().then(goOn, showReason);
  }

  function goOn() {
    if (!navigation.isFocused()) return;
    // Somebody who was refused while signing in has yet to pass the gates that follow: terms, a code, a password.
    if (dispatch((_, getState) => getState().userDetails.isAuthenticated)) enterHome(navigation);
    else replaceWith(navigation, RouteNames.LOGIN_VIEW, { isAutoLogin: true });
  }

  function showReason({ errorCode }: LocationError) {
    LayoutAnimation.easeInEaseOut();
    navigation.setParams({ errorCode });
    setIsFetchingLocation(false);
  }

  return (
    <View style={[CommonStyles.flex, CommonStyles.bgColor]}>
      <AppStatusBar barStyle={PlatformUtils.isiOS() ? BarStyle.DARK : BarStyle.LIGHT} />
      <View style={[styles.underStatusBar, { height: top }]} />
      <ScrollView contentContainerStyle={styles.column}>
        <Lottie
          source={LottieAnimations.LocationAnimation}
          duration={5000}
          resizeMode="contain"
          autoPlay
          loop
          style={styles.animation}
        />
        <AppText type={TextType.MBOLD} aria-live="polite" style={styles.message}>
          {locationMessage(route.params?.errorCode)}
        </AppText>
        <AppButton
          buttonNeutral
          title={texts().common.retryText}
          textType={TextType.SEMIBOLD}
          showSpinner={isFetchingLocation}
          containerStyle={styles.button}
          onPress={retryLocationServices}
        />
      </ScrollView>
    </View>
  );
}

const styles = AppStyleSheet.create({
  // Android's bar is transparent, and its light icons would vanish on the page.
  underStatusBar: { android: { backgroundColor: statusBarColor } },
  column: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 24, paddingVertical: 32 },
  animation: { width: '100%', height: 200 },
  message: { maxWidth: READING_WIDTH, paddingHorizontal: 24, textAlign: 'center' },
  button: { minWidth: 100 },
});
