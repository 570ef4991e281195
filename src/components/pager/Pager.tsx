import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { useScreenReader } from '@/platform/device/useScreenReader';
import { inert } from '@/platform/focus/inert';

import { type DotColors, PagerDots } from './PagerDots';
import { usePaging } from './usePaging';

interface Props<Item> extends DotColors {
  items: readonly Item[];
  /** A page that isn't current should be silent. */
  renderPage: (item: Item, page: { index: number; isCurrent: boolean }) => ReactNode;
  onIndexChange?: (index: number) => void;
  /** The first page follows the last. */
  loop?: boolean;
  /** Turns by itself, except under a finger and with a screen reader. Leave it out while the screen is hidden. */
  turnEveryMs?: number;
  /** A height, or `flex: 1`: the pages get all of it but the 30 of the dots. Else they bring their own. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A few pages side by side, swiped one at a time in reading direction, with dots below. All are drawn at once. */
export function Pager<Item>({
  items,
  renderPage,
  onIndexChange,
  loop = false,
  turnEveryMs,
  style,
  testID,
  ...dotColors
}: Props<Item>) {
  const count = items.length;
  const hasSeveral = count > 1;
  const loops = loop && hasSeveral;
  const [width, setWidth] = useState(useWindowDimensions().width);
  const [isHeld, setIsHeld] = useState(false);
  const { index, goTo, stripProps } = usePaging(count, width, loops, onIndexChange);

  const hasScreenReader = useScreenReader();
  const turns = (loops || index < count - 1) && !isHeld && !hasScreenReader;
  useEffect(() => {
    if (!turns || !turnEveryMs) return;
    const timer = setInterval(() => goTo(index + 1, true), turnEveryMs);
    return () => clearInterval(timer);
  }, [turns, turnEveryMs, index, goTo]);

  const places = loops ? [-1, ...items.keys(), count] : [...items.keys()];

  return (
    <View
      testID={testID}
      style={style}
      // In the browser a covered screen is 0 wide.
      onLayout={({ nativeEvent: { layout } }) => layout.width > 0 && setWidth(layout.width)}
    >
      <ScrollView
        {...stripProps}
        horizontal
        pagingEnabled
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        onScrollBeginDrag={() => setIsHeld(true)}
        onScrollEndDrag={() => setIsHeld(false)}
      >
        {places.map((place) => {
          const page = (place + count) % count;
          const isCurrent = place === index;
          return (
            <View key={place} collapsable={false} style={[styles.page, { width }]} {...inert(!isCurrent)}>
              {renderPage(items[page]!, { index: page, isCurrent })}
            </View>
          );
        })}
      </ScrollView>
      {hasSeveral && (
        <PagerDots {...dotColors} count={count} index={index} onPress={(page) => goTo(page, true)} />
      )}
    </View>
  );
}

const styles = AppStyleSheet.create({
  page: { flexGrow: 1, overflow: 'hidden' },
});
