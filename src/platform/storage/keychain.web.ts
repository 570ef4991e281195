import type { SecretStore } from './SecretStore';

/** A browser has none. */
export const keychain: SecretStore | undefined = undefined;
