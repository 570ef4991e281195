const HOUR = 60 * 60 * 1000;
const DAY = 24 * HOUR;

/** Records are dated from today, so that "due in three days" stays true. Negative days lie in the past. */
export const inDays = (days: number) => new Date(Date.now() + days * DAY).toISOString();

/** A full hour of such a day, by this machine's clock: sessions don't begin at 14:37. */
export const onDayAt = (days: number, hour: number) =>
  new Date(new Date(inDays(days)).setHours(hour, 0, 0, 0)).toISOString();

/** The end of such a working day: nothing is due at 6:32. */
export const dueInDays = (days: number) => onDayAt(days, 18);

const QUARTER = 15 * 60 * 1000;

/** So many hours from now, back to the quarter of an hour: what is under way didn't begin at 9:37 either. */
export const inHours = (hours: number) =>
  new Date(Math.floor((Date.now() + hours * HOUR) / QUARTER) * QUARTER).toISOString();

/** The last minute of today. */
export const tonight = () => new Date(new Date().setHours(23, 59, 0, 0)).toISOString();
