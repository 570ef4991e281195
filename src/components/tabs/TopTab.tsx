import { LinearGradient } from 'expo-linear-gradient';
import { Animated, type LayoutChangeEvent, StyleSheet, View, type ViewStyle } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import { AppImages } from '@/theme/AppImages';
import { quietOn, visibleOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import type { TabPosition, TopTabItem, TopTabOptions } from './topTabTypes';
import { underline } from './underline';

interface Props {
  tab: TopTabItem;
  index: number;
  isFocused: boolean;
  position: TabPosition;
  /** Without it the tab is as wide as its content. */
  width?: number;
  options: TopTabOptions;
  onPress: () => void;
  onLayout: (event: LayoutChangeEvent) => void;
}

export function TopTab({ tab, index, isFocused, position, width, options, onPress, onLayout }: Props) {
  const { gradientColors, dropDownStyle } = options;
  const tabStyle = StyleSheet.flatten<ViewStyle>([
    styles.tab,
    { width },
    options.style,
    options.tabBarItemStyle,
    !isFocused && options.inActiveStyle,
  ]);
  const background = gradientColors?.[0] ?? tabStyle.backgroundColor;
  // In one edition the page has the brand's colour, in others it is grey.
  const [activeTintColor, inactiveTintColor] =
    background === CurrentTheme.Theme.BACKGROUNDCOLOR
      ? [visibleOn(background, options.activeTintColor), quietOn(background, options.inactiveTintColor)]
      : [options.activeTintColor, options.inactiveTintColor];
  const glyphColor = isFocused ? activeTintColor : inactiveTintColor;
  const hasFixedWidth = tabStyle.width !== undefined;

  /** An opacity that follows the swipe. */
  const fading = (away: number, here: number) => ({
    opacity: position.interpolate({
      inputRange: [index - 1, index, index + 1],
      outputRange: [away, here, away],
      extrapolate: 'clamp',
    }),
  });

  const labelIn = (color: string) => (
    <AppText
      type={TextType.BOLD}
      numberOfLines={1}
      style={[
        { color },
        options.labelStyle,
        isFocused ? options.activeLabelStyle : options.inactiveLabelStyle,
      ]}
    >
      {tab.label}
    </AppText>
  );

  return (
    <AppTouchable
      role="tab"
      aria-label={tab.label}
      testID={tab.testID}
      aria-selected={isFocused}
      style={tabStyle}
      onPress={onPress}
      onLayout={onLayout}
    >
      {isFocused && gradientColors && (
        <LinearGradient colors={gradientColors} style={StyleSheet.absoluteFill} />
      )}
      <View
        style={[
          styles.row,
          hasFixedWidth && styles.tightRow,
          !options.hideBorderStyle && styles.underlinedRow,
          options.tabBarItemInnerStyle,
        ]}
      >
        {tab.icon && <Glyph name={tab.icon} size={18} color={glyphColor} style={dropDownStyle} />}
        {/* Two labels fade into each other: a phone's own animation thread can't change a text's colour. */}
        <View style={styles.label}>
          <Animated.View style={fading(1, 0)}>{labelIn(inactiveTintColor)}</Animated.View>
          <Animated.View aria-hidden style={[StyleSheet.absoluteFill, fading(0, 1)]}>
            {labelIn(activeTintColor)}
          </Animated.View>
        </View>
        {isFocused && options.showDropDown && (
          <Glyph name={AppImages.downArrowSVG} size={18} color={glyphColor} style={dropDownStyle} />
        )}
      </View>
      {!options.hideBorderStyle && (
        <Animated.View
          style={[styles.underline, { backgroundColor: activeTintColor }, options.borderStyle, fading(0, 1)]}
        />
      )}
    </AppTouchable>
  );
}

const styles = AppStyleSheet.create({
  tab: { overflow: 'hidden', backgroundColor: CurrentTheme.Theme.BACKGROUNDCOLOR },
  row: {
    flexGrow: 1,
    minHeight: 35,
    paddingHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
  },
  // Balances the underline, so that the label stands in the middle of the tab.
  underlinedRow: { paddingTop: 8 },
  tightRow: { paddingHorizontal: 8 },
  label: { flexShrink: 1 },
  underline,
});
