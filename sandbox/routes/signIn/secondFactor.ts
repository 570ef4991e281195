import type { Context } from 'hono';

import {
  DAILY_CODE_LIMIT,
  oneTimePassword,
  otpConfig,
  type PendingSignIn,
} from '../../records/pendingSignIns';
import { hasExpired } from '../../records/tickets';
import { refuse } from '../../server/failures';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { admit, FailureCodes, resetReference } from './admit';
import { passwordPolicy } from './passwordPolicy';

const SendErrors = { NO_MOBILE_NUMBER: 1001, ACCOUNT_DISABLED: 1002, LIMIT_EXCEEDED: 1003 } as const;

export const secondFactor = routeGroup();

secondFactor.on('GET', ['/api/account/sendOTP', '/api/account/resendOTP'], (c) =>
  c.json(sendCode(pendingOf(c))),
);

secondFactor.get('/api/account/validateOTP/:code', (c) => {
  const { records } = c.var;
  const pending = pendingOf(c);
  const isOpen = pending.codesSent > 0 && pending.wrongCodes <= otpConfig.allowedRetryCount;
  if (!isOpen || c.req.param('code') !== oneTimePassword()) {
    pending.wrongCodes += 1;
    return c.json({ error: true });
  }
  pending.owesCode = false;
  return c.json({
    hasSession: !pending.owesPassword,
    data: pending.owesPassword ? resetReference(records, pending.user) : '',
    ...passwordPolicy(records),
  });
});

secondFactor.get('/api/account/finalizeAuthentication', (c) => {
  const { records } = c.var;
  const pending = pendingOf(c);
  if (pending.owesCode || pending.owesPassword || pending.isRecovery)
    refuse(403, 'This sign-in has steps left.');
  records.pendingSignIns = records.pendingSignIns.filter((other) => other !== pending);
  return c.json(admit(records, pending.user));
});

function pendingOf(c: Context<SandboxEnv>) {
  const token = c.req.header('intermediateaccesstoken');
  const pending = c.var.records.pendingSignIns.find(({ intermediateToken }) => intermediateToken === token);
  return pending && !hasExpired(pending) ? pending : refuse(401, 'Please sign in again.');
}

function sendCode(pending: PendingSignIn) {
  const errorStatusCode = sendError(pending);
  if (errorStatusCode) return { type: 'error', errorStatusCode };
  pending.codesSent += 1;
  pending.user.codesSentToday += 1;
  return { type: 'success' };
}

function sendError({ user, codesSent }: PendingSignIn) {
  if (!user.mobileNumber) return SendErrors.NO_MOBILE_NUMBER;
  if (user.failureCode === FailureCodes.DISABLED) return SendErrors.ACCOUNT_DISABLED;
  if (user.codesSentToday >= DAILY_CODE_LIMIT || codesSent > otpConfig.allowedResendCount)
    return SendErrors.LIMIT_EXCEEDED;
}
