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
  set: (name, secret) => SecureStore.setItemAsync(name, secret, options),
  remove: (name) => SecureStore.deleteItemAsync(name, options),
};
