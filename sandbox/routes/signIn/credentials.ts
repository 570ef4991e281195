import { findUser, UserStatus } from '../../records/users';
import { SESSION_ENDED } from '../../server/access';
import { checkedBody, is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';
import { decrypted } from '../../server/decrypted';
import { routeGroup } from '../../server/routeGroup';
import { admit, admitByPassword, deviceFields, FailureCodes, namesAnother, refusal } from './admit';

const AuthManagers = { LOGIN_WITH_ENCRYPTION: 5, INTERNAL_LOGIN: 10000 } as const;

export const credentials = routeGroup();

credentials.on('POST', ['/api/account/securesignin', '/api/account/signin'], async (c) => {
  const { records } = c.var;
  const { UserName, Password, clientIdentifier, authManager } = await checkedBody(c, {
    UserName: is.text,
    Password: is.optional(is.text),
    Language: is.filled,
    SessionIdentifier: is.number,
    clientIdentifier: is.text,
    ...deviceFields,
  });
  const user = findUser(records.users, UserName);
  if (!user || namesAnother(records, clientIdentifier))
    return c.json(refusal(FailureCodes.WRONG_CREDENTIALS));
  if (user.userStatus === UserStatus.GUEST) return c.json(refusal(FailureCodes.GUEST));

  // Somebody else has vouched for the name: Google, or the client's own sign-on.
  if (Number(authManager) === AuthManagers.INTERNAL_LOGIN) return c.json(admit(records, user));

  const password =
    Number(authManager) === AuthManagers.LOGIN_WITH_ENCRYPTION ? decrypted(Password ?? '') : Password;
  return c.json(
    user.password === password ? admitByPassword(records, user) : refusal(FailureCodes.WRONG_CREDENTIALS),
  );
});

credentials.post('/api/account/refreshToken', async (c) => {
  const { records } = c.var;
  const { stringParameter } = await checkedBody(c, {
    stringParameter: is.filled,
    uniqueID: is.number,
    ...deviceFields,
  });
  const { user } =
    records.sessions.find(
      ({ refreshToken, state }) => refreshToken === stringParameter && state !== 'loggedOut',
    ) ?? refuse(401, SESSION_ENDED);
  return c.json({ authResponse: admit(records, user) });
});
