import { createCipheriv, createHash, randomBytes } from 'node:crypto';

import { storageKeys } from '@/core/tables/storageKeys';

import { edition } from '../../sandbox/edition';

/** By `LocalStorage`'s keys. `null` leaves a usual one out. */
export type StoredValues = Record<string, unknown>;

/** What the device of every stop and browser test holds already: marks that would cover each screen at first. */
const USUALLY_STORED: StoredValues = {
  [storageKeys.keyQrCoachMark]: true,
  [storageKeys.isJourneyTooltipDisplayed]: true,
  [storageKeys.isBuzzTooltipDisplayed]: true,
};

/** The key-value store of a device that holds these values, as the app would have written them. */
export const storeWith = (values: StoredValues = {}): Record<string, string> =>
  Object.fromEntries(
    Object.entries({ ...USUALLY_STORED, ...values })
      .filter(([, value]) => value !== null)
      .map(([key, value]) => [`@TovrinZen:${key}`, encrypt(JSON.stringify(value))]),
  );

const md5 = (...parts: Buffer[]) => createHash('md5').update(Buffer.concat(parts)).digest();

/** As `openssl enc -aes-256-cbc -md md5 -a -A`. The app's own cipher needs a device for its salt. */
function encrypt(text: string) {
  const salt = randomBytes(8);
  const seed = Buffer.concat([Buffer.from(edition.STORAGE_PASSPHRASE), salt]);
  const first = md5(seed);
  const second = md5(first, seed);
  const cipher = createCipheriv('aes-256-cbc', Buffer.concat([first, second]), md5(second, seed));
  return Buffer.concat([Buffer.from('Salted__'), salt, cipher.update(text), cipher.final()]).toString(
    'base64',
  );
}
