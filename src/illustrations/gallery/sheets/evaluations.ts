import type { Sample } from '@/illustrations/gallery/Sample';

export const evaluations: Sample[] = [];
