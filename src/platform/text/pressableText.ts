import type { GestureResponderEvent, TextProps } from 'react-native';

type Handler = (event: GestureResponderEvent) => void;

/** The props that make a stretch of text a link. */
export function pressableText(onPress: Handler, onLongPress?: Handler): TextProps {
  return { accessibilityRole: 'link', onPress, onLongPress };
}
