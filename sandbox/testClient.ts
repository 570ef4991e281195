/*
 * Wraps a sandbox in a small client that sends requests straight to the app's handler, without
 * opening a port. `signIn` stores the access token it receives, and `send` puts the current one on
 * each request. Requests for protected paths therefore come after `signIn`, and a second `signIn`
 * changes the user for those that follow.
 */
import { makeSandbox } from './makeSandbox';
import { findUser } from './records/users';

export const DEVICE = { deviceId: 'd-1', deviceType: 'Test Phone', deviceNotificationId: '', authManager: 1 };

/** A fresh sandbox for a unit test, asked as the app asks it: with the token of the last `signIn`. */
export function testClient() {
  const sandbox = makeSandbox();
  let token = '';

  // Headers in `init` are spread last, so a test can replace the token for one request. An answer
  // to HEAD has no body to parse, whatever its content type says.
  async function send(path: string, init: RequestInit = {}) {
    const headers = { 'Access-Token': token, 'Content-Type': 'application/json', ...init.headers };
    const answer = await sandbox.app.request(`http://sandbox.test:4321${path}`, { ...init, headers });
    const isJson = init.method !== 'HEAD' && answer.headers.get('Content-Type')?.includes('json');
    return { status: answer.status, body: isJson ? await answer.json() : await answer.text() };
  }

  const post = (path: string, body: unknown, headers?: Record<string, string>) =>
    send(path, { method: 'POST', body: JSON.stringify(body), headers });

  // `fields` come last and can override the device or the language.
  const sendCredentials = (fields: object) =>
    post('/api/account/securesignin', {
      Language: 'en',
      SessionIdentifier: 1,
      clientIdentifier: '',
      ...DEVICE,
      ...fields,
    });

  async function signIn(UserName = 'asha') {
    // For an unknown name the password is undefined, and `JSON.stringify` leaves it out of the
    // request.
    const Password = findUser(sandbox.records.users, UserName)?.password;
    const { body } = await sendCredentials({ UserName, Password });
    token = body.accessToken;
    return body;
  }

  return { sandbox, get: send, post, sendCredentials, signIn };
}
