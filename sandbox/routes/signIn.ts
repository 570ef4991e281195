import { createDecipheriv } from 'node:crypto';

import { edition } from '../edition';
import type { Records } from '../records/makeRecords';
import { openSession } from '../records/sessions';
import { signInAnswer } from '../records/signInAnswer';
import { findUser } from '../records/users';
import { SESSION_ENDED } from '../server/access';
import { jsonBody, refuse } from '../server/failures';
import { OWN_ADDRESS } from '../server/ownAddress';
import { routeGroup } from '../server/routeGroup';

const LOGIN_WITH_ENCRYPTION = 5;
const WRONG_CREDENTIALS = 1;

interface AuthUrlRequest {
  clientIdentifier: string;
  userName: string;
  password: string;
}

interface SignInRequest {
  UserName: string;
  Password: string;
  clientIdentifier: string;
  authManager: number | string;
}

export const signIn = routeGroup();

signIn.post(new URL(edition.AUTHURL).pathname, async (c) => {
  const { records } = c.var;
  const { clientIdentifier, userName, password } = await jsonBody<AuthUrlRequest>(c);
  const isKnown = clientIdentifier
    ? isOrganisation(records, clientIdentifier)
    : userWith(records, userName, password);
  if (!isKnown) return c.json({ isAuthenticated: false });
  return c.json({
    isAuthenticated: true,
    apiUrl: `${OWN_ADDRESS}/`,
    webUrl: `${OWN_ADDRESS}/web/`,
    calmoriaUrl: `${OWN_ADDRESS}/calmoria/`,
    calmoriaWebUrl: `${OWN_ADDRESS}/calmoria-web/`,
  });
});

signIn.on('POST', ['/api/account/securesignin', '/api/account/signin'], async (c) => {
  const { records } = c.var;
  const { UserName, Password = '', clientIdentifier, authManager } = await jsonBody<SignInRequest>(c);
  const password = Number(authManager) === LOGIN_WITH_ENCRYPTION ? decrypted(Password) : Password;
  const user = userWith(records, UserName, password);
  if (!user || (clientIdentifier && !isOrganisation(records, clientIdentifier)))
    return c.json({ authResult: false, authFailureReasonCode: WRONG_CREDENTIALS });
  return c.json(signInAnswer(records, openSession(records.sessions, user)));
});

signIn.post('/api/account/refreshToken', async (c) => {
  const { records } = c.var;
  const { stringParameter } = await jsonBody<{ stringParameter: string }>(c);
  const { user } =
    records.sessions.find(
      ({ refreshToken, state }) => refreshToken === stringParameter && state !== 'loggedOut',
    ) ?? refuse(401, SESSION_ENDED);
  return c.json({ authResponse: signInAnswer(records, openSession(records.sessions, user)) });
});

const isOrganisation = ({ organisation }: Records, dbPointer: string) =>
  organisation.dbPointer.toLowerCase() === dbPointer.toLowerCase();

function userWith({ users }: Records, userName?: string, password?: string) {
  const user = findUser(users, userName);
  return user?.password === password ? user : undefined;
}

/** The cipher shared with the app: AES-CBC, padded with zero bytes. Nothing when the text isn't of it. */
function decrypted(base64: string) {
  const bytes = Buffer.from(base64, 'base64');
  if (bytes.length % 16) return;
  const cipher = createDecipheriv('aes-128-cbc', edition.KEY, edition.IV).setAutoPadding(false);
  return cipher.update(bytes).toString().replace(/\0+$/, '');
}
