import { emptyFn } from '@/core/base/emptyFn';
import { parseObject } from '@/core/base/json';
import { keychain } from '@/platform/storage/keychain';

import { LocalStorage } from './LocalStorage';

const { keyRefreshToken, keyAuthResponse } = LocalStorage.keys;

/** Stands where the token would stand without a keychain. A new installation doesn't have it. */
const IN_KEYCHAIN = true;

/** The one way to the stored refresh token. Null as well when it can't be read: then the user signs in again. */
export async function readRefreshToken(): Promise<string | null> {
  try {
    const stored = await LocalStorage.getItemPromise<string | typeof IN_KEYCHAIN>(keyRefreshToken);
    if (stored === IN_KEYCHAIN) return (await keychain?.get(keyRefreshToken)) ?? null;
    if (stored) await moveToKeychain(stored).catch(emptyFn);
    return stored;
  } catch {
    return null;
  }
}

/** A keychain that fails costs nobody their sign-in: the next start moves the token there. Rejects on a full device. */
export async function keepRefreshToken(token: string) {
  const isInKeychain = await keychain?.set(keyRefreshToken, token).then(
    () => true,
    () => false,
  );
  await LocalStorage.setItemPromise(keyRefreshToken, isInKeychain ? IN_KEYCHAIN : token);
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
