import type { NativeLibrary } from '../NativeLibrary';

export const expoSecureStore: NativeLibrary = ({ secrets }) => ({
  expoModules: {
    ExpoSecureStore: {
      AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 1,
      getValueWithKeyAsync: async (name: string) => secrets.get(name) ?? null,
      setValueWithKeyAsync: async (secret: string, name: string) => void secrets.set(name, secret),
      deleteValueWithKeyAsync: async (name: string) => void secrets.delete(name),
    },
  },
});
