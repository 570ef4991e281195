import type { NativeLibrary } from '../NativeLibrary';

type Done<Result = void> = (error?: null, result?: Result) => void;

export const asyncStorage: NativeLibrary = ({ stored }) => ({
  modules: {
    RNCAsyncStorage: {
      multiGet: (keys: string[], done: Done<unknown>) =>
        done(
          null,
          keys.map((key) => [key, stored.get(key) ?? null]),
        ),
      multiSet(pairs: [string, string][], done: Done) {
        for (const [key, text] of pairs) stored.set(key, text);
        done();
      },
      multiRemove(keys: string[], done: Done) {
        for (const key of keys) stored.delete(key);
        done();
      },
    },
    PlatformLocalStorage: null,
    RNC_AsyncSQLiteDBStorage: null,
  },
});
