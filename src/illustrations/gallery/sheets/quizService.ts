import type { Sample } from '@/illustrations/gallery/Sample';

export const quizService: Sample[] = [];
