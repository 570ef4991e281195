import { hmac } from '@noble/hashes/hmac.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

import { Base64 } from '@/core/base/Base64';

import type { ClassicSession } from '../join/classicSession';

const KEY_SETTING = 6;
const SECRET_SETTING = 7;
const LIFETIME_SECONDS = 86_400;
const VERSION_PREFIX = 'T1==';

export interface AvProject {
  key: string;
  /** Never stored, logged or sent. */
  secret: string;
}

/** The class's project with the video service. Without one, the class has neither sound nor picture. */
export function avProjectOf(appSettings: ClassicSession['appSettings']): AvProject | undefined {
  const valueOf = (id: number) => appSettings.find(({ settingId }) => Number(settingId) === id)?.settingValue;
  const [key, secret] = [valueOf(KEY_SETTING), valueOf(SECRET_SETTING)];
  return key && secret ? { key, secret } : undefined;
}

/** Lets the learner into a session of the video service, to send as well as to receive. */
export function makeAvToken({ key, secret }: AvProject, sessionId: string, userName: string) {
  const now = Math.floor(Date.now() / 1000);
  const query = Object.entries({
    session_id: sessionId,
    create_time: now,
    expire_time: now + LIFETIME_SECONDS,
    role: 'publisher',
    connection_data: userName,
    nonce: Math.floor(Math.random() * 999_999),
  })
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&');
  const signature = bytesToHex(hmac(sha1, utf8ToBytes(secret), utf8ToBytes(query)));
  return VERSION_PREFIX + Base64.btoa(`partner_id=${key}&sig=${signature}:${query}`);
}
