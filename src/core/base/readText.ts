/** An answer's body. A browser drops the byte order mark, which is no JSON; the phones' `fetch` leaves it in. */
export async function readText(response: Response, method?: string) {
  const text = await response.text();
  if (!text && method !== 'HEAD') refuseLostBody(response);
  if (response.ok && isCutOff(text)) throw new Error('The connection broke in the middle of the body.');
  return text.replace(/^\uFEFF/, '');
}

/** When the connection breaks, Android gives what has arrived by then, as if it were all. */
function isCutOff(text: string) {
  const json = text.trim();
  return (json.startsWith('{') && !json.endsWith('}')) || (json.startsWith('[') && !json.endsWith(']'));
}

/**
 * For a body that came out empty, which on Android is also how a broken connection reads. An error status
 * stands without its body, and the length of a packed body says nothing about what is in it.
 */
export function refuseLostBody({ ok, headers }: Response) {
  if (ok && Number(headers.get('Content-Length')) > 0 && !headers.has('Content-Encoding'))
    throw new Error('The connection broke before the body arrived.');
}
