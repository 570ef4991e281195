import type { Family } from '@/illustrations/Drawing';

export const quizService = {} satisfies Family;
