import { acmeSite, sandboxAddress } from '../edition';
import { classicSession, providerSession } from './liveSessions';
import type { Records } from './makeRecords';
import { issueTicket, type TicketKind } from './tickets';
import { userNamed } from './users';

// Links as the organisation sends them out. A stop's `params` calls these; a test may give them as orders.

export const signInToken = (records: Records, userName = 'asha', kind: TicketKind = 'userReference') =>
  issueTicket(records.tickets, kind, userNamed(records.users, userName)).token;

export const signInLink = (records: Records, userName = 'asha') =>
  `${acmeSite}/auth/${signInToken(records, userName)}/`;

export const passwordResetLink = (records: Records, userName = 'asha') =>
  `${acmeSite}/#!/passwordreset/${encodeURIComponent(signInToken(records, userName, 'passwordReset'))}`;

export const welcomeLink = (records: Records, userName = 'noor') =>
  `${acmeSite}/#!/welcome/${encodeURIComponent(signInToken(records, userName, 'welcome'))}`;

export const liveModuleLink = (moduleId: number) => `${acmeSite}/#!/l/module/join/livesession/${moduleId}`;

/** Nothing for a module that isn't held live. */
export function liveSessionIdOf(records: Records, id: number) {
  const module = records.modules.find(({ moduleId }) => moduleId === id);
  return module && (classicSession(module)?.liveSessionId ?? providerSession(records, module)?.sessionId);
}

export function guestLink(records: Records, moduleId = 104) {
  const liveSessionId = liveSessionIdOf(records, moduleId);
  if (!liveSessionId) throw new Error(`Module ${moduleId} has no live session.`);
  const session = { clientIdentifier: records.organisation.dbPointer, moduleId, liveSessionId };
  return `${liveModuleLink(moduleId)}/${btoa(JSON.stringify(session))}`;
}

/** The maker's kind: its answer names the target in a header. */
export const shortLink = (records: Records, target: string) =>
  `${sandboxAddress.origin}/short/${records.linkTargets.push(target)}`;

/** A link service's kind: it redirects. */
export const redirectingLink = (records: Records, target: string) =>
  `${sandboxAddress.origin}/redirect/${records.linkTargets.push(target)}`;
