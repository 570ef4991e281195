import type { Family } from '@/illustrations/Drawing';

export const rewards = {} satisfies Family;
