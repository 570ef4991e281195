import type { Family } from '@/illustrations/Drawing';

export const emptyLists = {} satisfies Family;
