import type { FlashListRef } from '@shopify/flash-list';
import { type Ref, useImperativeHandle, useRef } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';

import { NextPageFooter } from './NextPageFooter';
import { PagedList, type PagedListProps } from './PagedList';

interface Props<Item> extends Omit<
  PagedListProps<Item>,
  | 'maintainVisibleContentPosition'
  | 'onEndReached'
  | 'onStartReached'
  | 'nextPage'
  | 'onRefresh'
  | 'ListHeaderComponent'
  | 'onScroll'
  | 'onLayout'
> {
  /** Called near the top, where the older items go. */
  onStartReached?: () => void;
  /** The page above is on its way, or why it didn't come. */
  olderPage?: PagedListProps<Item>['nextPage'];
}

/** A list that is read from its end, as a conversation is. What comes in above or below moves nothing on screen. */
export function BottomUpList<Item>({
  ref,
  onStartReached,
  olderPage,
  contentContainerStyle,
  ...props
}: Props<Item>) {
  return (
    <PagedList
      {...props}
      {...useStayingAtEnd(ref)}
      maintainVisibleContentPosition={FROM_BOTTOM}
      onStartReachedThreshold={0.5}
      // After a failure the user decides when to ask again.
      onStartReached={olderPage ? undefined : onStartReached}
      contentContainerStyle={[contentContainerStyle, styles.fill]}
      ListHeaderComponent={
        olderPage ? <NextPageFooter nextPage={olderPage} onRetry={onStartReached} /> : null
      }
    />
  );
}

/** The keyboard, or a message that grows as it is written, must not cover the newest item. */
function useStayingAtEnd<Item>(ref?: Ref<FlashListRef<Item>>) {
  const list = useRef<FlashListRef<Item>>(null);
  const height = useRef(0);
  const isAtEnd = useRef(true);
  useImperativeHandle(ref, () => list.current!);

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    // A list that has just become lower tells of a distance that nobody has scrolled.
    if (Math.abs(layoutMeasurement.height - height.current) > 1) return;
    const distance = contentSize.height - layoutMeasurement.height - contentOffset.y;
    isAtEnd.current = distance <= NEAR_END * height.current;
  }

  function onLayout({ nativeEvent }: LayoutChangeEvent) {
    const newHeight = nativeEvent.layout.height;
    // In the browser a covered screen is 0 high.
    if (newHeight === 0) return;
    if (newHeight < height.current && isAtEnd.current) void list.current?.scrollToEnd({ animated: false });
    height.current = newHeight;
  }

  return { ref: list, onScroll, onLayout };
}

/** As a share of what shows. */
const NEAR_END = 0.2;

/** Whoever reads the newest item sees the next one too. */
const FROM_BOTTOM = {
  startRenderingFromBottom: true,
  autoscrollToBottomThreshold: NEAR_END,
  animateAutoScrollToBottom: true,
};

const styles = AppStyleSheet.create({ fill: { flexGrow: 1 } });
