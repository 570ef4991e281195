import { formatToTimeString } from '@/core/base/durations';

export const SKIP_BACK_SECONDS = 10;
export const SKIP_FORWARD_SECONDS = 30;

export const nextRate = (rate: number) => (rate >= 2 ? 1 : rate + 0.25);

/** "59:59", then "01:00:00". */
export function clockText(seconds: number) {
  const whole = Math.floor(seconds);
  const hours = Math.floor(whole / 3600);
  const rest = formatToTimeString((whole % 3600) * 1000);
  return hours > 0 ? `${String(hours % 24).padStart(2, '0')}:${rest}` : rest;
}
