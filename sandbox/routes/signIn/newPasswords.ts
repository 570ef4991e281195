import type { Records } from '../../records/makeRecords';
import { beginSteps } from '../../records/pendingSignIns';
import { findTicket, ticketFault, type Ticket } from '../../records/tickets';
import { checkedBody, is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';
import { routeGroup } from '../../server/routeGroup';
import { noteLeakedToken } from './admit';
import { checkNewPassword } from './passwordPolicy';
import { accountFields, accountToRecover } from './serverLookUp';

/** The app knows these by their wording. */
const welcomeFaults = { unknown: 'Invalid Link', used: 'Link already consumed', expired: 'Link Expired' };

/** These it shows as they come. */
const resetFaults = {
  unknown: 'This password reset link is not valid.',
  used: 'This password reset link has already been used.',
  expired: 'This password reset link has expired.',
};

export const newPasswords = routeGroup();

/** Whoever has a second factor recovers by a code. All others, known or not, get the same answer. */
newPasswords.post('/api/account/secureRecoverPassword', async (c) => {
  noteLeakedToken(c);
  const { records } = c.var;
  const { clientIdentifier, ...account } = await checkedBody(c, {
    ...accountFields,
    clientIdentifier: is.text,
  });
  const user = accountToRecover(records, account, clientIdentifier);
  if (!user?.hasSecondFactor)
    return c.json({ message: 'If the account exists, instructions are on their way.' });
  return c.json(
    beginSteps(records.pendingSignIns, { user, owesCode: true, owesPassword: true, isRecovery: true }),
  );
});

newPasswords.post('/api/account/validateWelcomeEmailLink', async (c) => {
  const { authRef } = await checkedBody(c, { authRef: is.filled });
  goodTicket(welcomeTicket(c.var.records, authRef), welcomeFaults);
  return c.json({ isValid: true });
});

newPasswords.post('/api/account/resetPasswordfortheFirstTime', async (c) => {
  const { records } = c.var;
  const { authRef, newPassword } = await checkedBody(c, {
    authRef: is.filled,
    uniqueID: is.number,
    newPassword: is.filled,
  });
  const ticket = goodTicket(welcomeTicket(records, authRef), welcomeFaults);
  setPassword(records, ticket, newPassword);
  return c.json({ authResult: true, authenticatedUser: { userName: ticket.user.userName } });
});

newPasswords.post('/api/account/validatePasswordResetLink', async (c) => {
  const { stringParameter } = await checkedBody(c, { stringParameter: is.filled });
  const fault = ticketFault(findTicket(c.var.records.tickets, 'passwordReset', stringParameter));
  return c.json({ errorResponse: fault ? resetFaults[fault] : null });
});

newPasswords.post('/api/account/resetPassword', async (c) => {
  const { records } = c.var;
  const { userInfo, password } = await checkedBody(c, { userInfo: is.filled, password: is.filled });
  setPassword(
    records,
    goodTicket(findTicket(records.tickets, 'passwordReset', userInfo), resetFaults),
    password,
  );
  return c.json(true);
});

/** A welcome reference comes back as it stood in the link; a reset reference comes decoded. */
const welcomeTicket = ({ tickets }: Records, authRef: string) =>
  tickets.find(({ kind, token }) => kind === 'welcome' && encodeURIComponent(token) === authRef);

function goodTicket(ticket: Ticket | undefined, messages: typeof resetFaults) {
  const fault = ticketFault(ticket);
  return fault ? refuse(400, messages[fault], '') : ticket!;
}

/** A refused password doesn't use the ticket up. */
function setPassword(records: Records, ticket: Ticket, password: string) {
  checkNewPassword(records, password);
  ticket.isUsed = true;
  Object.assign(ticket.user, { password, needsFirstPassword: false });
  for (const pending of records.pendingSignIns)
    if (pending.user === ticket.user) pending.owesPassword = false;
}
