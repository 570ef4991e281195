import { type JsonObject, parseObject } from '@/core/base/json';
import {
  buildSettings,
  WHITE_LABEL_KEYS,
  type WhiteLabelAppConfig,
  type WhiteLabelKey,
} from '@/core/state/buildSettings';
import { EncryptionConstants, getDecryptedValue, getEncryptedValue } from '@/core/storage/cipher';

import { isSecure } from './linkHosts';

const MARK = '/appswitch/';

/** Passwords and tokens are sent to these. */
const ADDRESS_KEYS: WhiteLabelKey[] = [
  'SERVER',
  'WEBURL',
  'CALMORIAURL',
  'CALMORIAWEBURL',
  'AUTHURL',
  'THIRD_PARTY_SSO',
  'OTP_LOGIN_URL',
];

const linkStart = () => `${buildSettings.MAKER_WEB_URL}${MARK}`;

/** The link with which a white-label app hands its edition to the maker's app. Its own secrets stay behind. */
export function buildAppSwitchLink(settings: JsonObject = buildSettings): string {
  const { KEY, IV } = EncryptionConstants;
  return linkStart() + getEncryptedValue(KEY, IV, JSON.stringify(whiteLabelPart(settings)));
}

/** True for a forged or damaged one too. */
export const isAppSwitchLink = (link: string) => link.includes(MARK);

/** The edition that a link carries; nothing unless it is the maker's link and its addresses are safe. */
export function readAppSwitchLink(link: string): WhiteLabelAppConfig | undefined {
  if (!link.startsWith(linkStart())) return undefined;
  const config = whiteLabelPart(decrypt(link.slice(linkStart().length)) ?? {});
  const isSafe = ADDRESS_KEYS.every((key) => !config[key] || isSecure(config[key]));
  return config.WEBURL && isSafe ? config : undefined;
}

function decrypt(path: string) {
  const { KEY, IV } = EncryptionConstants;
  // On its way a link may gain a query, be percent-encoded, or have its "+" read as a space.
  const [payload = ''] = path.split(/\/appswitch\/|[?#]/);
  try {
    return parseObject(getDecryptedValue(KEY, IV, decodeURIComponent(payload).replaceAll(' ', '+')));
  } catch {
    return undefined;
  }
}

const whiteLabelPart = (settings: JsonObject): WhiteLabelAppConfig =>
  Object.fromEntries(
    WHITE_LABEL_KEYS.filter((key) => typeof settings[key] === 'string').map((key) => [key, settings[key]]),
  );
