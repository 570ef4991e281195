import { makeSandbox } from './makeSandbox';
import { findUser } from './records/users';

/** A fresh sandbox for a unit test, asked as the app asks it: with the token of the last `signIn`. */
export function testClient() {
  const sandbox = makeSandbox();
  let token = '';

  async function send(path: string, init: RequestInit = {}) {
    const headers = { 'Access-Token': token, 'Content-Type': 'application/json', ...init.headers };
    const answer = await sandbox.app.request(`http://sandbox.test:4321${path}`, { ...init, headers });
    const isJson = answer.headers.get('Content-Type')?.includes('json');
    return { status: answer.status, body: isJson ? await answer.json() : await answer.text() };
  }

  const post = (path: string, body: unknown, headers?: Record<string, string>) =>
    send(path, { method: 'POST', body: JSON.stringify(body), headers });

  async function signIn(UserName = 'asha') {
    const Password = findUser(sandbox.records.users, UserName)?.password;
    const { body } = await post('/api/account/securesignin', { UserName, Password });
    token = body.accessToken;
    return body;
  }

  return { sandbox, get: send, post, signIn };
}
