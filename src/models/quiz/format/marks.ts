/** The characters that give a serialized question its shape. Nothing escapes them. */
export const Marks = {
  FIELD: '\u2669',
  OPEN_OBJECT: '\u276A',
  CLOSE_OBJECT: '\u276B',
  OPEN_LIST: '\u2560',
  CLOSE_LIST: '\u2563',
  ELEMENT: '\u2550',
  TEXT: '\u2201',
  NUMBER: '\u220F',
  BOOLEAN: '\u25CE',
  DATE: '\u25F4',
  NULL: '\u26AC',
  FIRST_CLASS: '\u2640',
} as const;

export const VERSION_HEADER = `1${Marks.FIELD}`;
export const PREFIX_FOR_TRANSIENT_PROPS = 'tr_';

/** An object's fields carry no names: they stand in this order. */
export const fieldNamesOf = (object: object) =>
  Object.entries(object)
    .filter(([name, value]) => typeof value !== 'function' && !name.startsWith(PREFIX_FOR_TRANSIENT_PROPS))
    .map(([name]) => name)
    .sort();
