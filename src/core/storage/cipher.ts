// Stored values and the server fix both formats, weak spots included: MD5, a constant IV, zero padding.
import { cbc } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';
import { concatBytes } from '@noble/hashes/utils.js';

import { buildSettings } from '@/core/state/buildSettings';
import { randomBytes } from '@/platform/device/random';

const BLOCK_SIZE = 16;
const SALT_HEADER = 'Salted__';
const SALT_SIZE = 8;

/** The pair that the app shares with the server and with the other apps of its family. */
export const EncryptionConstants = { KEY: buildSettings.KEY ?? '', IV: buildSettings.IV ?? '' };

/** AES-128-CBC, filled up with zero bytes, as Base64. */
export function getEncryptedValue(key: string, iv: string, text: string): string {
  const bytes = utf8Bytes(text);
  const padded = new Uint8Array(Math.ceil(bytes.length / BLOCK_SIZE) * BLOCK_SIZE);
  padded.set(bytes);
  return toBase64(unpaddedCipher(key, iv).encrypt(padded));
}

/** Throws when the text was not encrypted with this key. */
export function getDecryptedValue(key: string, iv: string, base64: string): string {
  const padded = unpaddedCipher(key, iv).decrypt(latin1Bytes(atob(base64)));
  let end = padded.length;
  while (padded[end - 1] === 0) end--;
  return utf8Text(padded.subarray(0, end));
}

/** Writes what `openssl enc -aes-256-cbc -md md5 -a -A` writes. */
export function encryptWithPassphrase(passphrase: string, text: string): string {
  const salt = randomBytes(SALT_SIZE);
  const encrypted = saltedCipher(passphrase, salt).encrypt(utf8Bytes(text));
  return toBase64(concatBytes(latin1Bytes(SALT_HEADER), salt, encrypted));
}

/** Throws when the text was not encrypted with this passphrase. */
export function decryptWithPassphrase(passphrase: string, base64: string): string {
  const bytes = latin1Bytes(atob(base64));
  const start = SALT_HEADER.length + SALT_SIZE;
  const salt = bytes.subarray(SALT_HEADER.length, start);
  return utf8Text(saltedCipher(passphrase, salt).decrypt(bytes.subarray(start)));
}

const unpaddedCipher = (key: string, iv: string) =>
  cbc(latin1Bytes(key), latin1Bytes(iv), { disablePadding: true });

/** OpenSSL's EVP_BytesToKey with one round: two digests make the key, the third the IV. */
function saltedCipher(passphrase: string, salt: Uint8Array) {
  const seed = concatBytes(utf8Bytes(passphrase), salt);
  const first = md5(seed);
  const second = md5(concatBytes(first, seed));
  return cbc(concatBytes(first, second), md5(concatBytes(second, seed)));
}

const utf8Bytes = (text: string) => new TextEncoder().encode(text);
const utf8Text = (bytes: Uint8Array) => new TextDecoder('utf-8', { fatal: true }).decode(bytes);

function latin1Bytes(text: string) {
  const bytes = new Uint8Array(text.length);
  for (let i = 0; i < text.length; i++) bytes[i] = text.charCodeAt(i);
  return bytes;
}

function toBase64(bytes: Uint8Array) {
  const step = 8192; // A call takes only so many arguments.
  let text = '';
  for (let i = 0; i < bytes.length; i += step) {
    text += Reflect.apply(String.fromCharCode, undefined, bytes.subarray(i, i + step));
  }
  return btoa(text);
}
