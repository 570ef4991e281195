import { Utils } from '@/core/Utils';

/** "59:59", then "01:00:00". */
export function clockText(seconds: number) {
  const whole = Math.floor(seconds);
  const hours = Math.floor(whole / 3600);
  const rest = Utils.formatToTimeString((whole % 3600) * 1000);
  return hours > 0 ? `${String(hours).padStart(2, '0')}:${rest}` : rest;
}
