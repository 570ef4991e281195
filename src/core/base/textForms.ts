/** The key under which a user's `metaInformation` holds a field: "Employee Code" is employee_Code. */
export function getFormattedFieldKey(fieldName: string) {
  const [first = '', ...rest] = fieldName.split(' ');
  return [first.toLowerCase(), ...rest].join('_');
}

/** The initials of the first and the last word. A word of one letter is an initial itself and is passed over. */
export function getProfileAlias(name?: string | null) {
  const words = (name ?? '').trim().split(' ');
  return words
    .filter((_, index) => index === 0 || index === words.length - 1)
    .map(([initial, ...rest]) => (rest.length ? initial : ''))
    .join('');
}

export const capitalizeFirstLetter = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

export const isRichText = (text?: string | null) => /<[^>]+>/.test(text ?? '');

/** Keeps more of the end than of the start: that is where file names differ. */
export function truncateStringFromMiddle(text: string, maximum: number, ellipsis = '...') {
  if (text.length < maximum) return text;
  const room = Math.max(0, maximum - ellipsis.length);
  return text.slice(0, Math.ceil(room / 3)) + ellipsis + text.slice(text.length - Math.floor(room / 2));
}

export const readableHours = (hours: number) => Math.round(hours * 10) / 10;
