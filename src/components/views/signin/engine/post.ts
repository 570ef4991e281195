import { plainClient, type PlainRequestOptions } from '@/core/http/plainClient';
import { requestJson } from '@/core/http/requestJson';

type Options = Pick<PlainRequestOptions, 'headers' | 'signal' | 'isAnonymous'>;

// Nobody stands before a locked form for longer.
const POST = { method: 'POST', timeout: 30_000 } as const;

/** As an ordinary call of the API, but without events: the sign-in says its failures itself. */
export const post = <Answer>(url: string, body: object, options?: Options) =>
  requestJson<Answer>(url, { ...POST, ...options, body, suppressEvents: true });

export const postPlain = <Answer>(url: string, body: object | undefined, options?: Options) =>
  plainClient.json<Answer>(url, { ...POST, ...options, body });

/** For an answer that nobody reads, and that needn't be JSON. */
export const postUnread = (url: string, body: object, options?: Options) =>
  plainClient.text(url, { ...POST, ...options, body });
