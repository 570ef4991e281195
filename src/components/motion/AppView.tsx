/*
 * Wraps children in a view that plays an animation when it mounts. `AppView` picks the case: bare
 * children, an animation of the caller's choice, or the fixed fade of a screen. `AnimatedView`
 * then runs one progress value from 0 to 1 in each round, from which `animatedStyle` makes the
 * style, and a timer starts the next round. Its effect owns both the motion and the timer, and its
 * cleanup ends them.
 */
import { type Ref, useEffect, useMemo, useState } from 'react';
import { Animated, Easing, type View, type ViewProps } from 'react-native';

import { CommonStyles } from '@/components/styles/CommonStyles';

import { animatedStyle, type AnimationName, useNativeDriver } from './viewAnimations';

export const AppViewTypes = { DEFAULT: 0, STACK_SCREEN: 1, VIDEO: 3 } as const;

interface AnimationProps extends ViewProps {
  animation?: AnimationName;
  duration?: number;
  easing?: 'ease' | 'ease-in-out' | 'linear';
  iterationCount?: number | 'infinite';
  /** The rest between two rounds. */
  iterationDelay?: number;
  /** Another value plays it again, and keeps what the children hold: a `key` would make them anew. */
  replay?: unknown;
  ref?: Ref<View>;
}

interface Props extends AnimationProps {
  /** Without it the children stand alone, with no view around them. */
  animate?: boolean;
  type?: (typeof AppViewTypes)[keyof typeof AppViewTypes];
}

/** Plays an animation when it appears. A new `key` plays it again. */
export function AppView({ animate, type = AppViewTypes.DEFAULT, ...props }: Props) {
  // Switching `animate` changes the tree around the children, so React mounts them anew and their
  // state is lost.
  if (!animate) return props.children;
  if (type === AppViewTypes.DEFAULT) return <AnimatedView {...props} />;

  // Types other than `DEFAULT` keep just these four props; the caller's animation, timing and
  // `replay` are dropped.
  const { style, ref, testID, children } = props;
  return (
    <AnimatedView
      animation="fadeIn"
      duration={500}
      easing="ease-in-out"
      style={[CommonStyles.flex, style]}
      ref={ref}
      testID={testID}
    >
      {children}
    </AnimatedView>
  );
}

const easings = {
  ease: Easing.bezier(0.25, 0.1, 0.25, 1),
  'ease-in-out': Easing.inOut(Easing.ease),
  linear: Easing.linear,
};

function AnimatedView({
  animation,
  duration = 1000,
  easing = 'ease',
  iterationCount = 1,
  iterationDelay = 0,
  replay,
  ref,
  style,
  ...viewProps
}: AnimationProps) {
  const [progress] = useState(() => new Animated.Value(0));
  const motion = useMemo(() => animation && animatedStyle(animation, progress), [animation, progress]);

  useEffect(() => {
    if (!animation) return;
    const rounds = iterationCount === 'infinite' ? Infinity : iterationCount;
    let rest: ReturnType<typeof setTimeout> | undefined;

    function play(round: number) {
      // The last round left the value at 1, so it has to go back before the next run to 1.
      progress.setValue(0);
      const timing = { toValue: 1, duration, easing: easings[easing], useNativeDriver, isInteraction: false };
      Animated.timing(progress, timing).start(({ finished }) => {
        // A stopped motion reports `finished` as false, so the cleanup can't set off another
        // round. The count is checked after a round, so a count of 0 still plays once.
        if (finished && round < rounds) rest = setTimeout(() => play(round + 1), iterationDelay);
      });
    }

    play(1);
    return () => {
      clearTimeout(rest);
      progress.stopAnimation();
    };
  }, [animation, duration, easing, iterationCount, iterationDelay, progress, replay]);

  return <Animated.View {...viewProps} ref={ref} style={[style, motion]} />;
}
