import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import type { BottomTabName } from '@/core/tables/bottomTabs';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { MainTab } from './MainTab';

/** More than these only fit with smaller words. */
const MOST_WIDE_TABS = 5;

/** A tab's screen hears every press on its item as "tabPress", and may prevent the change. */
export function MainTabBar({ state, descriptors, navigation, insets }: BottomTabBarProps) {
  return (
    <View role="tablist" style={[styles.bar, CommonStyles.shadowView, { paddingBottom: insets.bottom }]}>
      {state.routes.map(({ key, name }, index) => {
        const isFocused = index === state.index;
        const { tabBarLabel, title } = descriptors[key]?.options ?? {};
        const select = () => {
          const press = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
          if (!isFocused && !press.defaultPrevented) navigation.navigate(name);
        };
        return (
          <MainTab
            key={key}
            name={name as BottomTabName}
            label={typeof tabBarLabel === 'string' ? tabBarLabel : (title ?? name)}
            isFocused={isFocused}
            isNarrow={state.routes.length > MOST_WIDE_TABS}
            onPress={select}
          />
        );
      })}
    </View>
  );
}

const styles = AppStyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: CurrentTheme.Theme.WHITE },
});
