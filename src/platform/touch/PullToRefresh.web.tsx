import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, Pressable, StyleSheet, View, type ViewStyle } from 'react-native';

import type { PullToRefreshProps } from './PullToRefreshProps';
import { watchPull } from './watchPull.web';

const DISC = 36;
const HIDDEN_AT = -DISC - 4;
const RESTS_AT = 12;
/** How far the finger must pull. The disc follows at half its speed. */
const FULL_PULL = 2 * (RESTS_AT - HIDDEN_AT);
/** A mouse this near the top brings the button out. */
const MOUSE_ZONE = 64;

/** A disc that follows the finger, as on Android. A mouse or the Tab key finds it as a button. */
export function PullToRefresh({
  refreshing,
  onRefresh,
  color,
  backgroundColor,
  label,
  progressViewOffset = 0,
  children,
}: PullToRefreshProps) {
  const area = useRef<View & HTMLElement>(null);
  const [pull, setPull] = useState(0);
  const [isMouseNear, setIsMouseNear] = useState(false);
  const [hasFocus, setHasFocus] = useState(false);
  const [hasMouse] = useState(() => matchMedia('(any-hover: hover)').matches);

  const onRelease = useEffectEvent((distance: number) => {
    setPull(0);
    if (distance >= FULL_PULL && !refreshing) onRefresh();
  });
  useEffect(
    () => watchPull(area.current!, { onMove: setPull, onRelease: (distance) => onRelease(distance) }),
    [],
  );

  const isPulled = pull > 0 && !refreshing;
  const isShown = isPulled || refreshing || isMouseNear || hasFocus;
  const top = isPulled ? HIDDEN_AT + Math.min(pull, 1.5 * FULL_PULL) / 2 : isShown ? RESTS_AT : HIDDEN_AT;
  const disc = [styles.disc, { backgroundColor }];
  const sign = refreshing ? (
    <ActivityIndicator color={color} aria-label={label} />
  ) : (
    <Arrow color={color} pull={pull / FULL_PULL} />
  );

  return (
    <View
      ref={area}
      style={styles.area}
      onPointerMove={({ nativeEvent: { pointerType, clientY } }) => {
        const below = clientY - area.current!.getBoundingClientRect().top - progressViewOffset;
        setIsMouseNear(pointerType === 'mouse' && below < MOUSE_ZONE);
      }}
      onPointerLeave={() => setIsMouseNear(false)}
    >
      <View style={[styles.track, { top: progressViewOffset }]}>
        <View style={[!isPulled && glides, { opacity: isShown ? 1 : 0, transform: [{ translateY: top }] }]}>
          {hasMouse ? (
            <Pressable
              role="button"
              aria-label={label}
              style={disc}
              onPress={() => refreshing || onRefresh()}
              onFocus={({ target }) => setHasFocus((target as unknown as Element).matches(':focus-visible'))}
              onBlur={() => setHasFocus(false)}
            >
              {sign}
            </Pressable>
          ) : (
            <View style={disc}>{sign}</View>
          )}
        </View>
      </View>
      {children}
    </View>
  );
}

/** Turns with the pull, and is pale until letting go would refresh. */
function Arrow({ color, pull }: { color: string; pull: number }) {
  const style = { rotate: `${pull}turn`, opacity: pull > 0 && pull < 1 ? 0.4 : 1 };
  return (
    <svg aria-hidden width={20} height={20} viewBox="0 0 24 24" style={style}>
      <path
        d="M19.5 15A8 8 0 1 1 18 6.7L20.5 9.5M20.5 4.5v5h-5"
        fill="none"
        stroke={color}
        strokeWidth={2.2}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </svg>
  );
}

const glides = { transitionProperty: 'transform, opacity', transitionDuration: '200ms' } as ViewStyle;

const styles = StyleSheet.create({
  area: { flexGrow: 1, flexShrink: 1 },
  track: {
    position: 'absolute',
    zIndex: 1,
    width: '100%',
    height: 3 * DISC,
    alignItems: 'center',
    // Unlike "hidden", this can't be scrolled by the focus.
    overflow: 'clip' as ViewStyle['overflow'],
    pointerEvents: 'box-none',
  },
  disc: {
    width: DISC,
    height: DISC,
    borderRadius: DISC / 2,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 1px 4px rgba(19, 25, 29, 0.3)',
  },
});
