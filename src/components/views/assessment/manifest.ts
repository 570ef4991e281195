import type { Feature } from '@/navigation/slots';

/** Rating skills, the road through a skill, the newcomer's first steps and the career page. */
export const assessment: Feature = {};
