/*
 * Signs people in on proof issued elsewhere: a token, code or header value is looked up among the
 * tickets by its kind and redeemed for a user. The two account routes admit that user, while the
 * partner route and the token check only name the user to their caller. The last two routes work
 * in sequence, from an email address to a user name and from there to a sign-in link. Their guard
 * on the API token is registered just before them, because middleware applies only to the routes
 * added after it.
 */
import { edition } from '../../edition';
import { signInLink } from '../../records/signInLinks';
import { findTicket, redeem, ticketFault } from '../../records/tickets';
import { findUser, findUserByEmail } from '../../records/users';
import { checkedBody, is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';
import { routeGroup } from '../../server/routeGroup';
import { ASSET_STORE } from '../assetStore';
import { admit, deviceFields, FailureCodes, namesAnother, noteLeakedToken, refusal } from './admit';

/**
 * Keyed by what ticketFault returns, so each fault it can name needs a text here.
 */
const linkFaults = {
  unknown: 'This sign-in link is not valid.',
  used: 'This sign-in link has already been used.',
  expired: 'This sign-in link has expired.',
};

export const singleSignOn = routeGroup();

singleSignOn.post('/api/account/fetchAuthTypeInfoFromUserRef', async (c) => {
  const { records } = c.var;
  const { stringParameter } = await checkedBody(c, {
    stringParameter: is.filled,
    uniqueID: is.optional(is.number),
    referrer: is.optional(is.text),
    isFromMobile: is.optional(is.flag),
    ...deviceFields,
  });
  const ticket = findTicket(records.tickets, 'userReference', stringParameter);
  // The fault is asked for only when redeem yields no user. The non-null assertion relies on both
  // functions agreeing about which tickets are unusable.
  const user = redeem(ticket) ?? refuse(400, linkFaults[ticketFault(ticket)!]);
  return c.json({ authResponse: admit(records, user) });
});

singleSignOn.post('/api/account/performOAuth', async (c) => {
  const { records } = c.var;
  const { authCode, clientIdentifier } = await checkedBody(c, {
    authCode: is.filled,
    authProvider: is.optional(is.number),
    clientIdentifier: is.text,
    deviceId: is.text,
    deviceType: is.text,
    redirectUri: is.exactly(`${edition.ASSET_STORE_URL}${ASSET_STORE}/ScromPlayer/vevovorurez.html`),
    uniqueID: is.number,
  });
  // The client is tested first: if it names another, && stops before redeem and the ticket is left
  // as it was. The result is then false instead of a missing user, and both end in the same
  // refusal.
  const user =
    !namesAnother(records, clientIdentifier) && redeem(findTicket(records.tickets, 'oAuthCode', authCode));
  return c.json(user ? admit(records, user) : refusal(FailureCodes.UNVERIFIED_PROVIDER));
});

/** A client's own sign-on service, for builds whose THIRD_PARTY_SSO points here. */
singleSignOn.post('/partner/signOn', async (c) => {
  noteLeakedToken(c);
  const { records } = c.var;
  const { data, dbPointer } = await checkedBody(c, { data: is.filled, dbPointer: is.optional(is.text) });
  const user =
    !namesAnother(records, dbPointer) && redeem(findTicket(records.tickets, 'externalSignOn', data));
  const answer = user
    ? { userIdentifier: user.userName, dbPointer: records.organisation.dbPointer, message: 'Success' }
    : { message: 'The token is not valid.' };
  // The answer is JSON inside JSON, so the caller has to parse data a second time. A failure also
  // goes out as a normal response, told apart by status being false.
  return c.json({ status: Boolean(user), data: JSON.stringify(answer) });
});

// Just the path of the configured address is taken, so the route doesn't depend on the host in
// that setting.
singleSignOn.post(new URL(edition.HR_TOKEN_CHECK_URL).pathname, async (c) => {
  noteLeakedToken(c);
  const token = c.req.header('Authorization') ?? refuse(401, 'The token is missing.');
  // Refused before the lookup, so a request with a body doesn't redeem its token.
  if (await c.req.text()) refuse(400, 'The body must be empty.');
  const user = redeem(findTicket(c.var.records.tickets, 'hrToken', token));
  // A token that can't be redeemed gets an empty body, not an error status.
  return user ? c.json({ UniqueId: user.userName }) : c.body('');
});

// After Microsoft or Google has named an address: no session yet, but the build's API token.
singleSignOn.use('/api/calmoria/:lookUp{getUserByEmail|getAuthenticatedUrlForUser}', (c, next) =>
  c.req.header('Calmoria-Api-Token') === edition.API_TOKEN ? next() : refuse(401, 'Unknown API token.'),
);

singleSignOn.post('/api/calmoria/getUserByEmail', async (c) => {
  const { stringParameter } = await checkedBody(c, { stringParameter: is.filled });
  const user = findUserByEmail(c.var.records.users, stringParameter);
  // An unknown address is a normal answer here, null, whereas the next route refuses an unknown
  // user name with 404.
  return c.json(user ? { userName: user.userName } : null);
});

singleSignOn.post('/api/calmoria/getAuthenticatedUrlForUser', async (c) => {
  const { records } = c.var;
  const { stringParameter } = await checkedBody(c, { stringParameter: is.filled });
  const { userName } = findUser(records.users, stringParameter) ?? refuse(404, 'No such user.');
  return c.json({ mobileUrl: signInLink(records, userName) });
});
