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
> {
  /** Called near the top, where the older items go. */
  onStartReached?: () => void;
  /** The page above is on its way, or why it didn't come. */
  olderPage?: PagedListProps<Item>['nextPage'];
}

/** A list that is read from its end, as a conversation is. What comes in above or below moves nothing on screen. */
export function BottomUpList<Item>({
  onStartReached,
  olderPage,
  contentContainerStyle,
  ...props
}: Props<Item>) {
  return (
    <PagedList
      {...props}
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

/** Whoever reads the newest item sees the next one too. */
const FROM_BOTTOM = {
  startRenderingFromBottom: true,
  autoscrollToBottomThreshold: 0.2,
  animateAutoScrollToBottom: true,
};

const styles = AppStyleSheet.create({ fill: { flexGrow: 1 } });
