const twoDigits = (value: number) => String(Math.floor(value)).padStart(2, '0');

/** "75:00": minutes don't turn into hours. */
export const clockText = (seconds: number) => `${twoDigits(seconds / 60)}:${twoDigits(seconds % 60)}`;
