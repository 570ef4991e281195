import type { Context } from 'hono';

import { jsonBody, refuse } from './failures';
import type { SandboxEnv } from './routeGroup';

type Check<Value> = (value: unknown) => value is Value;

/** What a field of a request may be. */
export const is = {
  text: (value: unknown) => typeof value === 'string',
  filled: (value: unknown): value is string => typeof value === 'string' && value.trim() !== '',
  number: (value: unknown) => typeof value === 'number',
  flag: (value: unknown) => typeof value === 'boolean',
  /** A whole number, or its digits: what the app takes from a link or a build setting stays text. */
  digits: (value: unknown): value is number | string => /^\d+$/.test(String(value)),
  whole: (value: unknown): value is number => Number.isInteger(value) && (value as number) >= 0,
  list: (value: unknown): value is unknown[] => Array.isArray(value),
  object: (value: unknown): value is object =>
    typeof value === 'object' && value !== null && !Array.isArray(value),
  oneOf:
    <const Value>(...wanted: Value[]) =>
    (value: unknown): value is Value =>
      wanted.includes(value as Value),
  exactly:
    <Value>(wanted: Value) =>
    (value: unknown): value is Value =>
      value === wanted,
  optional:
    <Value>(check: Check<Value>) =>
    (value: unknown): value is Value | null | undefined =>
      value === undefined || value === null || check(value),
};

/** The request's JSON object, refused unless each of these fields is what it should be. */
export async function checkedBody<Body extends object>(
  c: Context<SandboxEnv>,
  fields: { [Name in keyof Body]: Check<Body[Name]> },
) {
  const body = await jsonBody<Record<string, unknown>>(c);
  const faulty = Object.entries<Check<unknown>>(fields).filter(([name, check]) => !check(body[name]));
  if (faulty.length) refuse(400, `Missing or wrong: ${faulty.map(([name]) => name).join(', ')}.`);
  return body as Body;
}
