export type JsonObject = Record<string, unknown>;

export const isObject = (value: unknown): value is JsonObject =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The value of a JSON text; the fallback when the text is missing, unreadable or "null". */
export function parseJson<T>(text: unknown, fallback: T): T {
  if (typeof text !== 'string' || !text) return fallback;
  try {
    return JSON.parse(text) ?? fallback;
  } catch {
    return fallback;
  }
}

/** The object that a JSON text holds, if it holds one. */
export function parseObject<T extends object = JsonObject>(text: unknown): T | undefined {
  const value = parseJson<unknown>(text, undefined);
  return isObject(value) ? (value as T) : undefined;
}

/** For a member that arrives now as JSON text, now already parsed. */
export const readObject = <T extends object = JsonObject>(value: unknown) =>
  isObject(value) ? (value as T) : parseObject<T>(value);

/** The objects in a list; none when it is no list. */
export const objectsIn = <T extends object>(list: T[] | null | undefined): T[] =>
  Array.isArray(list) ? list.filter(isObject) : [];

/** The list that a JSON text holds; an empty one when it holds anything else. */
export function parseList<T>(text: unknown): T[] {
  const value = parseJson<unknown>(text, undefined);
  return Array.isArray(value) ? value : [];
}

const UNSAFE_KEYS = ['__proto__', 'constructor', 'prototype'];

/**
 * Lays a downloaded tree over one of ours and changes neither. Members that would change its shape
 * (a group where a text belongs, a text where a group belongs) or reach a prototype are skipped.
 */
export function mergeSafely<T extends object>(base: T, layer: unknown): T {
  if (!isObject(layer)) return base;
  const merged = { ...base } as JsonObject;
  for (const [key, value] of Object.entries(layer)) {
    if (UNSAFE_KEYS.includes(key) || value === null) continue;
    const ours = merged[key];
    if (isObject(ours)) merged[key] = mergeSafely(ours, value);
    else if (ours === undefined) merged[key] = isObject(value) ? mergeSafely({}, value) : value;
    else if (typeof ours === typeof value) merged[key] = value;
  }
  return merged as T;
}
