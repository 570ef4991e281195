import type { GestureResponderEvent, TextProps } from 'react-native';

type Handler = (event: GestureResponderEvent) => void;

/** A text in the browser knows neither keys nor long presses; a long touch arrives as the context menu. */
export function pressableText(onPress: Handler, onLongPress?: Handler): TextProps {
  const browserHandlers = {
    onKeyDown(event: GestureResponderEvent & { key: string }) {
      if (event.key !== 'Enter') return;
      event.stopPropagation();
      onPress(event);
    },
    onContextMenu(event: GestureResponderEvent) {
      if (!onLongPress) return;
      event.preventDefault();
      onLongPress(event);
    },
  };
  return { accessibilityRole: 'link', onPress, ...browserHandlers };
}
