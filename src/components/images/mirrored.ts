import { isRTL } from '@/platform/direction/direction';

const MIRROR = { transform: [{ scaleX: -1 }] };

/** The style that turns an arrow, or anything else that points along the line, in right-to-left languages. */
export const mirrored = (directionSense: boolean | undefined) =>
  directionSense && isRTL() ? MIRROR : undefined;
