export const TimeUtils = {
  /** "45sec", "2min", "1hrs": one unit, rounded up. */
  getDurationWithReadableSuffix(seconds: number) {
    if (seconds < 60) return `${Math.ceil(seconds)}sec`;
    return seconds < 3600 ? `${Math.ceil(seconds / 60)}min` : `${Math.ceil(seconds / 3600)}hrs`;
  },
  /** UTC minus local time, in minutes: -330 in India. */
  getTimeZoneOffset: () => new Date().getTimezoneOffset(),
};
