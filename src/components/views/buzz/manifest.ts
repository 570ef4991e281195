import type { Feature } from '@/navigation/slots';

export const buzz: Feature = {};
