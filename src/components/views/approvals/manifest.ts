import type { Feature } from '@/navigation/slots';

/** Requests that wait for a manager's word. */
export const approvals: Feature = {};
