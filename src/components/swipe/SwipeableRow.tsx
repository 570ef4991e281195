import { type ReactNode, type Ref, useImperativeHandle, useLayoutEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { useLatestCallback } from '@/core/base/useLatestCallback';
import { takesSidewaysDrags } from '@/platform/direction/sideways';
import { useScreenReader } from '@/platform/device/useScreenReader';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { createSwiper, type SwipeableRowHandle, type SwipeSettings } from './createSwiper';

export type { SwipeableRowHandle };

interface Props extends SwipeSettings {
  ref?: Ref<SwipeableRowHandle>;
  /** The foreground. It gives the row its height. */
  item: ReactNode;
  /** The item's id. A list uses its cells again for other items, which must not find the row open. */
  itemKey: string | number;
  /** The panel at the start of the line. It brings its own width, and is stretched to the row's height. */
  left?: ReactNode;
  /** The panel at the end of the line. */
  right?: ReactNode;
  isSwipeEnable: boolean;
  backgroundColor?: string;
}

/**
 * A row of a list that slides aside to uncover an action. With a keyboard, the focus uncovers it; with a
 * screen reader, it stands beside the item.
 */
export function SwipeableRow({ isSwipeEnable, ...props }: Props) {
  return isSwipeEnable ? <RowWithPanels {...props} /> : props.item;
}

function RowWithPanels({
  ref,
  item,
  itemKey,
  left,
  right,
  backgroundColor = CurrentTheme.Theme.WHITE,
  ...settings
}: Omit<Props, 'isSwipeEnable'>) {
  const latestSettings = useLatestCallback(() => settings);
  const [isDragging, setIsDragging] = useState(false);
  const [swiper] = useState(() => createSwiper(latestSettings, setIsDragging));
  const hasScreenReader = useScreenReader();
  useImperativeHandle(ref, () => swiper.row, [swiper]);
  useLayoutEffect(() => swiper.reset(), [swiper, itemKey]);

  if (hasScreenReader) {
    return (
      <View style={[CommonStyles.flexRow, { backgroundColor }]}>
        {left}
        <View style={CommonStyles.flex}>{item}</View>
        {right}
      </View>
    );
  }

  const panel = (side: 'left' | 'right', content: ReactNode) =>
    content ? (
      <View
        style={[styles.panel, side === 'left' ? styles.atStart : styles.atEnd]}
        onLayout={({ nativeEvent }) => swiper.measurePanel(side, nativeEvent.layout.width)}
        onFocus={() => swiper.focusPanel(side)}
        onBlur={swiper.blurPanel}
      >
        {content}
      </View>
    ) : null;

  return (
    <View style={[CommonStyles.noOverflow, { backgroundColor }]}>
      <Animated.View
        {...swiper.panHandlers}
        style={[styles.foreground, { backgroundColor, transform: [{ translateX: swiper.translateX }] }]}
      >
        {item}
        {/* Or letting go of the mouse would click the item, which has moved along with it. */}
        {isDragging && <View style={StyleSheet.absoluteFill} />}
      </Animated.View>
      {panel('left', left)}
      {panel('right', right)}
    </View>
  );
}

const styles = AppStyleSheet.create({
  // Over the panels, though it comes before them in the order of reading.
  foreground: { zIndex: 1, ...takesSidewaysDrags },
  panel: { position: 'absolute', top: 0, bottom: 0, flexDirection: 'row' },
  atStart: { start: 0 },
  atEnd: { end: 0 },
});
