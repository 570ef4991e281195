import { emptyFn } from '@/core/base/emptyFn';
import { parseObject } from '@/core/base/json';
import { keychain } from '@/platform/storage/keychain';

import { LocalStorage } from './LocalStorage';

const { keyRefreshToken, keyAuthResponse } = LocalStorage.keys;

/** Stands where the token stood before phones kept it in their keychain. A new installation doesn't have it. */
const IN_KEYCHAIN = true;

/** The one way to the stored refresh token. Null as well when it can't be read: then the user signs in again. */
export async function readRefreshToken(): Promise<string | null> {
  try {
    const stored = await LocalStorage.getItemPromise<string | typeof IN_KEYCHAIN>(keyRefreshToken);
    if (stored === IN_KEYCHAIN) return (await keychain?.get(keyRefreshToken)) ?? null;
    // A keychain that takes nothing now may do so at the next start.
    if (stored) await moveToKeychain(stored).catch(emptyFn);
    return stored;
  } catch {
    return null;
  }
}

/** Rejects when the device can't keep it. */
export async function keepRefreshToken(token: string) {
  await keychain?.set(keyRefreshToken, token);
  await LocalStorage.setItemPromise(keyRefreshToken, keychain ? IN_KEYCHAIN : token);
}

export async function removeRefreshToken() {
  await LocalStorage.multiRemove([keyRefreshToken]);
  // Without its mark nothing reads it any more, even where the keychain fails to let go of it.
  await keychain?.remove(keyRefreshToken).catch(emptyFn);
}

/** Earlier versions left the token in the encrypted store, and a copy in the sign-in answer. */
async function moveToKeychain(token: string) {
  if (!keychain) return;
  const answer = parseObject(await LocalStorage.getItemPromise(keyAuthResponse));
  if (answer?.refreshToken)
    await LocalStorage.setItemPromise(
      keyAuthResponse,
      JSON.stringify({ ...answer, refreshToken: undefined }),
    );
  await keepRefreshToken(token);
}
