import type { Feature } from '@/navigation/slots';

export const live: Feature = {};
