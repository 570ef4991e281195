import type { Feature } from '@/navigation/slots';

export const journeys: Feature = {};
