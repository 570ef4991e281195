import type { Context } from 'hono';

import type { Records } from '../../records/makeRecords';
import { beginSteps } from '../../records/pendingSignIns';
import { openSession } from '../../records/sessions';
import { signInAnswer } from '../../records/signInAnswer';
import { issueTicket } from '../../records/tickets';
import type { User } from '../../records/users';
import { is } from '../../server/checkedBody';
import type { SandboxEnv } from '../../server/routeGroup';
import { passwordPolicy } from './passwordPolicy';

export const FailureCodes = { WRONG_CREDENTIALS: 1, UNVERIFIED_PROVIDER: 4, DISABLED: 9, GUEST: 11 } as const;

/** What the app says of itself with a password, a refresh token or a user reference. */
export const deviceFields = {
  deviceId: is.text,
  deviceType: is.text,
  deviceNotificationId: is.text,
  authManager: is.digits,
};

export const refusal = (authFailureReasonCode: number) => ({ authResult: false, authFailureReasonCode });

/** Opens a session for a user whose identity is proven, unless the account is barred. */
export const admit = (records: Records, user: User) =>
  user.failureCode ? refusal(user.failureCode) : signInAnswer(records, openSession(records.sessions, user));

/** A password alone isn't enough for everybody: some must enter a code, some choose a new password. */
export function admitByPassword(records: Records, user: User) {
  const owesCode = Boolean(user.hasSecondFactor || user.needsFirstPassword);
  const hasDefaultPassword = user.password === records.organisation.defaultPassword;
  if (user.failureCode || !(owesCode || hasDefaultPassword)) return admit(records, user);

  const owesPassword = Boolean(user.needsFirstPassword || hasDefaultPassword);
  // Nobody is signed in yet: such an answer says nothing of the user.
  const steps = beginSteps(records.pendingSignIns, { user, owesCode, owesPassword });
  if (owesCode) return { authResult: true, ...steps, initialPasswordSetup: Number(owesPassword) };
  return {
    ...steps,
    ...passwordPolicy(records),
    isDefaultPasswordChangeFlow: true,
    passwordResetData: resetReference(records, user),
  };
}

export const resetReference = (records: Records, user: User) =>
  encodeURIComponent(issueTicket(records.tickets, 'passwordReset', user).token);

export const isOrganisation = ({ organisation }: Records, dbPointer: string) =>
  organisation.dbPointer.toLowerCase() === dbPointer.toLowerCase();

/** An app for many organisations may leave the name empty. */
export const namesAnother = (records: Records, dbPointer?: string | null) =>
  Boolean(dbPointer && !isOrganisation(records, dbPointer));

/** For requests that go to other hosts, or go anonymously: a real server would answer and keep the token. */
export function noteLeakedToken(c: Context<SandboxEnv>) {
  if (c.req.header('Access-Token')) c.var.logged.note = 'An access token has no business here.';
}
