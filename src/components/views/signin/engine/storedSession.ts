import { ApplicationConfiguration } from '@/core/ApplicationConfiguration';
import { parseObject } from '@/core/base/json';
import { LocalStorage } from '@/core/storage/LocalStorage';
import type { AuthResponse, AuthUrlResponse } from '@/core/user/AuthResponse';

const { keys } = LocalStorage;

/** A value that can't be read counts as not stored: the user signs in again. */
const read = (key: string) => LocalStorage.getItemPromise<string>(key).catch(() => null);

export const storedAuthUrl = async () => parseObject<AuthUrlResponse>(await read(keys.keyAuthUrl));
export const storedAuthResponse = async () => parseObject<AuthResponse>(await read(keys.keyAuthResponse));

/** An organisation that forces a fresh sign-in has no token stored, and none handed out. */
export const RefreshTokenStore = {
  getRefreshToken: async () => (ApplicationConfiguration.forceRelogin ? null : read(keys.keyRefreshToken)),
  /** The stored answer has a copy, and an access token that may still be good: both go too. */
  async removeRefreshToken() {
    await LocalStorage.multiRemove([keys.keyRefreshToken]);
    const answer = await storedAuthResponse();
    if (answer?.refreshToken || answer?.accessToken) await storeAnswer(withoutTokens(answer));
  },
  storeRefreshToken: (token?: string): Promise<unknown> =>
    mayKeep(token)
      ? LocalStorage.setItemPromise(keys.keyRefreshToken, token)
      : RefreshTokenStore.removeRefreshToken(),
};

/**
 * Keeps what the next start needs, with or without a network. A full device is no reason to shut the user out: then
 * the next start asks for the password again. Neither half a session nor the last user's may stay.
 */
export async function storeSession(answer: AuthResponse) {
  try {
    await storeAnswer(mayKeep(answer.refreshToken) ? answer : withoutTokens(answer));
    await RefreshTokenStore.storeRefreshToken(answer.refreshToken);
  } catch {
    await forgetSession();
  }
}

const mayKeep = (token?: string): token is string => !!token && !ApplicationConfiguration.forceRelogin;

const withoutTokens = (answer: AuthResponse) => ({
  ...answer,
  accessToken: undefined,
  refreshToken: undefined,
});

const storeAnswer = (answer: AuthResponse) =>
  LocalStorage.setItemPromise(keys.keyAuthResponse, JSON.stringify(answer));

export const forgetSession = () =>
  LocalStorage.multiRemove([keys.keyUserRef, keys.keyPassword, keys.keyRefreshToken, keys.keyAuthResponse]);
