import { useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { Animated, StyleSheet, View } from 'react-native';

import { AppStatusBar, BarStyle } from '@/components/screen/AppStatusBar';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { MaxHeightOfBanner } from '@/components/views/home/banner/getBanners';
import type { Navigator } from '@/core/navigateTo';
import { RouteNames } from '@/core/tables/routeNames';
import { HomeScreenHeader } from '@/navigation/HomeScreenHeader';
import { CurrentTheme } from '@/theme/CurrentTheme';

interface Props {
  navigation: Navigator;
  hasBanner: boolean;
  scrollY: Animated.Value;
}

/** Over a banner the header floats on a shade, and takes its colour as the banner scrolls away. */
export function DashboardHeader({ navigation, hasBanner, scrollY }: Props) {
  const isFocused = useIsFocused();
  if (!hasBanner) return <HomeScreenHeader navigation={navigation} routeName={RouteNames.HOME_TAB_TRIGGER} />;

  const fade = (from: number, to: number) => ({
    opacity: scrollY.interpolate({
      inputRange: [0, MaxHeightOfBanner],
      outputRange: [from, to],
      extrapolate: 'clamp',
    }),
  });

  return (
    <View style={styles.floating}>
      <Animated.View style={[styles.shade, fade(1, 0)]}>
        <LinearGradient
          colors={[Theme.HOME_SCREEN_HEADER_BG, Theme.TRANSPARENT]}
          locations={[0, 0.45]}
          style={CommonStyles.flex}
        />
      </Animated.View>
      <Animated.View style={[StyleSheet.absoluteFill, CommonStyles.headerStyle, fade(0, 1)]} />
      <HomeScreenHeader
        navigation={navigation}
        routeName={RouteNames.HOME_TAB_TRIGGER}
        headerBackground={Theme.TRANSPARENT}
        isBannerAvailable
      />
      {isFocused && <AppStatusBar translucent barStyle={BarStyle.LIGHT} />}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  floating: { position: 'absolute', top: 0, start: 0, end: 0, zIndex: 1, pointerEvents: 'box-none' },
  shade: { position: 'absolute', top: 0, start: 0, end: 0, height: MaxHeightOfBanner, pointerEvents: 'none' },
});
