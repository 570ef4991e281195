const DIGITS = '-0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ_abcdefghijklmnopqrstuvwxyz';

const digitsOf = (value: number, length: number) =>
  Array.from({ length }, (_, index) => DIGITS[Math.floor(value / 64 ** (length - 1 - index)) % 64]).join('');

/** A child's key as the database's own client makes it: the later, the higher. */
export const pushKey = (time: number, number: number) =>
  digitsOf(time, 8) + digitsOf(number, 4).padStart(12, '-');
