import type { Sample } from '@/illustrations/gallery/Sample';

export const results: Sample[] = [{ source: 'quizResultVIEW', width: 190, height: 190 }];
