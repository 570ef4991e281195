import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** A header over a row of cards. */
const USUAL_HEIGHT = 320;

/**
 * Where each widget lies, added up from the heights of those above it. Left to itself, the list in a browser
 * doesn't notice a widget that moves up because another has hidden, and would never count it as seen.
 */
export function useWidgetLayouts() {
  const [heights, setHeights] = useState<Record<number, number>>({});
  const heightOf = (index: number) => heights[index] ?? USUAL_HEIGHT;

  function onWidgetLayout(index: number, { nativeEvent: { layout } }: LayoutChangeEvent) {
    // Behind another screen nothing has a size.
    if (layout.width === 0) return;
    setHeights((known) => (known[index] === layout.height ? known : { ...known, [index]: layout.height }));
  }

  function getItemLayout(_widgets: unknown, index: number) {
    let offset = 0;
    for (let above = 0; above < index; above++) offset += heightOf(above);
    return { index, offset, length: heightOf(index) };
  }

  const isEmpty = (index: number) => heights[index] === 0;

  return { onWidgetLayout, getItemLayout, isEmpty };
}
