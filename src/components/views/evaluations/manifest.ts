import type { Feature } from '@/navigation/slots';

/** Surveys, feedback, on-the-job training, grading and the closing of a batch. */
export const evaluations: Feature = {};
