import type { Sample } from '@/illustrations/gallery/Sample';

export const skills: Sample[] = [{ source: 'noAssessment' }];
