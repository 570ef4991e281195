import type { Insets } from 'react-native';

import { TOUCH_TARGET } from '@/components/styles/CommonStyles';

const missing = (size: number) => Math.max(0, (TOUCH_TARGET - size) / 2);

/** The margin that makes a small thing as easy to hit as a finger needs. */
export function hitSlopFor(width: number, height = width): Insets {
  return { top: missing(height), bottom: missing(height), left: missing(width), right: missing(width) };
}
