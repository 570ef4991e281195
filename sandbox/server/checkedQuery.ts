import type { Context } from 'hono';

import { refuse } from './failures';
import type { SandboxEnv } from './routeGroup';

export const WHOLE = /^\d+$/;
export const FLAG = /^(true|false)$/;
export const FILLED = /\S/;

/** The request's query, refused unless each of these keys is there and has its form. */
export function checkedQuery<Key extends string>(c: Context<SandboxEnv>, forms: Record<Key, RegExp>) {
  const query: Record<string, string | undefined> = c.req.query();
  const faulty = Object.entries<RegExp>(forms).filter(([key, form]) => {
    const value = query[key];
    return value === undefined || !form.test(value);
  });
  if (faulty.length) refuse(400, `Missing or wrong in the query: ${faulty.map(([key]) => key).join(', ')}.`);
  return query as Record<Key, string>;
}
