import type { JsonObject } from '@/core/base/json';

type Callback = (...args: unknown[]) => unknown;

/**
 * `value` in a form that keeps its identity from one drawing to the next. Lists and plain objects give `before`
 * while they hold the same; a function, however deep, gives one lasting function that calls the latest one.
 */
export function steady(value: unknown, before: unknown, readLatest: () => unknown): unknown {
  if (typeof value === 'function') {
    if (typeof before === 'function') return before;
    return (...args: unknown[]) => (readLatest() as Callback | undefined)?.(...args);
  }
  if (!isPlainData(value)) return value;

  const earlier = isPlainData(before) ? before : undefined;
  const entries = Object.entries(value).map(([key, member]) => {
    const readMember = () => (readLatest() as JsonObject | undefined)?.[key];
    return [key, steady(member, earlier?.[key], readMember)] as const;
  });
  const holdsThese = (data: JsonObject) =>
    Object.keys(data).length === entries.length &&
    entries.every(([key, member]) => key in data && Object.is(data[key], member));

  if (earlier && holdsThese(earlier)) return earlier;
  if (holdsThese(value)) return value;
  return Array.isArray(value) ? entries.map(([, member]) => member) : Object.fromEntries(entries);
}

/** Records of a class and refs are known by their identity. */
const isPlainData = (value: unknown): value is JsonObject =>
  Array.isArray(value) ||
  (value instanceof Object && Object.getPrototypeOf(value) === Object.prototype && !('current' in value));
