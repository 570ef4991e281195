import type { Context } from 'hono';
import { getMimeType } from 'hono/utils/mime';

import { refuse } from './failures';

/** Answers with a file, or with the range that is asked for: without ranges no player can seek. */
export function sendBytes(c: Context, bytes: Uint8Array, fileName: string) {
  const headers = {
    'Content-Type': getMimeType(fileName.toLowerCase()) ?? 'application/octet-stream',
    'Accept-Ranges': 'bytes',
  };
  const [, from, to] = /^bytes=(\d*)-(\d*)$/.exec(c.req.header('Range') ?? '') ?? [];
  if (!from && !to) return c.body(new Uint8Array(bytes), 200, headers);

  const start = from ? Number(from) : Math.max(0, bytes.length - Number(to));
  const last = from && to ? Math.min(Number(to), bytes.length - 1) : bytes.length - 1;
  if (start > last) refuse(416, 'The file has no such range.');
  return c.body(new Uint8Array(bytes.subarray(start, last + 1)), 206, {
    ...headers,
    'Content-Range': `bytes ${start}-${last}/${bytes.length}`,
  });
}
