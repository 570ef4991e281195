import type { NativeLibrary } from '../NativeLibrary';

/** The viewer brings a file library. The app takes one function of it. */
export const pdf: NativeLibrary = () => ({
  modules: { ReactNativeBlobUtil: { excludeFromBackupKey: async () => {} } },
});
