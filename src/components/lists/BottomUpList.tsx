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
  | 'onContentSizeChange'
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
      {...useStayingAtEnd(props.data, ref)}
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

/** Neither the keyboard nor an item whose content comes later may push the newest one out of sight. */
function useStayingAtEnd<Item>(data: PagedListProps<Item>['data'], ref?: Ref<FlashListRef<Item>>) {
  const list = useRef<FlashListRef<Item>>(null);
  const height = useRef(0);
  const distance = useRef(0);
  const measuredData = useRef(data);
  useImperativeHandle(ref, () => list.current!);

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = nativeEvent;
    // A list that has just become lower tells of a distance that nobody has scrolled.
    if (Math.abs(layoutMeasurement.height - height.current) > 1) return;
    distance.current = contentSize.height - layoutMeasurement.height - contentOffset.y;
  }

  function onLayout({ nativeEvent }: LayoutChangeEvent) {
    const newHeight = nativeEvent.layout.height;
    // In the browser a covered screen is 0 high.
    if (newHeight === 0) return;
    const isNearEnd = distance.current <= NEAR_END * height.current;
    if (newHeight < height.current && isNearEnd) void list.current?.scrollToEnd({ animated: false });
    height.current = newHeight;
  }

  function onContentSizeChange() {
    // To a new item the list glides by itself. Who has begun to scroll up must not be taken back.
    const isAtEnd = measuredData.current === data && distance.current <= 1;
    if (isAtEnd) void list.current?.scrollToEnd({ animated: false });
    measuredData.current = data;
  }

  return { ref: list, onScroll, onLayout, onContentSizeChange };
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
