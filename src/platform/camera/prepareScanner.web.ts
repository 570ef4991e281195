import { Asset } from 'expo-asset';
import reader from 'zxing-wasm/reader/zxing_reader.wasm';

/** Where a browser can't read codes itself, the camera's library would fetch a reader from a public server. */
export function prepareScanner() {
  const locateFile = (path: string, prefix: string) =>
    path.endsWith('.wasm') ? Asset.fromModule(reader).uri : prefix + path;
  void import('barcode-detector').then(({ prepareZXingModule }) =>
    prepareZXingModule({ overrides: { locateFile } }),
  );
}
