import * as SecureStore from 'expo-secure-store';

import type { SecretStore } from './SecretStore';

// Readable behind the lock screen, for work in the background, and never on another phone.
const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/**
 * Secrets under a key that only this phone has. On iOS they outlive the app: whoever reads one must know that this
 * installation wrote it.
 */
export const keychain: SecretStore | undefined = {
  get: (name) => SecureStore.getItemAsync(name, options),
  async set(name, secret) {
    await SecureStore.setItemAsync(name, secret, options);
    // A full Android phone doesn't say that nothing was written, and its next start would find the secret before this one.
    // It does say so of a removal, which makes up for what is missing on the disk.
    await SecureStore.deleteItemAsync('nothing', options);
  },
  remove: (name) => SecureStore.deleteItemAsync(name, options),
};
