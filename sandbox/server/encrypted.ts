import { createCipheriv } from 'node:crypto';

import { edition } from '../edition';

/** For the app, which shares the key. The last block is filled with zeros. */
export function encrypted(text: string) {
  const bytes = Buffer.from(text);
  const cipher = createCipheriv('aes-128-cbc', edition.KEY, edition.IV).setAutoPadding(false);
  return cipher.update(Buffer.concat([bytes], 16 * Math.ceil(bytes.length / 16))).toString('base64');
}
