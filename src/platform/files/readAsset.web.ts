import { Asset } from 'expo-asset';

/** A file that came with the app (what `require` gives for it), in Base64. */
export async function readAsset(file: number) {
  const answer = await fetch(Asset.fromModule(file).uri);
  const bytes = new Uint8Array(await answer.arrayBuffer());
  return btoa(bytes.reduce((text, byte) => text + String.fromCharCode(byte), ''));
}
