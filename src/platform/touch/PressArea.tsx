import { Pressable, type PressableProps, StyleSheet } from 'react-native';

import type { PressAreaProps } from './PressAreaProps';

/** One view that takes presses and shows them. */
export function PressArea({ feedback, feedbackColor, style, ...props }: PressAreaProps) {
  let ripple: PressableProps['android_ripple'];
  // A style that isn't a function spares the redraw on every press.
  let shownStyle: PressableProps['style'] = style;
  if (feedback === 'borderlessRipple') ripple = { color: feedbackColor, borderless: true };
  if (feedback === 'ripple') {
    // Android cuts a ripple off at round corners only where it lies over the content, and that is cut off too.
    ripple = { color: feedbackColor, foreground: true };
    if (StyleSheet.flatten(style)?.borderRadius) shownStyle = [style, styles.cut];
  }
  if (feedback === 'fade') shownStyle = ({ pressed }) => (pressed ? [style, styles.faded] : style);
  if (feedback === 'highlight') {
    shownStyle = ({ pressed }) =>
      pressed ? [{ backgroundColor: feedbackColor }, style, styles.highlighted] : style;
  }

  // Android goes on calling it busy until it is told otherwise. One that never is must not mention it: of a view that
  // does, TalkBack may not hear that it has been checked.
  const busy = 'aria-busy' in props && { 'aria-busy': !!props['aria-busy'] };

  return <Pressable {...props} {...busy} android_ripple={ripple} style={shownStyle} />;
}

const styles = StyleSheet.create({
  cut: { overflow: 'hidden' },
  faded: { opacity: 0.4 },
  highlighted: { opacity: 0.7 },
});
