import { type Animated, Platform, type ViewStyle } from 'react-native';

/** The browser has no native driver, and complains when it is asked for one. */
export const useNativeDriver = Platform.OS !== 'web';

/** The values that a property takes, at even steps from the start of an animation to its end. */
type Steps = <Value extends number | string>(...values: Value[]) => Animated.AnimatedInterpolation<Value>;

const animations = {
  pulse: (steps) => ({ transform: [{ scale: steps(1, 1.08, 1) }] }),
  fadeIn: (steps) => ({ opacity: steps(0, 1) }),
  fadeInUp: (steps) => ({ opacity: steps(0, 1), transform: [{ translateY: steps(32, 0) }] }),
  slideInUp: (steps) => ({ transform: [{ translateY: steps(100, 0) }] }),
  flipInX: (steps) => ({
    opacity: steps(0, 1, 1, 1),
    transform: [{ perspective: 400 }, { rotateX: steps('90deg', '-18deg', '8deg', '0deg') }],
  }),
  flash: (steps) => ({ opacity: steps(1, 0.1, 1, 0.1, 1) }),
  shake: (steps) => ({ transform: [{ translateX: steps(0, -8, 8, -8, 8, -5, 5, -2, 0) }] }),
  bounceIn: (steps) => ({
    opacity: steps(0, 1, 1, 1, 1),
    transform: [{ scale: steps(0.4, 1.12, 0.93, 1.03, 1) }],
  }),
  rotate: (steps) => ({ transform: [{ rotate: steps('0deg', '360deg') }] }),
  swing: (steps) => ({ transform: [{ rotate: steps('0deg', '16deg', '-12deg', '7deg', '-3deg', '0deg') }] }),
} satisfies Record<string, (steps: Steps) => Animated.WithAnimatedObject<ViewStyle>>;

export type AnimationName = keyof typeof animations;

/** The style that plays an animation while `progress` runs from 0 to 1. */
export function animatedStyle(name: AnimationName, progress: Animated.Value) {
  return animations[name]((...values) =>
    progress.interpolate({
      inputRange: values.map((_, index) => index / (values.length - 1)),
      outputRange: values as number[] | string[],
    }),
  );
}
