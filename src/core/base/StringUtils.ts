type Transform = (text: string) => string;

/** Lets a function of a value and a text be given the value alone, and the text later. */
function curried(apply: (value: string, text: string) => string) {
  function call(value: string): Transform;
  function call(value: string, text: string): string;
  function call(value: string, ...given: [] | [string]) {
    return given.length ? apply(value, given[0]) : (text: string) => apply(value, text);
  }
  return call;
}

const createRegexPattern = (source: string | RegExp) => new RegExp(source, 'gi');

/** The replacement goes in as it stands: "$&" in a name means nothing. */
function replaceAllTextOccurrences(pattern: string | RegExp): {
  (replacement: string): Transform;
  (replacement: string, text: string): string;
};
function replaceAllTextOccurrences(pattern: string | RegExp, replacement: string): Transform;
function replaceAllTextOccurrences(pattern: string | RegExp, replacement: string, text: string): string;
function replaceAllTextOccurrences(pattern: string | RegExp, ...given: [] | [string] | [string, string]) {
  const replace = curried((replacement, text) =>
    text.replace(createRegexPattern(pattern), () => replacement),
  );
  if (given.length === 0) return replace;
  return given.length === 1 ? replace(given[0]) : replace(...given);
}

function uniqueByProperty<T>(list: readonly T[]): (property: keyof T) => T[];
function uniqueByProperty<T>(list: readonly T[], property: keyof T): T[];
function uniqueByProperty<T>(list: readonly T[], property?: keyof T) {
  const by = (key: keyof T) => {
    const seen = new Set<unknown>();
    return list.filter((item) => !seen.has(item[key]) && seen.add(item[key]));
  };
  return property === undefined ? by : by(property);
}

/** The part of a text before the first separator; the whole text when it has none. */
export const before = (text: string, separator: string | RegExp) => text.split(separator, 1)[0] ?? '';

/** The part of a text after the last separator; the whole text when it has none. */
export const afterLast = (text: string, separator: string) => text.split(separator).pop() ?? '';

export const StringUtils = {
  addPrefix: curried((prefix, text) => prefix + text),
  addSuffix: curried((suffix, text) => text + suffix),
  replaceAllTextOccurrences,
  removeQueryParams: (url: string) => before(url, '?').trim(),
  escapeForwardSlashes: (text: string) => text.replaceAll('/', '\\/'),
  createRegexPattern,
  // Unlike `test`, `search` doesn't carry on where a global expression last matched.
  regexTest: (expression: RegExp, text: string) => text.search(expression) >= 0,
  unique: <T>(list: readonly T[]) => [...new Set(list)],
  uniqueByProperty,
  isTrueOrFalse: (value: unknown) => (typeof value === 'boolean' ? value : null),
};
