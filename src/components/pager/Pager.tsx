import { type ReactNode, useEffect, useState } from 'react';
import { ScrollView, type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { useIsStartCovered } from '@/platform/app/startCover';
import { useScreenReader } from '@/platform/device/useScreenReader';
import { snapsInsideBy } from '@/platform/direction/sideways';
import { inert } from '@/platform/focus/inert';

import { type DotColors, PagerDots } from './PagerDots';
import { type PagingOptions, usePaging } from './usePaging';

export interface PagerPlace {
  index: number;
  count: number;
  goTo: (index: number) => void;
}

interface Props<Item> extends DotColors, PagingOptions {
  items: readonly Item[];
  /** A page that isn't current should be silent. */
  renderPage: (item: Item, page: { index: number; isCurrent: boolean }) => ReactNode;
  /** Only so many pages on each side of the current one are built; else all of them. */
  builtAround?: number;
  renderUnbuiltPage?: () => ReactNode;
  /** For pages narrower than the pager, whose neighbours show at its edges. Sideways only. */
  pageWidthIn?: (pagerWidth: number) => number;
  /** In place of the dots: a counter, arrows. */
  renderIndicator?: (place: PagerPlace) => ReactNode;
  /** The first page follows the last. Sideways only. */
  loop?: boolean;
  /** Turns by itself, except under a finger and with a screen reader. Leave it out while the screen is hidden. */
  turnEveryMs?: number;
  /** A height, or `flex: 1`: the pages get all of it but the 30 of the dots. Else they bring their own. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Pages that are swiped one at a time, in reading direction or upwards, with dots below. */
export function Pager<Item>({
  items,
  renderPage,
  builtAround = Infinity,
  renderUnbuiltPage,
  renderIndicator,
  pageWidthIn,
  initialIndex,
  index: wanted,
  swipes,
  vertical,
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
  const side = vertical ? 'height' : 'width';
  const [room, setRoom] = useState(useWindowDimensions()[side]);
  const length = pageWidthIn?.(room) ?? room;
  const edge = (room - length) / 2;
  const [isHeld, setIsHeld] = useState(false);
  const { index, goTo, stripProps } = usePaging(count, length, loops, {
    initialIndex,
    index: wanted,
    swipes,
    vertical,
    onIndexChange,
  });

  const hasScreenReader = useScreenReader();
  const isCovered = useIsStartCovered();
  const turns = (loops || index < count - 1) && !isHeld && !hasScreenReader && !isCovered;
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
      onLayout={({ nativeEvent: { layout } }) => layout[side] > 0 && setRoom(layout[side])}
    >
      <ScrollView
        {...stripProps}
        {...(edge > 0 && {
          snapToInterval: length,
          decelerationRate: 'fast',
          disableIntervalMomentum: true,
          style: snapsInsideBy(edge),
          contentContainerStyle: { paddingHorizontal: edge },
        })}
        horizontal={!vertical}
        pagingEnabled
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        showsVerticalScrollIndicator={false}
        // Or the first tap on a page's button would only put the keyboard away.
        keyboardShouldPersistTaps="handled"
        onScrollBeginDrag={() => setIsHeld(true)}
        onScrollEndDrag={() => setIsHeld(false)}
      >
        {places.map((place) => {
          const page = (place + count) % count;
          const isCurrent = place === index;
          return (
            <View key={place} style={[styles.page, { [side]: length }]} {...inert(!isCurrent)}>
              {Math.abs(place - index) <= builtAround
                ? renderPage(items[page]!, { index: page, isCurrent })
                : renderUnbuiltPage?.()}
            </View>
          );
        })}
      </ScrollView>
      {renderIndicator?.({ index, count, goTo: (page) => goTo(page, true) })}
      {hasSeveral && !renderIndicator && (
        <PagerDots {...dotColors} count={count} index={index} onPress={(page) => goTo(page, true)} />
      )}
    </View>
  );
}

const styles = AppStyleSheet.create({
  page: { flexGrow: 1, overflow: 'hidden' },
});
