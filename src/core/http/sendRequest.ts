import { readText } from '@/core/base/readText';
import { withTimeLimit } from '@/core/base/withTimeLimit';
import { session } from '@/core/state/session';
import { USER_AGENT } from '@/core/tables/userAgent';

export const MethodTypes = {
  GET: 'GET',
  POST: 'POST',
  PUT: 'PUT',
  DELETE: 'DELETE',
  PATCH: 'PATCH',
  HEAD: 'HEAD',
} as const;

export type MethodType = keyof typeof MethodTypes;

export interface Header {
  name: string;
  value: string;
}

interface Outgoing {
  url: string;
  method: MethodType;
  body?: string;
  headers?: Header[];
  isAnonymous?: boolean;
  wantsBytes?: boolean;
  timeout?: number;
  signal?: AbortSignal;
}

export interface Answer {
  /** 0 when no answer arrived. */
  status: number;
  statusText: string;
  responseText: string;
  bytes?: ArrayBuffer;
  headers?: Headers;
}

/** One exchange with the server, in the form it expects. Never rejects. */
export async function sendRequest(request: Outgoing): Promise<Answer> {
  const { url, method, body, wantsBytes, timeout = Infinity } = request;

  async function exchange(signal: AbortSignal): Promise<Answer> {
    const response = await fetch(uncached(url), { method, headers: headersOf(request), body, signal });
    const head = { status: response.status, statusText: response.statusText, headers: response.headers };
    return wantsBytes && response.ok
      ? { ...head, responseText: '', bytes: await response.arrayBuffer() }
      : { ...head, responseText: await readText(response) };
  }

  try {
    return await withTimeLimit(timeout, exchange, request.signal);
  } catch {
    return { status: 0, statusText: '', responseText: '' };
  }
}

const uncached = (url: string) => `${url}${url.includes('=') ? '&' : '?'}V=${Date.now()}`;

function headersOf({ method, headers = [], isAnonymous }: Outgoing) {
  const all = new Headers({ 'X-Requested-With': 'XMLHttpRequest', Accept: 'application/json' });
  if (['POST', 'PUT', 'PATCH'].includes(method)) all.set('Content-type', 'application/json;charset=UTF-8');
  for (const { name, value } of headers) all.set(name, value);
  if (!isAnonymous) {
    if (session.accessToken) all.set('Access-Token', session.accessToken);
    all.set('User-Agent', USER_AGENT);
  }
  return all;
}
