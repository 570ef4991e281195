import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';

import { TopTab } from './TopTab';
import type { TabPosition, TopTabItem, TopTabOptions } from './topTabTypes';
import { useFocusedTabInView } from './useFocusedTabInView';

interface Props<Tab> extends TopTabOptions {
  tabs: Tab[];
  focusedIndex: number;
  position: TabPosition;
  onPressTab: (tab: Tab, isFocused: boolean) => void;
}

/** The bar itself, which `CustomTopTabBar` and `TabViewBar` feed. */
export function TopTabStrip<Tab extends TopTabItem>({
  tabs,
  focusedIndex,
  position,
  onPressTab,
  ...options
}: Props<Tab>) {
  const { scrollEnabled = false, scrollWidth = 50, isWide = false } = options;
  const { stripWidth, stripProps, measureTab } = useFocusedTabInView(
    tabs.map((tab) => tab.key),
    focusedIndex,
    scrollEnabled ? focusedIndex * scrollWidth : 0,
  );
  const { width: windowWidth } = useWindowDimensions();
  const equalWidth = Math.floor((stripWidth || windowWidth) / tabs.length);
  const backgroundColor = StyleSheet.flatten(options.style)?.backgroundColor;

  return (
    <View
      role="tablist"
      style={[
        !isWide && CommonStyles.readingColumn,
        styles.bar,
        { backgroundColor },
        options.tabBarContainerStyle,
      ]}
    >
      <ScrollView
        {...stripProps}
        scrollEnabled={scrollEnabled}
        contentContainerStyle={options.scrollViewContainerStyle}
      >
        {tabs.map((tab, index) => (
          <TopTab
            key={tab.key}
            tab={tab}
            index={index}
            isFocused={index === focusedIndex}
            position={position}
            width={scrollEnabled ? undefined : equalWidth}
            options={options}
            onPress={() => onPressTab(tab, index === focusedIndex)}
            onLayout={measureTab(tab.key)}
          />
        ))}
      </ScrollView>
    </View>
  );
}

const styles = AppStyleSheet.create({
  bar: { flexDirection: 'row', minHeight: 43 },
});
