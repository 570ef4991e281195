import { readText } from './readText';
import { withTimeLimit } from './withTimeLimit';

export type TextResponse = Pick<
  Response,
  'ok' | 'status' | 'statusText' | 'url' | 'headers' | 'text' | 'json'
>;

/** `fetch` with a time limit. The limit covers the body too, so reading it afterwards can't hang. */
export const fetchWithin = (ms: number, url: string, init: RequestInit = {}): Promise<TextResponse> =>
  withTimeLimit(
    ms,
    async (signal) => {
      const response = await fetch(url, { ...init, signal });
      const text = await readText(response, init.method);
      return {
        ok: response.ok,
        status: response.status,
        statusText: response.statusText,
        url: response.url,
        headers: response.headers,
        text: async () => text,
        json: async () => JSON.parse(text),
      };
    },
    init.signal,
  );
