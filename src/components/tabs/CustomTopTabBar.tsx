import { hasGlyph } from '@/theme/IconFontGlyphMap';

import { TopTabStrip } from './TopTabStrip';
import type { TabPosition, TopTabOptions } from './topTabTypes';

/** What the bar reads of the props that a top-tab navigator hands to its `tabBar`. */
interface NavigatorProps {
  state: { index: number; routes: readonly { key: string; name: string; params?: object }[] };
  /** The navigator also allows functions as label and icon; this bar takes texts and glyph names. */
  descriptors: Record<
    string,
    { options: { tabBarLabel?: unknown; title?: string; tabBarIcon?: unknown; tabBarButtonTestID?: string } }
  >;
  navigation: {
    emit(event: { type: 'tabPress'; target: string; canPreventDefault: true }): { defaultPrevented: boolean };
    navigate(name: string, params?: object): void;
  };
  position: TabPosition;
}

/** For a bar that brings its own colours. */
export type TabBarProps = NavigatorProps & Omit<TopTabOptions, 'activeTintColor' | 'inactiveTintColor'>;

/** The app's bar for top-tab navigators: `tabBar={(props) => <CustomTopTabBar {...props} … />}`. */
export function CustomTopTabBar({
  state,
  descriptors,
  navigation,
  ...options
}: NavigatorProps & TopTabOptions) {
  const tabs = state.routes.map(({ key, name, params }) => {
    const { tabBarLabel, title, tabBarIcon, tabBarButtonTestID: testID } = descriptors[key]?.options ?? {};
    const label = typeof tabBarLabel === 'string' ? tabBarLabel : (title ?? name);
    return { key, name, params, label, testID, icon: hasGlyph(tabBarIcon) ? tabBarIcon : undefined };
  });

  function onPressTab({ key, name, params }: (typeof tabs)[number], isFocused: boolean) {
    const { defaultPrevented } = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
    // Without its parameters the tab would lose them, such as the count in its title.
    if (!isFocused && !defaultPrevented) navigation.navigate(name, params);
    else if (options.showDropDown) options.onPressDropDown?.();
  }

  return <TopTabStrip {...options} tabs={tabs} focusedIndex={state.index} onPressTab={onPressTab} />;
}
