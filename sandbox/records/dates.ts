const DAY = 24 * 60 * 60 * 1000;

/** Records are dated from today, so that "due in three days" stays true. Negative days lie in the past. */
export const inDays = (days: number) => new Date(Date.now() + days * DAY).toISOString();

/** A full hour of such a day, by this machine's clock: sessions don't begin at 14:37. */
export const onDayAt = (days: number, hour: number) =>
  new Date(new Date(inDays(days)).setHours(hour, 0, 0, 0)).toISOString();

/** The last minute of today. */
export const tonight = () => new Date(new Date().setHours(23, 59, 0, 0)).toISOString();
