/** An answer's body. A browser drops the byte order mark, which is no JSON; the phones' `fetch` leaves it in. */
export async function readText(response: Response, method?: string) {
  const text = await response.text();
  if (!text && method !== 'HEAD') refuseLostBody(response);
  return text.replace(/^\uFEFF/, '');
}

/**
 * For a body that came out empty, which on Android is also how a broken connection reads. An error status
 * stands without its body, and the length of a packed body says nothing about what is in it.
 */
export function refuseLostBody({ ok, headers }: Response) {
  if (ok && Number(headers.get('Content-Length')) > 0 && !headers.has('Content-Encoding'))
    throw new Error('The connection broke before the body arrived.');
}
