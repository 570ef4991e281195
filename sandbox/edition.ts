import { readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';

type SharedKey =
  | 'APP_ID'
  | 'IOS_APP_ID'
  | 'MSAL_CLIENT_ID'
  | 'MSAL_TENANT_ID'
  | 'MSAL_SIGNATURE_HASH'
  | 'GOOGLE_ANDROID_CLIENT_ID'
  | 'AUTHURL'
  | 'STORAGE_PASSPHRASE'
  | 'KEY'
  | 'IV'
  | 'API_TOKEN'
  | 'LOG_TOKEN'
  | 'LIVE_EVENTS_HOST'
  | 'FIREBASE_WEB_API_KEY'
  | 'CHAT_API_KEY'
  | 'SHORT_LINK_DOMAIN_ANDROID'
  | 'SHORT_LINK_DOMAIN_IOS'
  | 'MAKER_APP_IDS'
  | 'MAKER_IOS_APP_IDS'
  | 'MAKER_APP_STORE_ID'
  | 'GUEST_PASSWORD'
  | 'HR_TOKEN_CHECK_URL'
  | 'ASSET_STORE_URL'
  | 'APP_LINK_URL'
  | 'CLIENT_TENANT_URL'
  | 'VERSION';

/** What the sandbox and its edition of the app must agree on: the address and the secrets. */
export const edition = parseEnv(readFileSync('editions/sandbox.env', 'utf8')) as Record<SharedKey, string>;

/** Acme's own web site: where its links lead, and its web application lies. */
export const acmeSite = new URL(edition.CLIENT_TENANT_URL).origin;

/** Where the app expects the sandbox. */
export const sandboxAddress = new URL('/', edition.AUTHURL);
