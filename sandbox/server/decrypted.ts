import { createDecipheriv } from 'node:crypto';

import { edition } from '../edition';

/** What the app has encrypted with the key that it shares with the server. Nothing if it isn't whole blocks. */
export function decrypted(base64: string) {
  const bytes = Buffer.from(base64, 'base64');
  if (bytes.length % 16) return undefined;
  const cipher = createDecipheriv('aes-128-cbc', edition.KEY, edition.IV).setAutoPadding(false);
  return Buffer.concat([cipher.update(bytes), cipher.final()])
    .toString()
    .replace(/\0+$/, '');
}
