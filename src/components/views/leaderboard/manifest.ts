import type { Feature } from '@/navigation/slots';

export const leaderboard: Feature = {};
