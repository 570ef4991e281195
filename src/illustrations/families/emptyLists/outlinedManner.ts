import type { Person } from '@/illustrations/figure/Person';

// The pictures of missing recommendations: navy lines around flat blues.

export const NAVY = '#0A0C48';
export const BLUE = '#4460F1';
export const PALE = '#E3F8FE';

/** One tone, without a shade. */
export const flat = (color: string) => [color, color] as const;

export const OUTLINED = { outline: NAVY, ink: NAVY, skin: flat('#fff') } satisfies Partial<Person>;
