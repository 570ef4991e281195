import { randomUUID } from 'node:crypto';

import type { Records } from '../records/makeRecords';

type Kind = 'custom' | 'id' | 'refresh';

export interface ChatToken {
  kind: Kind;
  token: string;
  userId: number;
}

const LIFETIME_S = 3600;

/** The database's client reads an id token, which must look like one; the others are mere names. */
function idToken(userId: number) {
  const now = Math.floor(Date.now() / 1000);
  const claims = { sub: String(userId), user_id: String(userId), iat: now, exp: now + LIFETIME_S };
  const encoded = [{ alg: 'sandbox', typ: 'JWT' }, claims].map((part) =>
    Buffer.from(JSON.stringify(part)).toString('base64url'),
  );
  return [...encoded, randomUUID()].join('.');
}

export function issueChatToken({ chatTokens }: Records, kind: Kind, userId: number) {
  const token = kind === 'id' ? idToken(userId) : `${kind}-${randomUUID()}`;
  chatTokens.push({ kind, token, userId });
  return token;
}

/** Whom a token stands for. Only tokens that were issued here are good. */
export const userOfChatToken = ({ chatTokens }: Records, kind: Kind, token: unknown) =>
  chatTokens.find((each) => each.kind === kind && each.token === token)?.userId;

/** What a sign-in to the database brings. */
export const chatSignInAnswer = (records: Records, userId: number) => ({
  idToken: issueChatToken(records, 'id', userId),
  refreshToken: issueChatToken(records, 'refresh', userId),
  expiresIn: String(LIFETIME_S),
});
