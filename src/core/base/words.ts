// prettier-ignore
export const special = [
  'zeroth', 'first', 'second', 'third', 'fourth', 'fifth', 'sixth', 'seventh', 'eighth', 'ninth', 'tenth',
  'eleventh', 'twelfth', 'thirteenth', 'fourteenth', 'fifteenth', 'sixteenth', 'seventeenth', 'eighteenth',
  'nineteenth',
] as const;

export const deca = ['twent', 'thirt', 'fort', 'fift', 'sixt', 'sevent', 'eight', 'ninet'] as const;

/** The English ordinal word of 0 to 99. */
export function stringifyNumber(number: number): string {
  const stem = deca[Math.floor(number / 10) - 2];
  if (!stem) return special[number] ?? String(number);
  return number % 10 === 0 ? `${stem}ieth` : `${stem}y-${special[number % 10]}`;
}

// prettier-ignore
const MONTHS = [
  'January', 'February', 'March', 'April', 'May', 'June',
  'July', 'August', 'September', 'October', 'November', 'December',
];

export const getMonthString = (index: number) => MONTHS[index] ?? '';

/** A missing text stays missing. */
export function capitalizeFirstLetter(text: string): string;
export function capitalizeFirstLetter<T extends null | undefined>(text: string | T): string | T;
export function capitalizeFirstLetter(text: string | null | undefined) {
  return text && text.charAt(0).toUpperCase() + text.slice(1);
}

/** A missing text becomes the empty one. */
export const capitalizeOrEmpty = (text?: string | null) => capitalizeFirstLetter(text ?? '');
