import type { Family } from '@/illustrations/Drawing';

export const journeys = {} satisfies Family;
