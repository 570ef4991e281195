import {
  type GestureResponderEvent,
  type Insets,
  Pressable,
  type Role,
  StyleSheet,
  View,
} from 'react-native';

import type { PressAreaProps } from './PressAreaProps';

// A plain "button" would become a <button>, which may not hold another one, as a card does. With a fallback
// role behind it the element stays a <div>, and is a button to the screen reader all the same.
const BUTTON = 'button generic' as Role;

/** Adds what the browser lacks: the touch margin, a wash in place of the ripple, and the space bar. */
export function PressArea({
  feedback,
  feedbackColor,
  accessibilityRole,
  role = accessibilityRole as Role,
  hitSlop,
  style,
  children,
  ...props
}: PressAreaProps) {
  const hasWash = feedback !== 'none' && feedback !== 'fade';

  function onKeyDown(event: GestureResponderEvent & { key: string; repeat: boolean }) {
    if (event.key !== ' ' || event.target !== event.currentTarget || props.disabled) return;
    event.preventDefault();
    if (!event.repeat) props.onPress?.(event);
  }

  return (
    <Pressable
      {...props}
      {...{ onKeyDown }}
      role={role === 'button' ? BUTTON : role}
      style={({ pressed }) => [styles.area, style, pressed && feedback === 'fade' && styles.faded]}
    >
      {({ pressed }) => (
        <>
          {hitSlop && !props.disabled ? <View style={[styles.margin, edgesOf(hitSlop)]} /> : null}
          {children}
          {pressed && hasWash && (
            <View
              style={[
                styles.wash,
                feedback === 'borderlessRipple' && styles.round,
                { backgroundColor: feedbackColor },
              ]}
            />
          )}
        </>
      )}
    </Pressable>
  );
}

function edgesOf(slop: Insets | number) {
  if (typeof slop === 'number') return { top: -slop, bottom: -slop, left: -slop, right: -slop };
  const { top = 0, bottom = 0, left = 0, right = 0 } = slop;
  return { top: -top, bottom: -bottom, left: -left, right: -right };
}

const styles = StyleSheet.create({
  // The focus ring lies inside the edge, where a list or a card can't cut it off.
  area: { outlineOffset: -1, userSelect: 'none' },
  faded: { opacity: 0.4 },
  margin: { position: 'absolute' },
  wash: { position: 'absolute', inset: 0, borderRadius: 'inherit', opacity: 0.3, pointerEvents: 'none' },
  round: { inset: -4, borderRadius: 999 },
});
