import type { Family } from '@/illustrations/Drawing';

export const evaluations = {} satisfies Family;
