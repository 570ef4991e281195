import { readFileSync } from 'node:fs';
import { parseEnv } from 'node:util';

type SharedKey = 'AUTHURL' | 'KEY' | 'IV' | 'API_TOKEN' | 'LOG_TOKEN';

/** What the sandbox and its edition of the app must agree on: the address and the secrets. */
export const edition = parseEnv(readFileSync('editions/sandbox.env', 'utf8')) as Record<SharedKey, string>;

/** Where the app expects the sandbox. */
export const sandboxAddress = new URL('/', edition.AUTHURL);
