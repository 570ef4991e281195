import { hasGlyph } from '@/theme/IconFontGlyphMap';

import { TopTabStrip } from './TopTabStrip';
import type { TabPosition, TopTabItem, TopTabOptions } from './topTabTypes';

/** What the bar reads of the props that a `TabView` hands to its `renderTabBar`. */
interface TabViewProps {
  navigationState: { index: number; routes: readonly { key: string; title?: string; icon?: string }[] };
  jumpTo: (key: string) => void;
  position: TabPosition;
}

/** The top tab bar for swiped pages without a navigator: `renderTabBar={(props) => <TabViewBar {...props} … />}`. */
export function TabViewBar({ navigationState, jumpTo, ...options }: TabViewProps & TopTabOptions) {
  const tabs = navigationState.routes.map(({ key, title, icon }) => ({
    key,
    label: title ?? key,
    icon: hasGlyph(icon) ? icon : undefined,
  }));

  function onPressTab({ key }: TopTabItem, isFocused: boolean) {
    if (!isFocused) jumpTo(key);
    else if (options.showDropDown) options.onPressDropDown?.();
  }

  return (
    <TopTabStrip {...options} tabs={tabs} focusedIndex={navigationState.index} onPressTab={onPressTab} />
  );
}
