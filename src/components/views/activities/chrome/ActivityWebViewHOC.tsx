import { type ComponentType, useRef, useState } from 'react';
import { Platform } from 'react-native';

import { SCROLL_DIRECTION } from '@/components/carousel/CarouselConstants';
import { ActivityUtils } from '@/components/views/activities/ActivityUtils';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import type { PageOptions } from '@/platform/webpage/EmbeddedPageProps';

export interface WebViewChrome {
  /** For the player's `WebPage`. */
  onScroll: NonNullable<PageOptions['onScroll']>;
  /** For the same. A page with nothing to scroll counts as read to its end. */
  onScrollableChange: NonNullable<PageOptions['onScrollableChange']>;
  /** For its `onLoad` and `onLoadFailure`: the new page may be too short to scroll the header back in. */
  onNewPage: () => void;
  canShowHeader: boolean;
  /** The page is scrolled to its end. */
  canShowFooter: boolean;
}

/** Android's web view stops a little short of the page's end. */
const ANDROID_ALLOWANCE = 50;

/** Lets the header and the footer of a player that shows a web page follow the page's scrolling. */
export function ActivityWebViewHOC<Props extends object>(Player: ComponentType<Props & WebViewChrome>) {
  return function WithWebViewChrome(props: Props) {
    const [canShowHeader, setCanShowHeader] = useState(true);
    // A browser can't watch another origin's page: there it counts as read to its end.
    const [isScrollable, setIsScrollable] = useState(Platform.OS !== 'web');
    const [isAtEnd, setIsAtEnd] = useState(false);
    const lastOffset = useRef(0);

    const onScroll = useLatestCallback<Parameters<WebViewChrome['onScroll']>, void>(({ nativeEvent }) => {
      const { contentOffset, contentSize, layoutMeasurement, contentInset } = nativeEvent;
      const { y } = contentOffset;
      const direction = ActivityUtils.findDirectionOfSwipe(y, lastOffset.current);
      lastOffset.current = y;

      // However slowly the page has come back to its top, the way out shows there.
      if (y <= 0) setCanShowHeader(true);
      else if (direction !== SCROLL_DIRECTION.UN_DETERMINED)
        setCanShowHeader(direction === SCROLL_DIRECTION.UP);

      const allowance = Platform.OS === 'ios' ? contentInset.bottom : ANDROID_ALLOWANCE;
      setIsAtEnd(Math.ceil(y + allowance) >= Math.floor(contentSize.height - layoutMeasurement.height));
    });

    const onNewPage = useLatestCallback(() => {
      lastOffset.current = 0;
      setCanShowHeader(true);
    });

    return (
      <Player
        {...props}
        onScroll={onScroll}
        onNewPage={onNewPage}
        onScrollableChange={setIsScrollable}
        canShowHeader={canShowHeader || !isScrollable}
        canShowFooter={isAtEnd || !isScrollable}
      />
    );
  };
}
