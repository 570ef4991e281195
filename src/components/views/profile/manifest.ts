import type { Feature } from '@/navigation/slots';

/** The user's profile, certificates and calendar. */
export const profile: Feature = {};
