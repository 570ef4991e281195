import type { Animated, StyleProp, TextStyle, ViewStyle } from 'react-native';

import type { GlyphName } from '@/theme/IconFontGlyphMap';

export interface TopTabItem {
  key: string;
  label: string;
  icon?: GlyphName;
  testID?: string;
}

/** The focused tab's index, with a fraction while the pages are being swiped. */
export type TabPosition = Animated.AnimatedInterpolation<number>;

/** What a screen decides about its top tabs. */
export interface TopTabOptions {
  activeTintColor: string;
  inactiveTintColor: string;
  /** Each tab's style. Its background colour is the whole bar's. */
  style?: StyleProp<ViewStyle>;
  /** Tabs are as wide as their content and scroll sideways; otherwise they share the bar's width. */
  scrollEnabled?: boolean;
  /** Over pages that take the whole width, as a grid does. Otherwise the bar stops at reading width too. */
  isWide?: boolean;
  /** The strip scrolls this far for each tab before the focused one, or as far as it takes to show that. */
  scrollWidth?: number;
  /** The focused tab has an arrow, and pressing it calls `onPressDropDown`. */
  showDropDown?: boolean;
  onPressDropDown?: () => void;
  /** No underline. */
  hideBorderStyle?: boolean;
  /** The focused tab's background, from top to bottom. */
  gradientColors?: readonly [string, string, ...string[]];
  labelStyle?: StyleProp<TextStyle>;
  activeLabelStyle?: StyleProp<TextStyle>;
  inactiveLabelStyle?: StyleProp<TextStyle>;
  /** Each tab that isn't focused. */
  inActiveStyle?: StyleProp<ViewStyle>;
  tabBarContainerStyle?: StyleProp<ViewStyle>;
  scrollViewContainerStyle?: StyleProp<ViewStyle>;
  tabBarItemStyle?: StyleProp<ViewStyle>;
  /** The row of glyph, label and arrow. */
  tabBarItemInnerStyle?: StyleProp<ViewStyle>;
  /** The underline. */
  borderStyle?: StyleProp<ViewStyle>;
  /** The glyph and the arrow. */
  dropDownStyle?: StyleProp<TextStyle>;
}
