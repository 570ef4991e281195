/** A stand-in for the network: everything that the app sends goes through `fetch`. */

export interface SentRequest {
  method: string;
  url: string;
  headers: Headers;
  body: string | undefined;
}

/** A `Response` goes out as it is, anything else as JSON with status 200. Throwing means no connection. */
type Answer = (request: SentRequest) => unknown;

/** Answers by the first key that the address contains, 404 otherwise. Returns the live list of requests. */
export function stubServer(answers: Record<string, Answer> = {}): SentRequest[] {
  const sent: SentRequest[] = [];
  globalThis.fetch = async (input, init = {}) => {
    const request = {
      method: init.method ?? 'GET',
      url: String(input),
      headers: new Headers(init.headers),
      body: init.body?.toString(),
    };
    sent.push(request);
    const answer = Object.entries(answers).find(([path]) => request.url.includes(path))?.[1];
    const aborted = new Promise<never>((_, reject) =>
      init.signal?.addEventListener('abort', () => reject(new Error('Aborted'))),
    );
    const result = await Promise.race([answer ? answer(request) : status(404), aborted]);
    return result instanceof Response ? result : new Response(JSON.stringify(result ?? null));
  };
  return sent;
}

export const status = (code: number, body: unknown = {}) =>
  new Response(code === 204 ? null : JSON.stringify(body), { status: code });

/** What iOS gives when the connection breaks after the headers. */
export const endlessBody = () => Object.assign(new Response(), { text: () => new Promise(() => {}) });
