import type { Feature } from '@/navigation/slots';

export const classroom: Feature = {};
