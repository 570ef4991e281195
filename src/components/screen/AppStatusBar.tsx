import { Platform, StatusBar } from 'react-native';

import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { buildSettings } from '@/core/state/buildSettings';
import { useIsStartCovered } from '@/platform/app/startCover';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { statusBarColor } from '@/components/styles/CommonStyles';

/** LIGHT is light text and icons, for a dark bar. */
export const BarStyle = { LIGHT: 'light-content', DARK: 'dark-content' } as const;
export type BarStyle = (typeof BarStyle)[keyof typeof BarStyle];

interface Props {
  androidBgColor?: string;
  /** The organisation's choice by default. */
  barStyle?: BarStyle;
  hide?: boolean;
  /** The app draws under the bar (Android). */
  translucent?: boolean;
  animation?: boolean;
}

/** Sets the system's status bar for as long as it is mounted. */
export function AppStatusBar({
  androidBgColor = statusBarColor,
  barStyle,
  hide = false,
  translucent = false,
  animation = true,
}: Props) {
  // Of several bars the last decides, which would be one beneath the cover.
  const isCovered = useIsStartCovered();
  if (isCovered || buildSettings.KEEP_SYSTEM_STATUS_BAR === 'true') return null;

  return (
    <StatusBar
      backgroundColor={translucent ? CurrentTheme.Theme.TRANSPARENT : androidBgColor}
      barStyle={barStyle ?? organisationsBarStyle()}
      hidden={hide}
      translucent={translucent}
      animated={animation}
    />
  );
}

const organisationsBarStyle = () =>
  ApplicationConfiguration.statusBarTheme === BarStyle.DARK ? BarStyle.DARK : BarStyle.LIGHT;

const isAndroid = () => Platform.OS === 'android';

AppStatusBar.translucent = (isTranslucent: boolean) => {
  if (isAndroid()) StatusBar.setTranslucent(isTranslucent);
};

AppStatusBar.hide = (androidHidden: boolean, iosHidden: boolean) =>
  StatusBar.setHidden(isAndroid() ? androidHidden : iosHidden);

AppStatusBar.barStyle = (androidStyle: BarStyle, iosStyle: BarStyle) =>
  StatusBar.setBarStyle(isAndroid() ? androidStyle : iosStyle);

AppStatusBar.bgColor = (color: string) => {
  if (isAndroid()) StatusBar.setBackgroundColor(color);
};

/** Known on Android only. */
AppStatusBar.statusBarHeight = StatusBar.currentHeight;
