const twoDigits = (value: number) => String(value).padStart(2, '0');

/** Minutes go on beyond 59: "75:00". */
export const formatTime = (seconds: number) =>
  `${twoDigits(Math.floor(seconds / 60))}:${twoDigits(seconds % 60)}`;

/** The share that is left, in per cent. */
export const calculateTimerProgress = (remaining: number, total: number) =>
  total <= 0 ? 0 : Math.round((remaining / total) * 100);

export const convertMinutesIntoSeconds = (minutes: number) => minutes * 60;
