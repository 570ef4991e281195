import { Pressable, type PressableProps, StyleSheet } from 'react-native';

import type { PressAreaProps } from './PressAreaProps';

/** One view that takes presses and shows them. */
export function PressArea({ feedback, feedbackColor, useForeground, style, ...props }: PressAreaProps) {
  const isRipple = feedback === 'ripple' || feedback === 'borderlessRipple';
  const ripple = isRipple
    ? { color: feedbackColor, borderless: feedback === 'borderlessRipple', foreground: useForeground }
    : undefined;

  // A style that isn't a function spares the redraw on every press.
  let shownStyle: PressableProps['style'] = style;
  if (feedback === 'fade') shownStyle = ({ pressed }) => (pressed ? [style, styles.faded] : style);
  if (feedback === 'highlight') {
    shownStyle = ({ pressed }) =>
      pressed ? [{ backgroundColor: feedbackColor }, style, styles.highlighted] : style;
  }

  return <Pressable {...props} android_ripple={ripple} style={shownStyle} />;
}

const styles = StyleSheet.create({
  faded: { opacity: 0.4 },
  highlighted: { opacity: 0.7 },
});
