import type { Feature } from '@/navigation/slots';

/** What a manager's people have let lapse. */
export const lapses: Feature = {};
