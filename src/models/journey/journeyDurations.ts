const counted = (count: number, one: string, many: string) => `${count} ${count === 1 ? one : many}`;

/** "1 day 2 hrs", "3 hrs 5 minutes": the two largest units that hold something; 0 for nothing. */
export function convertMinutesToHumanizeForm(minutes: number, withSeconds = true): string | 0 {
  // Rounded, because 4.35 hours come as a hair less than 261 minutes.
  const total = Math.round(minutes * 60);
  if (!(total > 0)) return 0;
  const d = Math.floor(total / 86_400);
  const h = Math.floor(total / 3600) % 24;
  const m = Math.floor(total / 60) % 60;
  const s = total % 60;

  const days = counted(d, 'day', 'days');
  const hours = counted(h, 'hr', 'hrs');
  const wholeMinutes = counted(m, 'minute', 'minutes');
  const seconds = counted(s, 'second', 'seconds');
  if (d) return h ? `${days} ${hours}` : days;
  if (h) return m ? `${hours} ${wholeMinutes}` : hours;
  if (m) return s && withSeconds ? `${wholeMinutes} ${seconds}` : wholeMinutes;
  return seconds;
}

/** "1h 30m ", with the blank; 0 for nothing. */
export function convertHoursToLearningHoursCompleted(hours: number): string | 0 {
  // Without the rounding, 0.7 hours would be a hair over 42 minutes, and count as 43.
  const minutes = Math.ceil(Math.round(hours * 3600) / 60);
  const h = Math.floor(minutes / 60);
  const m = minutes % 60;
  return `${h > 0 ? `${h}h ` : ''}${m > 0 ? `${m}m ` : ''}` || 0;
}

/** The hours beside whole days. */
export const getOnlyHours = (hours: number) => Math.floor(hours) % 24;
