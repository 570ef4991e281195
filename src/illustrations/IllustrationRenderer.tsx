import { memo } from 'react';
import { type Insets, type StyleProp, View, type ViewStyle } from 'react-native';

import { AppTouchable } from '@/components/touch/AppTouchable';
import type { IllustrationKey } from '@/theme/IllustrationNames';

import { DrawingCanvas, type DrawingCanvasProps } from './DrawingCanvas';
import { findDrawing } from './findDrawing';

export interface IllustrationRendererProps extends DrawingCanvasProps {
  /** A value of `IllustrationNames`. Left out, it is the filled check circle; null draws nothing. */
  source?: IllustrationKey | null;
  containerStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
  /** Makes a drawing that can be pressed a tick box to the screen reader. */
  checked?: boolean;
  hitSlop?: Insets;
  /** For a drawing that can be pressed, or that says something no text beside it says. */
  accessibilityLabel?: string;
  testID?: string;
}

/** The drawing of a key in a container. A key without a drawing leaves the container empty. */
export const IllustrationRenderer = memo(function IllustrationRenderer({
  source,
  containerStyle,
  onPress,
  checked,
  hitSlop,
  accessibilityLabel,
  testID,
  ...canvas
}: IllustrationRendererProps) {
  const drawing = findDrawing(source);
  const content = drawing && <DrawingCanvas drawing={drawing} {...canvas} />;
  const container = { style: containerStyle, accessibilityLabel, testID };
  const tickBox = checked !== undefined && ({ role: 'checkbox', 'aria-checked': checked } as const);

  return onPress ? (
    <AppTouchable {...container} {...tickBox} borderLessRipple hitSlop={hitSlop} onPress={() => onPress()}>
      {content}
    </AppTouchable>
  ) : (
    <View {...container} {...(accessibilityLabel && { accessible: true, role: 'img' })}>
      {content}
    </View>
  );
});
