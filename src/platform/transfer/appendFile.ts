import { files } from '@/platform/files/files';
import { toFileUri } from '@/platform/files/fileUri';

import type { AppendFile } from './Form';

/** The native side reads the file as it sends it. Android refuses a part without a type. */
export const appendFile: AppendFile = async (form, name, { uri, fileName, type }) => {
  const part = {
    uri: toFileUri(await ownFile(uri)),
    name: fileName,
    type: type || 'application/octet-stream',
  };
  form.append(name, part as unknown as Blob);
};

let copies = 0;

/** What another app hands over has no reliable length before it has all come, and a request must tell its own first. */
async function ownFile(uri: string) {
  if (!uri.startsWith('content://')) return uri;
  const copy = `${files.cacheFolder()}/outgoing-${Date.now()}-${++copies}`;
  await files.copy(uri, copy);
  return copy;
}
