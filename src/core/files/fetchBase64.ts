import { emptyFn } from '@/core/base/emptyFn';
import { pathUnder } from '@/core/base/fileNames';
import { guidGenerator } from '@/core/base/guidGenerator';
import { withTimeLimit } from '@/core/base/withTimeLimit';
import { files } from '@/platform/files/files';

import { downloadFile } from './downloadFile';

/** As long as a weak line takes for a photo. Phones give up by themselves after a minute in which nothing comes. */
const PATIENCE_MS = 300_000;

/** A small file, such as a picture, in Base64. No copy stays on the device. */
export async function fetchBase64(url: string) {
  const copy = pathUnder(files.cacheFolder(), guidGenerator());
  try {
    await withTimeLimit(PATIENCE_MS, (signal) => downloadFile(url, copy, { signal }));
    return await files.readBase64(copy);
  } finally {
    await files.remove(copy).catch(emptyFn);
  }
}
