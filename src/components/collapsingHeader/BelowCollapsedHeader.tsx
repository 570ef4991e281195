import { type ReactNode, useLayoutEffect } from 'react';
import { View } from 'react-native';

import { useHeaderScroll } from './HeaderScroll';

/** For content that scrolls in its own way: the header collapses, and leaves it the rest of the screen. */
export function BelowCollapsedHeader({ children }: { children: ReactNode }) {
  const { offset, height, distance } = useHeaderScroll();
  useLayoutEffect(() => offset.setValue(distance), [offset, distance]);
  return <View style={{ flex: 1, marginTop: height - distance }}>{children}</View>;
}
