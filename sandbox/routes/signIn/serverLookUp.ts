import { acmeSite, edition } from '../../edition';
import type { Records } from '../../records/makeRecords';
import { findUser, findUserByEmail } from '../../records/users';
import { checkedBody, is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';
import { OWN_ADDRESS } from '../../server/ownAddress';
import { routeGroup } from '../../server/routeGroup';
import { isOrganisation, namesAnother, noteLeakedToken } from './admit';

/** The maker's services that say which server an organisation has. */
export const serverLookUp = routeGroup();

serverLookUp.post(new URL(edition.AUTHURL).pathname, async (c) => {
  noteLeakedToken(c);
  const { records } = c.var;
  const text = is.optional(is.text);
  const { clientIdentifier, stringParameter, forgotPasswordString, userName, password } = await checkedBody(
    c,
    {
      clientIdentifier: text,
      stringParameter: text,
      forgotPasswordString: text,
      userName: text,
      password: text,
    },
  );
  if (
    [clientIdentifier, stringParameter, forgotPasswordString, userName || password].filter(Boolean).length > 1
  )
    refuse(400, 'Ask by organisation, token, reset reference or credentials: by one of them only.');

  // A spent token is still known here. Why it fails is for the organisation's server to say.
  const token = stringParameter?.replace(/\?.*|\/HRMS$/, '') || forgotPasswordString;
  const user = findUser(records.users, userName);
  return c.json(
    addressesIf(
      (clientIdentifier && isOrganisation(records, clientIdentifier)) ||
        records.tickets.some((ticket) => ticket.token === token) ||
        (user && user.password === password),
    ),
  );
});

serverLookUp.post('/webhooks/api/ForgotPasswordService', async (c) => {
  const { dbpointer, ...account } = await checkedBody(c, { ...accountFields, dbpointer: is.text });
  return c.json(addressesIf(accountToRecover(c.var.records, account, dbpointer)));
});

export const accountFields = { userName: is.text, email: is.text };

export function accountToRecover(
  records: Records,
  { userName, email }: { userName: string; email: string },
  dbPointer: string,
) {
  if (!userName === !email) refuse(400, 'Give either a user name or an e-mail address.');
  if (namesAnother(records, dbPointer)) return;
  return userName ? findUser(records.users, userName) : findUserByEmail(records.users, email);
}

const addressesIf = (isKnown: unknown) =>
  isKnown
    ? {
        isAuthenticated: true,
        apiUrl: `${OWN_ADDRESS}/`,
        webUrl: `${acmeSite}/web/`,
        calmoriaUrl: `${OWN_ADDRESS}/calmoria/`,
        calmoriaWebUrl: `${OWN_ADDRESS}/calmoria-web/`,
      }
    : { isAuthenticated: false };
