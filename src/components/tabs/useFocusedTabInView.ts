import { useEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';

import { isRTL } from '@/platform/direction/direction';
import { rightToLeftScrollX } from '@/platform/direction/sideways';

/** So much of the neighbouring tabs stays in view, to show that there are more. */
const PEEK = 32;

const sum = (widths: number[]) => widths.reduce((total, width) => total + width, 0);

/**
 * Scrolls a strip of tabs by `wishedDistance` from its start, or by what is nearest to that and still shows
 * the focused tab whole. It goes by widths alone, which are the same in either reading direction.
 */
export function useFocusedTabInView(keys: (string | number)[], focusedIndex: number, wishedDistance = 0) {
  const stripRef = useRef<ScrollView>(null);
  const [stripWidth, setStripWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);
  const [widthsByKey, setWidthsByKey] = useState<Record<string, number>>({});

  const widths = keys.map((key) => widthsByKey[key] ?? 0);
  // The strip's padding and the tabs' margins, spread evenly.
  const spacing = Math.max(0, contentWidth - sum(widths)) / (keys.length + 1);
  const tabStart = sum(widths.slice(0, focusedIndex)) + spacing * (focusedIndex + 1);
  const tabWidth = widths[focusedIndex] ?? 0;
  const peek = Math.min(PEEK, Math.max(0, stripWidth - tabWidth) / 2);
  const showing = Math.min(
    Math.max(wishedDistance, tabStart + tabWidth + peek - stripWidth),
    tabStart - peek,
  );

  const maxDistance = contentWidth - stripWidth;
  const distance = Math.max(0, Math.min(showing, maxDistance));
  const x = isRTL() ? rightToLeftScrollX(distance, maxDistance) : distance;
  const canScroll = stripWidth > 0 && maxDistance > 0;

  useEffect(() => {
    if (canScroll) stripRef.current?.scrollTo({ x, animated: true });
  }, [canScroll, x, focusedIndex]);

  return {
    /** 0 until the strip is laid out. */
    stripWidth,
    stripProps: {
      ref: stripRef,
      horizontal: true,
      bounces: false,
      overScrollMode: 'never',
      showsHorizontalScrollIndicator: false,
      keyboardShouldPersistTaps: 'handled',
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => setStripWidth(nativeEvent.layout.width),
      onContentSizeChange: setContentWidth,
    } as const,
    measureTab:
      (key: string | number) =>
      ({ nativeEvent: { layout } }: LayoutChangeEvent) =>
        setWidthsByKey((known) => ({ ...known, [key]: layout.width })),
  };
}
