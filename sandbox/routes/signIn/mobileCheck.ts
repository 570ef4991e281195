import type { Records } from '../../records/makeRecords';
import { DAILY_CODE_LIMIT, oneTimePassword, otpConfig } from '../../records/pendingSignIns';
import { SettingIds } from '../../records/settings';
import { checkedBody, is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';
import { routeGroup } from '../../server/routeGroup';

const SMS = '/svc/notification/sms';

const failure = (message: string) => ({ type: 'error', message });

/** A signed-in user proves a mobile number, and then saves it. */
export const mobileCheck = routeGroup();

mobileCheck.post(`${SMS}/:number/otp-for-two-factor-auth`, (c) => {
  const { user, session } = c.var;
  const number = c.req.param('number');
  if (!/^\d{12}$/.test(number)) return c.json(failure('This is not a mobile number.'));
  if (user.codesSentToday >= DAILY_CODE_LIMIT) return c.json(failure('No more codes can be sent today.'));
  user.codesSentToday += 1;
  session.mobileCheck = { number, wrongCodes: 0, isVerified: false };
  return c.json({ type: 'success' });
});

mobileCheck.get(`${SMS}/otp-for-two-factor-auth/:code/verify`, (c) => {
  const check = c.var.session.mobileCheck;
  if (!check || check.wrongCodes > otpConfig.allowedRetryCount)
    return c.json(failure('Please ask for a new code.'));
  if (c.req.param('code') !== oneTimePassword(codeLength(c.var.records))) {
    check.wrongCodes += 1;
    return c.json(failure("The code doesn't match."));
  }
  check.isVerified = true;
  return c.json({ type: 'success' });
});

mobileCheck.post('/api/user/saveBasicUserDetails', async (c) => {
  const { user, session } = c.var;
  const { userId, firstName, lastName, email, mobileNumber } = await checkedBody(c, {
    userId: is.number,
    firstName: is.filled,
    lastName: is.text,
    email: is.text,
    mobileNumber: is.text,
  });
  if (userId !== user.userId) refuse(403, "You can't change this person.");
  const isProven = session.mobileCheck?.isVerified && session.mobileCheck.number === mobileNumber;
  if (mobileNumber !== user.mobileNumber && !isProven)
    refuse(400, "This mobile number hasn't been verified.");
  Object.assign(user, { firstName, lastName, email, mobileNumber });
  return c.json({ type: 'success' });
});

function codeLength({ organisation }: Records) {
  const system = organisation.settings[SettingIds.SYSTEM_CONFIGURATION] as
    { smsProviderConfiguration?: { otpConfig?: { otpLength?: number } } } | undefined;
  return system?.smsProviderConfiguration?.otpConfig?.otpLength;
}
