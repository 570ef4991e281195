import { useState } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';

import { useComponentSize } from '@/components/screen/useComponentSize';
import { AppStyleSheet } from '@/components/styles/AppStyleSheet';

interface Props extends ScrollViewProps {
  /** The deck is held: a swipe that reaches this view's end must not go on to it. */
  canLockNestedScroll?: boolean;
}

/** Content that fills its room, and scrolls inside the deck where it is longer. */
export function CardScrollView({ canLockNestedScroll, contentContainerStyle, ...props }: Props) {
  const [room, onLayout] = useComponentSize();
  const [contentHeight, setContentHeight] = useState(0);
  const isLonger = room !== undefined && contentHeight > room.height + 1;

  return (
    <ScrollView
      {...props}
      contentContainerStyle={[styles.content, contentContainerStyle]}
      // On Android it would take every swipe from the deck, even with nothing to scroll.
      nestedScrollEnabled={isLonger && !canLockNestedScroll}
      bounces={false}
      overScrollMode="never"
      onLayout={onLayout}
      onContentSizeChange={(_width, height) => setContentHeight(height)}
    />
  );
}

const styles = AppStyleSheet.create({
  content: { flexGrow: 1 },
});
