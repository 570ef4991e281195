import { Asset } from 'expo-asset';

import { files } from './files';

/** A file that came with the app (what `require` gives for it), in Base64. */
export async function readAsset(file: number) {
  const { localUri } = await Asset.fromModule(file).downloadAsync();
  return files.readBase64(localUri ?? '');
}
