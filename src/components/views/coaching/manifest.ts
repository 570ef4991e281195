import type { Feature } from '@/navigation/slots';

/** Coachings: created and followed by a manager, received by a learner. */
export const coaching: Feature = {};
