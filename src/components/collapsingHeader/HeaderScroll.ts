import { createContext, use } from 'react';
import type { Animated } from 'react-native';

interface HeaderScroll {
  /** How far the content has scrolled; the header follows it. */
  offset: Animated.Value;
  /** The room that the open header takes, and how much of it scrolling wins back. */
  height: number;
  distance: number;
}

export const HeaderScrollContext = createContext<HeaderScroll | undefined>(undefined);

export function useHeaderScroll() {
  const scroll = use(HeaderScrollContext);
  if (!scroll) throw new Error('This content must stand inside a CollapsingHeaderScrollView');
  return scroll;
}
