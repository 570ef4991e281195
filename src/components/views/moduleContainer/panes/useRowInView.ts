import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView, View } from 'react-native';

import { useLatestCallback } from '@/core/base/useLatestCallback';

/** So much of what follows shows below the row. */
const PEEK = 48;

/**
 * Scrolls down until the row that holds `row` is in view, whenever `rowKey` names another one. It follows the
 * row while the page is still settling, and leaves the page alone once the learner has touched it.
 */
export function useRowInView(rowKey: number) {
  const scrollView = useRef<ScrollView>(null);
  const page = useRef<View>(null);
  const row = useRef<View>(null);
  const view = useRef({ offset: 0, height: 0, isFollowing: false });

  const follow = useLatestCallback(() => {
    if (!view.current.isFollowing || !view.current.height || !page.current) return;
    row.current?.measureLayout(page.current, (_x, top, _width, height) => {
      const y = top + height + PEEK - view.current.height;
      if (y > view.current.offset) scrollView.current?.scrollTo({ y, animated: true });
    });
  });

  useEffect(() => {
    view.current.isFollowing = true;
    follow();
  }, [rowKey, follow]);

  return {
    scrollView,
    page,
    row,
    follow,
    stopFollowing() {
      view.current.isFollowing = false;
    },
    noteOffset(offset: number) {
      view.current.offset = offset;
    },
    onLayout({ nativeEvent }: LayoutChangeEvent) {
      view.current.height = nativeEvent.layout.height;
      follow();
    },
  };
}
