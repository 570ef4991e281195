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

// With those that only older editors write.
const ELEMENTS =
  'a|abbr|acronym|address|area|article|aside|audio|b|bdi|bdo|big|blockquote|body|br|button|caption|center|cite|' +
  'code|col|colgroup|data|dd|del|details|dfn|div|dl|dt|em|embed|figcaption|figure|font|footer|form|h[1-6]|head|' +
  'header|hr|html|i|iframe|img|input|ins|kbd|label|legend|li|link|main|map|mark|math|menu|meta|nav|nobr|object|' +
  'ol|optgroup|option|p|picture|pre|q|rp|rt|ruby|s|samp|script|section|select|small|source|span|strike|strong|' +
  'style|sub|summary|sup|svg|table|tbody|td|template|textarea|tfoot|th|thead|time|title|tr|tt|u|ul|var|video|wbr';
// Words within a tag need a value among them: "a <b or c> d" is no tag.
const ELEMENT = new RegExp(`</?(${ELEMENTS})(\\s[^<>=]*=[^<>]*|\\s*/?)>`, 'i');

/** Whether it holds HTML. People also write "Tara <tara@example.com>", and compare numbers. */
export const isRichText = (text?: string | null) => ELEMENT.test(text ?? '');

/** Keeps more of the end than of the start: that is where file names differ. */
export function truncateStringFromMiddle(text: string, maximum: number, ellipsis = '...') {
  if (text.length < maximum) return text;
  const room = Math.max(0, maximum - ellipsis.length);
  return text.slice(0, Math.ceil(room / 3)) + ellipsis + text.slice(text.length - Math.floor(room / 2));
}

export const readableHours = (hours: number) => Math.round(hours * 10) / 10;
