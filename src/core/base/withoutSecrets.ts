import { parseJson } from './json';

const HIDDEN = '[hidden]';
const MAX_LENGTH = 4096;

const SECRET_NAME =
  /token|passw|pwd|passphrase|secret|authorization|cookie|credential|signature|userref|stringparameter|auth[_-]?(ref|code)|(api|access|private|publish|subscribe)[_-]?key|otp$|^sig$/i;

/** A member in JSON that doesn't parse. Its quotes are escaped once more for every text that it is nested in. */
const JSON_MEMBER = /(\\*")([\w-]+)\1\s*:\s*/g;
const NAME_OF_PAIR = /(\\*")name\1\s*:\s*\1([\w-]+)\1/g;
const QUERY_MEMBER = /(^|[?&#;\s])([\w.-]+)=([^?&#\s"'\\]*)/g;

/** Where a secret follows in a text. The references in these links are Base64, so a "/" doesn't end them. */
const SECRETS_BY_PLACE = [
  /\b(auth\/|validateOTP\/)[^/?#\s"'\\]+/gi,
  // In a link of an app's own scheme the token is all the rest.
  /(:\/\/auth\/)[^?\s"'\\]+/gi,
  /\b(passwordreset\/|welcome\/|appswitch\/)[^?#\s"'\\]+/gi,
  /\b(Bearer\s+)[^\s"'\\,;]+/gi,
];

/**
 * A copy that is fit for a log: members with secret names are hidden, also inside JSON texts and in
 * the queries and paths of addresses, and every text is cut to a few kilobytes.
 */
export const withoutSecrets = <T>(value: T): T => clean(value, []) as T;

function clean(value: unknown, parents: object[]): unknown {
  if (typeof value === 'string') return cleanText(value);
  if (typeof value !== 'object' || value === null || value instanceof Date) return value;
  if (parents.includes(value)) return '[circular]';

  const cleanChild = (child: unknown) => clean(child, [...parents, value]);
  if (Array.isArray(value)) return value.map(cleanChild);
  if (value instanceof Error) {
    return Object.assign(new Error(cleanText(value.message)), {
      name: value.name,
      stack: cleanChild(value.stack),
    });
  }
  // A header or a form field is a pair of name and value.
  const namesSecret = 'name' in value && typeof value.name === 'string' && SECRET_NAME.test(value.name);
  return Object.fromEntries(
    Object.entries(value).map(([name, member]) => [
      name,
      SECRET_NAME.test(name) || (namesSecret && name === 'value') ? HIDDEN : cleanChild(member),
    ]),
  );
}

function cleanText(text: string): string {
  const parsed = /^\s*[[{"]/.test(text) ? parseJson<unknown>(text, undefined) : undefined;
  if (parsed !== undefined) return cut(JSON.stringify(clean(parsed, [])));
  const withoutMembers = [NAME_OF_PAIR, JSON_MEMBER].reduce(hideInBrokenJson, cut(text));
  return cut(hideInQueries(hideByPlace(withoutMembers)));
}

const cut = (text: string) => (text.length > MAX_LENGTH ? `${text.slice(0, MAX_LENGTH - 1)}…` : text);

/** Nobody knows where a value ends in a broken text, so all that follows the first secret name goes. */
function hideInBrokenJson(text: string, names: RegExp) {
  const secret = [...text.matchAll(names)].find(([, , name = '']) => SECRET_NAME.test(name));
  return secret ? text.slice(0, secret.index) + secret[0] + HIDDEN : text;
}

const hideByPlace = (text: string) =>
  SECRETS_BY_PLACE.reduce((rest, place) => rest.replace(place, `$1${HIDDEN}`), text);

const hideInQueries = (text: string) =>
  text.replace(QUERY_MEMBER, (member, before: string, name: string, value: string) =>
    SECRET_NAME.test(name) || holdsEncodedSecret(value) ? `${before}${name}=${HIDDEN}` : member,
  );

/** One address can carry another, encoded, as in "?redirect=…%3Ftoken%3D…". */
function holdsEncodedSecret(value: string) {
  const path = value.replace(/%2F/gi, '/');
  return (/%3D/i.test(value) && SECRET_NAME.test(value)) || hideByPlace(path) !== path;
}
