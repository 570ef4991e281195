/** What the chat database holds. It keeps no `null` and no empty list or object. */
export type Value = boolean | number | string | Branch;

export interface Branch {
  [key: string]: Value;
}

export const isBranch = (value: unknown): value is Branch => typeof value === 'object' && value !== null;

export const keysOf = (path: string) => path.split('/').filter(Boolean);

export const valueAt = (root: Branch, keys: string[]): Value | undefined =>
  keys.reduce<Value | undefined>((value, key) => (isBranch(value) ? value[key] : undefined), root);

/** The branch with a value in its place, or without it. Other branches that share its parts stay as they are. */
export function withValue(branch: Branch, [key, ...rest]: string[], value: Value | undefined): Branch {
  if (key === undefined) throw new Error('The whole database is never written at once.');
  if (rest.length) {
    const below = branch[key];
    const next = withValue(isBranch(below) ? below : {}, rest, value);
    value = Object.keys(next).length ? next : undefined;
  }
  if (value !== undefined) return { ...branch, [key]: value };
  const { [key]: _, ...others } = branch;
  return others;
}

/** What is kept of a value that was sent: lists become objects, and the server's clock fills in its time. */
export function kept(sent: unknown): Value | undefined {
  if (!isBranch(sent)) return (sent as Value | null) ?? undefined;
  if ('.sv' in sent) return Date.now();
  const members = Object.entries(sent).flatMap(([key, member]) => {
    const value = kept(member);
    return value === undefined ? [] : [[key, value] as const];
  });
  return members.length ? Object.fromEntries(members) : undefined;
}

/** A query by the names that travel: a limit, the end that it counts from, and bounds. */
export interface Query {
  l?: number;
  vf?: 'l' | 'r';
  /** The order. Missing for the usual one, which is also that of the keys where nothing has a priority. */
  i?: string;
  sp?: string;
  sin?: boolean;
  ep?: string;
  ein?: boolean;
}

const isNumber = (key: string) => /^(0|-?[1-9]\d{0,9})$/.test(key);

/** Whole numbers come first, in their order. */
function compareKeys(a: string, b: string) {
  if (isNumber(a) && isNumber(b)) return Number(a) - Number(b);
  if (isNumber(a) !== isNumber(b)) return isNumber(a) ? -1 : 1;
  return a < b ? -1 : Number(a > b);
}

/** The children that a query asks for. Of the orders, only that of the keys is known here. */
export function narrowed(value: Value | undefined, query: Query | undefined): Value | undefined {
  if (!query || !isBranch(value)) return value;
  const { l: limit = Infinity, vf = 'l', i: order, sp: from, sin = true, ep: to, ein = true } = query;
  const isBounded = from !== undefined || to !== undefined;
  if ((order && order !== '.key') || (isBounded && !order))
    throw new Error('The sandbox orders by keys only.');

  const isWithin = (key: string) =>
    (from === undefined || compareKeys(key, from) >= (sin ? 0 : 1)) &&
    (to === undefined || compareKeys(key, to) <= (ein ? 0 : -1));
  const keys = Object.keys(value).filter(isWithin).sort(compareKeys);
  const wanted = vf === 'r' ? keys.slice(-limit) : keys.slice(0, limit);
  return wanted.length ? Object.fromEntries(wanted.map((key) => [key, value[key]!])) : undefined;
}
