import { fieldNamesOf, Marks, VERSION_HEADER } from './marks';

/** From a class's name to its code. */
type ClassCodes = Map<string, string>;

/** A release build renames classes, so the name that an object gives itself comes first. */
export const getClassName = (object: object) =>
  (object as { getConstructor?: () => string }).getConstructor?.() || object.constructor?.name || undefined;

/** Writes the server's format, but with the app's short class names. */
export function serialize(value: object) {
  const codes: ClassCodes = new Map();
  const root = writeElement(value, codes);
  const table = [...codes.keys()].sort().flatMap((name) => [codes.get(name), name]);
  return VERSION_HEADER + [codes.size, ...table, root].join(Marks.FIELD);
}

function writeField(value: unknown, codes: ClassCodes): string {
  if (value === undefined) return '';
  if (value === null) return Marks.NULL;
  if (typeof value === 'boolean') return value ? '1' : '0';
  if (typeof value !== 'object') return String(value);
  if (value instanceof Date) return String(value.getTime());
  if (!Array.isArray(value)) return writeObject(value, codes);
  return (
    Marks.OPEN_LIST + value.map((each) => writeElement(each, codes)).join(Marks.ELEMENT) + Marks.CLOSE_LIST
  );
}

const TYPE_CODES: Record<string, string> = {
  string: Marks.TEXT,
  number: Marks.NUMBER,
  boolean: Marks.BOOLEAN,
};

/** Outside an object a plain value must say what it is. */
function writeElement(value: unknown, codes: ClassCodes) {
  const type = value instanceof Date ? Marks.DATE : TYPE_CODES[typeof value];
  return (type ? type + Marks.FIELD : '') + writeField(value, codes);
}

function writeObject(object: object, codes: ClassCodes) {
  // The fields first: nested objects get their codes before the one that holds them.
  const fields = fieldNamesOf(object).map((name) => writeField(Reflect.get(object, name), codes));
  const className = getClassName(object);
  if (!className)
    throw new Error(`Unable to get the 'class name' of object ${Object.prototype.toString.call(object)}`);
  if (!codes.has(className))
    codes.set(className, String.fromCharCode(Marks.FIRST_CLASS.charCodeAt(0) + codes.size));
  return (
    Marks.OPEN_OBJECT + codes.get(className) + Marks.FIELD + fields.join(Marks.FIELD) + Marks.CLOSE_OBJECT
  );
}
