import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { commonHeaderTintColor } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { Navigator } from '@/core/navigateTo';
import { brandOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { HEADER_FONT_SCALE } from './headers/HeaderButton';

export interface SwitchRoute {
  name: string;
  label: string;
  onPress?: (navigation: Navigator) => void;
}

interface Props {
  routes: SwitchRoute[];
  activeName: string;
  navigation: Navigator;
  /** The pill. */
  tabInnerStyle?: StyleProp<ViewStyle>;
  inActiveStyle?: StyleProp<ViewStyle>;
  activeTextStyle?: StyleProp<TextStyle>;
}

/** A pill of equal segments in the middle of a header, for screens that are two sides of one thing. */
export function SwitchHeaderTabs({ routes, activeName, navigation, ...overrides }: Props) {
  return (
    <View role="tablist" style={[styles.pill, overrides.tabInnerStyle]}>
      {routes.map(({ name, label, onPress }) => {
        const isActive = name === activeName;
        return (
          <AppTouchable
            key={name}
            touchableNeutral
            role="tab"
            aria-selected={isActive}
            hitSlop={{ top: 6, bottom: 6 }}
            style={[styles.segment, isActive ? styles.active : overrides.inActiveStyle]}
            onPress={() => onPress?.(navigation)}
          >
            <AppText
              type={TextType.XSSEMIBOLD}
              numberOfLines={1}
              maxFontSizeMultiplier={HEADER_FONT_SCALE}
              style={isActive ? [styles.activeLabel, overrides.activeTextStyle] : styles.label}
            >
              {label}
            </AppText>
          </AppTouchable>
        );
      })}
    </View>
  );
}

const { Theme } = CurrentTheme;

const styles = AppStyleSheet.create({
  pill: {
    flexDirection: 'row',
    flexShrink: 1,
    width: 220,
    height: 35,
    borderRadius: 20,
    borderWidth: 1,
    borderColor: Theme.WHITE,
  },
  segment: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 25,
  },
  active: { backgroundColor: Theme.WHITE },
  label: { color: commonHeaderTintColor, opacity: 0.85 },
  activeLabel: { color: brandOn(Theme.WHITE) },
});
