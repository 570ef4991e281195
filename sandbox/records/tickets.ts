import { randomUUID } from 'node:crypto';

import { inDays } from './dates';
import type { User } from './users';

/** A reset reference holds signs that a link must encode, so that a forgotten decoding shows. */
const tokenForms = {
  userReference: (id: string) => `ref-${id}`,
  oAuthCode: (id: string) => `code-${id}`,
  externalSignOn: (id: string) => btoa(JSON.stringify({ Token: id })),
  hrToken: (id: string) => `hr-${id}`,
  welcome: (id: string) => `welcome+${id}/==`,
  passwordReset: (id: string) => `reset+${id}/==`,
};

export type TicketKind = keyof typeof tokenForms;

/** A token that stands for a user, once and for a day. */
export interface Ticket {
  kind: TicketKind;
  token: string;
  user: User;
  expiresOn: string;
  isUsed: boolean;
}

export const isTicketKind = (kind: unknown): kind is TicketKind => Object.hasOwn(tokenForms, String(kind));

export function issueTicket(tickets: Ticket[], kind: TicketKind, user: User) {
  const ticket = { kind, token: tokenForms[kind](randomUUID()), user, expiresOn: inDays(1), isUsed: false };
  tickets.push(ticket);
  return ticket as Ticket;
}

export const findTicket = (tickets: Ticket[], kind: TicketKind, token: unknown) =>
  tickets.find((ticket) => ticket.kind === kind && ticket.token === token);

export const hasExpired = ({ expiresOn }: { expiresOn: string }) => expiresOn <= inDays(0);

export function ticketFault(ticket?: Ticket) {
  if (!ticket) return 'unknown';
  if (ticket.isUsed) return 'used';
  return hasExpired(ticket) ? 'expired' : undefined;
}

/** Uses a ticket up and says whose it was. Nothing for one that is no good. */
export function redeem(ticket?: Ticket) {
  if (!ticket || ticketFault(ticket)) return;
  ticket.isUsed = true;
  return ticket.user;
}
