import { createHash, randomFillSync, randomUUID } from 'node:crypto';

import { Emitter } from '../Emitter';
import type { NativeLibrary } from '../NativeLibrary';

export const expoCrypto: NativeLibrary = () => ({
  expoModules: {
    ExpoCrypto: {
      getRandomValues: (bytes: Uint8Array) => randomFillSync(bytes),
      randomUUID: () => randomUUID(),
      digestStringAsync: async (
        algorithm: string,
        text: string,
        { encoding }: { encoding: 'hex' | 'base64' },
      ) => createHash(algorithm.replace('-', '')).update(text).digest(encoding),
    },
    ExpoCryptoAES: { EncryptionKey: class extends Emitter {}, SealedData: class extends Emitter {} },
  },
});
