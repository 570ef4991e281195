import type { SecretStore } from '../../../src/platform/storage/SecretStore';

const device = globalThis as { storedSecrets?: Map<string, string> };

/** What the phone keeps. Like an iPhone's, it outlives the app and all that the app stored elsewhere. */
export const storedSecrets = (device.storedSecrets ??= new Map<string, string>());

export const keychain: SecretStore | undefined = {
  get: async (name) => storedSecrets.get(name) ?? null,
  set: async (name, secret) => void storedSecrets.set(name, secret),
  remove: async (name) => void storedSecrets.delete(name),
};
