import { useEffect, useRef, useState } from 'react';
import { Easing } from 'react-native';

import { Circle, Svg } from '@/platform/images/plainShapes';

const GLIDE_DURATION = 400;

interface Props {
  /** From 0 to 1, clockwise from the top in either reading direction, as on a clock. */
  fraction: number;
  size: number;
  /** Without it the arc is a slice of a pie. */
  ringWidth?: number;
  filledColor: string;
  unfilledColor: string;
}

export function Arc({ fraction, size, ringWidth, filledColor, unfilledColor }: Props) {
  const centre = size / 2;
  // A pie is a ring whose stroke reaches the centre.
  const strokeWidth = ringWidth ?? centre;
  const radius = centre - strokeWidth / 2;
  const length = 2 * Math.PI * radius;
  const circle = { cx: centre, cy: centre, r: radius, strokeWidth, fill: 'none' };

  return (
    <Svg width={size} height={size}>
      {fraction < 1 && <Circle {...circle} stroke={unfilledColor} />}
      {fraction > 0 && (
        <Circle
          {...circle}
          stroke={filledColor}
          strokeLinecap={ringWidth ? 'round' : 'butt'}
          strokeDasharray={fraction < 1 ? `${fraction * length} ${(1 - fraction) * length}` : undefined}
          // A circle's stroke begins at three o'clock.
          strokeDashoffset={length / 4}
        />
      )}
    </Svg>
  );
}

/** Starts at its first value and glides to each later one. At rest it costs no more than a plain arc. */
export function GlidingArc({ fraction, ...props }: Props) {
  const [shown, setShown] = useState(fraction);
  const reached = useRef(fraction);

  useEffect(() => {
    const from = reached.current;
    if (from === fraction) return;
    const startedAt = Date.now();
    let frame = requestAnimationFrame(function step() {
      const time = (Date.now() - startedAt) / GLIDE_DURATION;
      reached.current = time < 1 ? from + (fraction - from) * Easing.out(Easing.cubic)(time) : fraction;
      setShown(reached.current);
      if (time < 1) frame = requestAnimationFrame(step);
    });
    return () => cancelAnimationFrame(frame);
  }, [fraction]);

  return <Arc {...props} fraction={shown} />;
}
