/*
 * Lets signed-in users read and save their own profile and change their password. Reading and
 * saving share untouchedBy: what it puts into the answer must come back unchanged with a save, and
 * both are built from the current user record. A save runs through its comparisons and refusals
 * first and then writes into c.var.user, while a new portrait goes into the records.
 */
import type { Context } from 'hono';
import { isDeepStrictEqual } from 'node:util';

import { canHold, profileFieldsOf, profileKeyOf, takeProfileFields } from '../records/profileFields';
import { findUserByEmail } from '../records/users';
import { checkedBody, is } from '../server/checkedBody';
import { decrypted } from '../server/decrypted';
import { refuse } from '../server/failures';
import { reporteesOf } from '../server/lookUps';
import { OWN_ADDRESS } from '../server/ownAddress';
import { requireSelf } from '../server/ownData';
import { membersOf } from '../server/parsed';
import { pictureIn } from '../server/pictureIn';
import { routeGroup, type SandboxEnv } from '../server/routeGroup';
import { isPasswordAllowed } from './signIn/passwordPolicy';

const LOGIN_WITH_ENCRYPTION = 5;

export const profile = routeGroup();

/** What the profile doesn't show, and must send back as it came. */
const untouchedBy = (c: Context<SandboxEnv>) => ({
  userId: c.var.user.userId,
  userName: c.var.user.userName,
  userStatus: c.var.user.userStatus,
  roleName: c.var.user.roleName,
  contexts: JSON.stringify(c.var.user.contexts),
  productPermissions: [],
  userProfileUrlInfo: {},
  adminRestrictionsData: [],
  reportees: reporteesOf(c).map(({ userId, firstName, lastName }) => ({
    userId,
    userFullName: `${firstName} ${lastName}`,
  })),
});

profile.get('/api/user/getUserInfo/:userId', (c) => {
  requireSelf(c, c.req.param('userId'));
  const { firstName, lastName, email, mobileNumber, userImage } = c.var.user;
  return c.json({
    ...untouchedBy(c),
    firstName,
    lastName,
    email,
    mobileNumber,
    userImage,
    password: '********',
    organizationalMetaDataFields: profileFieldsOf(c.var.records, c.var.user),
  });
});

profile.post('/api/user/saveUser', async (c) => {
  const { records, user } = c.var;
  const body = await checkedBody(c, {
    firstName: is.filled,
    lastName: is.text,
    email: is.text,
    mobileNumber: is.text,
    organizationalMetaDataFields: is.list,
    userImage: (value): value is string | null => value === null || !!pictureIn(value),
  });
  const { firstName, lastName, email, mobileNumber, userImage } = body;
  // The comparison below also reads members that the checks above don't name, such as roleName, so
  // it needs the body with all that was sent.
  const sent: Record<string, unknown> = { ...body };
  const expected = { ...untouchedBy(c), userFullName: `${firstName} ${lastName}`, userEmail: email };
  const changed = Object.entries(expected).filter(([name, value]) => !isDeepStrictEqual(sent[name], value));
  if (changed.length) refuse(400, `Missing or changed: ${changed.map(([name]) => name).join(', ')}.`);
  if ('password' in sent) refuse(400, 'A password has no place in the profile.');

  // Each of these fields comes twice: under its own key at the top of the body, and in the list at
  // the same index as here. Both values must be identical, so the list has to keep the order of
  // profileFieldsOf.
  const fields = profileFieldsOf(records, user).map((field, index) => {
    const key = profileKeyOf(field);
    const { fieldId, fieldValue } = membersOf(body.organizationalMetaDataFields[index]);
    if (!canHold(field, sent[key]) || fieldId !== field.fieldId || fieldValue !== sent[key])
      refuse(400, `Missing or wrong: ${key}.`);
    return [fieldId, fieldValue];
  });
  // An empty address isn't looked up, so several people may have none. A user who keeps their
  // address can be found here as their own namesake, hence the comparison by identity.
  const namesake = email && findUserByEmail(records.users, String(email));
  if (namesake && namesake !== user) refuse(409, 'Somebody else uses this e-mail address.');

  takeProfileFields(user, Object.fromEntries(fields));
  // The image is emptied first and set again below if a picture could be read from the body.
  Object.assign(user, { firstName, lastName, email, mobileNumber, userImage: '' });
  const picture = pictureIn(userImage);
  if (picture) {
    // push gives the new length, so portraits are numbered from 1: the first one is at
    // /img/portraits/1.
    const number = records.portraits.push(picture.bytes);
    user.userImage = `${OWN_ADDRESS}/img/portraits/${number}.${picture.extension}`;
  }
  return c.json(true);
});

/** A wrong old password is no failure: the answer is false. */
profile.post('/api/user/updatePassword', async (c) => {
  const { records, user } = c.var;
  const body = await checkedBody(c, {
    UserId: is.exactly(user.userId),
    password: is.filled,
    oldPassword: is.filled,
    authType: is.optional(is.exactly(LOGIN_WITH_ENCRYPTION)),
  });
  // With an authType both passwords arrive encrypted, without one both are plain.
  const read = (password: string) => (body.authType ? decrypted(password) : password);
  // This comes before the policy check, so a wrong old password answers false even if the new one
  // would be refused.
  if (read(body.oldPassword) !== user.password) return c.json(false);

  const password = read(body.password) ?? '';
  if (!isPasswordAllowed(records, password)) refuse(417, "This password doesn't meet the password policy.");
  user.password = password;
  return c.json(true);
});
