import { session } from '@/core/state/session';
import { originOf, originsOf } from '@/platform/links/originOf';

import { RequestError } from './RequestError';
import { bodyText, type Header, type MethodType, sendRequest } from './sendRequest';

export interface PlainRequestOptions {
  /** GET unless told otherwise. */
  method?: MethodType;
  /** A text is sent as it is, anything else as JSON. */
  body?: unknown;
  headers?: Header[];
  /** Sends neither the token nor the user agent, even to the organisation's own host. */
  isAnonymous?: boolean;
  /** Milliseconds; a minute unless told otherwise. */
  timeout?: number;
  signal?: AbortSignal;
}

/**
 * For sign-in and for outside services. Unlike `requestJson` it leaves the address as it is, fires no event
 * and stores nothing, and only the organisation's own hosts get the token and the user agent.
 * Any status from 200 to 299 is a success; otherwise it rejects with a `RequestError`.
 */
export const plainClient = {
  /** The answer, parsed; undefined when it is empty. */
  async json<T = unknown>(url: string, options?: PlainRequestOptions): Promise<T> {
    const answer = await send(url, options);
    try {
      return answer.responseText.trim() ? JSON.parse(answer.responseText) : (undefined as T);
    } catch {
      throw new RequestError('unreadable', answer);
    }
  },

  /** For an answer that is plain text, or that nobody reads. */
  async text(url: string, options?: PlainRequestOptions): Promise<string> {
    const answer = await send(url, options);
    return answer.responseText;
  },
};

async function send(url: string, { method = 'GET', body, ...options }: PlainRequestOptions = {}) {
  const answer = await sendRequest({
    ...options,
    url,
    method,
    body: bodyText(body),
    isPlain: true,
    isAnonymous: options.isAnonymous || !isOrganisations(url),
  });
  if (options.signal?.aborted) throw new RequestError('aborted');
  if (!answer.status) throw new RequestError('unreachable');
  if (answer.status >= 300) throw new RequestError('refused', answer);
  return answer;
}

function isOrganisations(url: string) {
  const { serverUrl, webUrl, calmoriaUrl, calmoriaWebUrl } = session;
  return originsOf([serverUrl, webUrl, calmoriaUrl, calmoriaWebUrl]).includes(originOf(url) ?? '');
}
