const DAYS_PER_MONTH = 30.436875;

/** Years, months, days, hours, minutes and seconds, by the average month. */
export function convertSecondsToDuration(seconds: number) {
  const total = Math.floor(seconds) || 0;
  const days = Math.floor(total / 86_400);
  const months = Math.floor(days / DAYS_PER_MONTH);
  return {
    y: Math.floor(months / 12),
    mon: months % 12,
    d: days - Math.ceil(months * DAYS_PER_MONTH),
    h: Math.floor(total / 3600) % 24,
    m: Math.floor(total / 60) % 60,
    s: total % 60,
  };
}

const counted = (count: number, unit: string) => `${count} ${unit}${count === 1 ? '' : 's'}`;

export const getMinutesString = (count: number) => counted(count, 'minute');
export const getSecondsString = (count: number) => counted(count, 'second');

/** "1 hr 2 mins 5 secs ", each part followed by a blank. */
export function formatSecondsToText(seconds: number) {
  const { y, mon, d, h, m, s } = convertSecondsToDuration(seconds);
  return Object.entries({ year: y, month: mon, day: d, hr: h, min: m, sec: s })
    .filter(([, count]) => count > 0)
    .map(([unit, count]) => `${counted(count, unit)} `)
    .join('');
}

/** A timer's "mm:ss". Minutes count on past 59. */
export function formatToTimeString(milliseconds: number) {
  const seconds = Math.round(milliseconds / 1000);
  return [Math.floor(seconds / 60), seconds % 60].map((part) => String(part).padStart(2, '0')).join(':');
}
