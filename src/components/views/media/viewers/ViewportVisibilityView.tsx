import { useEffect, useEffectEvent, useRef } from 'react';
import { Dimensions, View, type ViewProps } from 'react-native';

interface Props extends ViewProps {
  /** Whether it lies wholly inside the window, if it fits in: at the first measurement, and at each change. */
  onChange: (isVisible: boolean) => void;
  /** At each measurement that finds nothing of it in the window. */
  onOutOfSight?: () => void;
  /** Between measurements, in milliseconds. */
  delay?: number;
  disabled?: boolean;
}

/** Layouts are rounded to pixels, windows are not. */
const ROUNDING = 1;

/** A view that keeps measuring where it is. That costs: disable it whenever the answer doesn't matter. */
export function ViewportVisibilityView({ onChange, onOutOfSight, delay = 100, disabled, ...props }: Props) {
  const view = useRef<View>(null);
  const reportChange = useEffectEvent(onChange);
  const reportOutOfSight = useEffectEvent(() => onOutOfSight?.());

  useEffect(() => {
    if (disabled) return;
    let reported: boolean | undefined;
    function evaluate(_x: number, _y: number, width: number, height: number, left: number, top: number) {
      const window = Dimensions.get('window');
      const [right, bottom] = [left + width, top + height];
      const isOutOfSight = bottom <= 0 || top >= window.height || right <= 0 || left >= window.width;
      const isVisible =
        !isOutOfSight &&
        top >= -ROUNDING &&
        bottom <= window.height + ROUNDING &&
        right <= window.width + ROUNDING;
      if (isOutOfSight) reportOutOfSight();
      // While the phone turns, the frame and the window can be of two moments.
      const fits = width <= window.width + ROUNDING && height <= window.height + ROUNDING;
      if (!fits || isVisible === reported) return;
      reported = isVisible;
      reportChange(isVisible);
    }
    // Not `measureInWindow`, which on Android counts from below the status bar.
    const timer = setInterval(() => view.current?.measure(evaluate), delay);
    return () => clearInterval(timer);
  }, [disabled, delay]);

  return <View {...props} ref={view} collapsable={false} />;
}
