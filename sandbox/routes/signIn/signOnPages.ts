import type { Context } from 'hono';
import { readFile } from 'node:fs/promises';

import { inDays } from '../../records/dates';
import { isTicketKind, issueTicket } from '../../records/tickets';
import { userNamed } from '../../records/users';
import { checkedBody, is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { noteLeakedToken } from './admit';

/** Wherever an edition sends its people to sign on, the one page answers and shows which address it was. */
const addresses = [
  '/pages/sign-on',
  '/pages/sign-on/',
  '/initsso.aspx',
  '/otp.html',
  '/bimevimotp.html',
  '/SSO/saml/init/:id{(?:64|86|114|115|173|178|201|202)}',
];

export const signOnPages = routeGroup();

signOnPages.on('GET', addresses, async (c) => c.html(await readFile('sandbox/files/sign-on.html', 'utf8')));

/** The page takes Asha's word for who she is. */
signOnPages.post('/pages/sign-on/token', async (c) => {
  const { tickets, users } = c.var.records;
  const { kind, isExpired } = await checkedBody(c, { kind: isTicketKind, isExpired: is.optional(is.flag) });
  const ticket = issueTicket(tickets, kind, userNamed(users, 'asha'));
  if (isExpired) ticket.expiresOn = inDays(-1);
  return c.json({ token: ticket.token });
});

signOnPages.get('/short/:number', (c) =>
  c.body(null, 200, { responseurl: targetOf(c), 'Access-Control-Expose-Headers': 'responseurl' }),
);

signOnPages.get('/redirect/:number', (c) => c.redirect(targetOf(c)));

/** Where a redirect to a sign-in link ends. Looking at the link doesn't use it up. */
signOnPages.get('/auth/:token/', (c) => c.text('Open this link on the phone that has the app.'));

function targetOf(c: Context<SandboxEnv>) {
  noteLeakedToken(c);
  return c.var.records.linkTargets[Number(c.req.param('number')) - 1] ?? refuse(404, 'No such link.');
}
