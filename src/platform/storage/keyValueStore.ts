import AsyncStorage from '@react-native-async-storage/async-storage';

export interface KeyValueStore {
  get(key: string): Promise<string | null>;
  set(key: string, text: string): Promise<void>;
  remove(keys: string[]): Promise<void>;
}

/** Plain texts that survive a restart; in the browser they lie in its local storage. */
export const keyValueStore: KeyValueStore = {
  get: (key) => AsyncStorage.getItem(key),
  set: (key, text) => AsyncStorage.setItem(key, text),
  remove: (keys) =>
    AsyncStorage.multiRemove(keys).catch(async (error: unknown) => {
      // A full iPhone finds them again at its next start, but not in this run: a second try would call them gone.
      await AsyncStorage.multiSet(keys.map((key) => [key, ''])).catch(() => {});
      throw error;
    }),
};
