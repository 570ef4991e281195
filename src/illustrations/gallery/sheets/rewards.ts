import type { Sample } from '@/illustrations/gallery/Sample';

export const rewards: Sample[] = [];
