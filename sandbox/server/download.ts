import type { Context } from 'hono';
import { getMimeType } from 'hono/utils/mime';
import { readFile } from 'node:fs/promises';

/** Answers with a file of sandbox/files: those that no address reaches without a route's checks. */
export const download = async (c: Context, file: string) =>
  c.body(new Uint8Array(await readFile(`sandbox/files/${file}`)), 200, {
    'Content-Type': getMimeType(file) ?? 'application/octet-stream',
    'Content-Disposition': `attachment; filename="${file}"`,
  });
