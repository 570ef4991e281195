import { useState } from 'react';
import { View } from 'react-native';

import { AppStyleSheet } from '@/components/styles/AppStyleSheet';
import { CommonStyles } from '@/components/styles/CommonStyles';
import { AppText, TextType } from '@/components/text/AppText';
import { linesInLargeFont } from '@/components/text/fontScale';
import { readableOn } from '@/theme/colors';
import { CurrentTheme } from '@/theme/CurrentTheme';

import { type Frame, type Placement, placeTooltip, type Size, WINDOW_MARGIN } from './placeTooltip';

export interface TooltipLook {
  text: string;
  /** Below by default. */
  placement?: Placement;
  /** The bubble's; the text takes the colour that can be read on it. */
  color?: string;
  numberOfLines?: number;
}

const MAX_WIDTH = 280;
const ARROW = 10;

export function TooltipBubble({
  anchor,
  area,
  text,
  placement = 'bottom',
  color = CurrentTheme.Theme.COREGREY1,
  numberOfLines = 5,
}: TooltipLook & { anchor: Frame; area: Size }) {
  const [size, setSize] = useState<Size>();
  const place = size && placeTooltip(anchor, size, area, placement);

  // Unseen until it has been measured, since its place follows from its size.
  return (
    <View
      style={[
        styles.holder,
        { width: Math.min(MAX_WIDTH, area.width - 2 * WINDOW_MARGIN) },
        place ? { start: place.start, top: place.top } : CommonStyles.zeroOpacity,
      ]}
    >
      <View
        style={[styles.bubble, { backgroundColor: color }]}
        onLayout={(event) => setSize(event.nativeEvent.layout)}
      >
        {place && (
          <View
            style={[
              styles.arrow,
              { backgroundColor: color, start: place.arrowAt - ARROW / 2 },
              place.side === 'bottom' ? styles.arrowUp : styles.arrowDown,
            ]}
          />
        )}
        <AppText
          role="alert"
          type={TextType.SMEDIUM}
          numberOfLines={linesInLargeFont(numberOfLines)}
          style={{ color: readableOn(color) }}
        >
          {text}
        </AppText>
      </View>
    </View>
  );
}

const styles = AppStyleSheet.create({
  holder: { position: 'absolute', alignItems: 'flex-start', pointerEvents: 'none' },
  bubble: {
    maxWidth: '100%',
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 6,
    boxShadow: `0 2px 8px ${CurrentTheme.Theme.SHADOW2}`,
  },
  arrow: {
    position: 'absolute',
    width: ARROW,
    height: ARROW,
    borderRadius: 2,
    transform: [{ rotate: '45deg' }],
  },
  arrowUp: { top: 1 - ARROW / 2 },
  arrowDown: { bottom: 1 - ARROW / 2 },
});
