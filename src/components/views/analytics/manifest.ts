import type { Feature } from '@/navigation/slots';

/** How a manager's people learn. */
export const analytics: Feature = {};
