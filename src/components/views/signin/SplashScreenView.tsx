import { use, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { AppStatusBar } from '@/components/screen/AppStatusBar';
import { AppImage } from '@/components/images/AppImage';
import { LottieAnimations } from '@/components/motion/animations';
import { OrientationHelper } from '@/components/screen/OrientationHelper';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppConfig } from '@/core/AppConfig';
import { replaceWith } from '@/core/navigateTo';
import { buildSettings } from '@/core/state/buildSettings';
import { RouteNames } from '@/core/tables/routeNames';
import { LaunchContext } from '@/navigation/LaunchContext';
import type { ScreenProps } from '@/navigation/slots';
import { Lottie } from '@/platform/motion/Lottie';
import { SecureWindow } from '@/platform/device/screenCapture';
import { AppImages } from '@/theme/AppImages';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { LogoCircle } from './LogoCircle';

const SPLASH_MS = 3000;

/** The first screen: the edition's animation, or the client's logo after an app switch, then the sign-in. */
export function SplashScreenView({ navigation }: ScreenProps<'SplashScreenView'>) {
  const { initialUrl, authToken, isCovered } = use(LaunchContext);
  const isSwitched = AppConfig.isSwitchFromWhiteLabelApp();
  const isShown = isSwitched || buildSettings.SPLASHSCREEN === 'true';
  const isWaiting = isShown && isCovered;

  useEffect(() => {
    SecureWindow.changeSecureWindow(!AppConfig.isScreenshotEnabled());
    OrientationHelper.lockToOrientation(OrientationHelper.OrientationStates.PORTRAIT);
  }, []);

  // By the clock, not by the animation's end: one that fails to play must not keep anybody here.
  useEffect(() => {
    if (isWaiting) return;
    const moveOn = () => replaceWith(navigation, RouteNames.LOGIN_VIEW, { ssoUrl: initialUrl || authToken });
    const timer = setTimeout(moveOn, isShown ? SPLASH_MS : 0);
    return () => clearTimeout(timer);
  }, [authToken, initialUrl, isShown, isWaiting, navigation]);

  if (!isShown) return null;
  if (isSwitched) {
    return (
      <View style={[CommonStyles.centered, styles.page]}>
        <LogoCircle />
      </View>
    );
  }
  return (
    <View style={CommonStyles.flex} testID="splash">
      <AppStatusBar hide />
      <AppImage renderOnlyIcon source={AppImages.LoginSplashAnimated} pictureStyles={styles.picture} />
      {!isCovered && (
        <Lottie
          source={LottieAnimations.LoginAnimationSplash}
          duration={SPLASH_MS}
          resizeMode={AppConfig.isKilamur() || AppConfig.isNuseit() ? 'contain' : 'cover'}
          autoPlay
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}

const styles = AppStyleSheet.create({
  page: { backgroundColor: CurrentTheme.Theme.WHITE },
  picture: { width: '100%', height: '100%' },
});
