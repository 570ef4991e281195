import { texts } from '@/language/texts';

export const BASIC_SPEEDS = [0.25, 0.5, 0.75, 1];
export const ALL_SPEEDS = [...BASIC_SPEEDS, 1.25, 1.5, 1.75, 2];

export const speedText = (rate: number) => (rate === 1 ? texts().video.normal : `${rate}x`);
