import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { View } from 'react-native';

import { Glyph } from '@/components/images/Glyph';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { AppTouchable } from '@/components/touch/AppTouchable';
import type { BottomTabName } from '@/core/tables/bottomTabs';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { TAB_TABLE } from './tabTable';

export function MainTabBar({ state, descriptors, navigation, insets }: BottomTabBarProps) {
  return (
    <View role="tablist" style={[styles.bar, CommonStyles.shadowView, { paddingBottom: insets.bottom }]}>
      {state.routes.map(({ key, name }, index) => {
        const isFocused = index === state.index;
        const select = () => {
          const press = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
          if (!isFocused && !press.defaultPrevented) navigation.navigate(name);
        };
        return (
          <Tab
            key={key}
            name={name as BottomTabName}
            label={descriptors[key]?.options.title}
            isFocused={isFocused}
            onPress={select}
          />
        );
      })}
    </View>
  );
}

interface TabProps {
  name: BottomTabName;
  label?: string;
  isFocused: boolean;
  onPress: () => void;
}

function Tab({ name, label, isFocused, onPress }: TabProps) {
  const { focusedGlyph, glyph, glyphSize = 24 } = TAB_TABLE[name];
  const { MAIN_BOTTOM_BAR, ACCENTCOLOR, TEXTCOLORTWO } = CurrentTheme.Theme;
  const color = isFocused ? (MAIN_BOTTOM_BAR ?? ACCENTCOLOR) : TEXTCOLORTWO;
  return (
    <AppTouchable role="tab" aria-selected={isFocused} onPress={onPress} style={styles.tab}>
      <View style={styles.glyph}>
        <Glyph name={isFocused ? focusedGlyph : glyph} size={glyphSize} color={color} />
      </View>
      <AppText type={TextType.XSMEDIUM} numberOfLines={1} style={{ color }}>
        {label}
      </AppText>
    </AppTouchable>
  );
}

const styles = AppStyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: CurrentTheme.Theme.WHITE },
  tab: { flex: 1, height: 56, gap: 2, paddingHorizontal: 4, alignItems: 'center', justifyContent: 'center' },
  glyph: { height: 24, justifyContent: 'center' },
});
