import { useEffect, useRef } from 'react';

import { isRTL } from '@/platform/direction/direction';
import { BAND_SHARE, type LightBandProps, SWEEP_MS } from './LightBandProps';

/** The browser's own animation: `Animated` would draw every band anew in each frame, on the app's thread. */
export function LightBand({ colors }: LightBandProps) {
  const band = useRef<HTMLDivElement>(null);

  useEffect(() => {
    if (matchMedia('(prefers-reduced-motion: reduce)').matches) return;
    const way = isRTL() ? -100 : 100;
    const sweep = band.current!.animate(
      { translate: ['0%', `${way + way / BAND_SHARE}%`] },
      { duration: SWEEP_MS, iterations: Infinity },
    );
    sweep.startTime = 0; // All bands move in step.
    return () => sweep.cancel();
  }, []);

  return <div ref={band} style={{ ...outside, background: `linear-gradient(90deg, ${colors.join()})` }} />;
}

const outside = {
  position: 'absolute',
  insetBlock: 0,
  insetInlineEnd: '100%',
  width: `${BAND_SHARE * 100}%`,
} as const;
