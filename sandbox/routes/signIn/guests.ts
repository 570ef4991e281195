import { edition } from '../../edition';
import { inDays } from '../../records/dates';
import { EnrolledBy } from '../../records/enrolments';
import type { Records } from '../../records/makeRecords';
import { liveModuleLink, liveSessionIdOf, signInLink } from '../../records/signInLinks';
import { findUser, person, UserStatus, type User } from '../../records/users';
import { checkedBody, is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';
import { routeGroup } from '../../server/routeGroup';
import { isOrganisation } from './admit';

export const guests = routeGroup();

guests.post('/api/account/registerAndGetGuestUrl', async (c) => {
  const { records } = c.var;
  const { userName, firstName, email, dbPointer, ...rest } = await checkedBody(c, {
    userName: is.filled,
    firstName: is.filled,
    email: is.filled,
    password: is.exactly(edition.GUEST_PASSWORD),
    dbPointer: is.filled,
    moduleId: is.digits,
  });
  const moduleId = Number(rest.moduleId);
  if (!isOrganisation(records, dbPointer)) refuse(404, 'No such organisation.');
  const liveSessionId = liveSessionIdOf(records, moduleId) ?? refuse(404, 'No such live session.');

  // Every app knows the guest password, so it gets a colleague a seat, and never a colleague's session.
  const known = findUser(records.users, userName);
  if (known && known.userStatus !== UserStatus.GUEST) {
    seat(records, known, moduleId);
    return c.json({ guestUrl: liveModuleLink(moduleId) });
  }

  await checkedBody(c, {
    lastName: is.text,
    sessionId: is.exactly(liveSessionId),
    authType: is.exactly(3),
    contexts: is.exactly('[2]'),
    isIOS: is.flag,
    isMobileDevice: is.flag,
    userStatus: is.exactly(UserStatus.GUEST),
  });
  const guest = known ?? register(records, userName);
  Object.assign(guest, { firstName, email });
  seat(records, guest, moduleId);
  return c.json({ guestUrl: signInLink(records, guest.userName) });
});

function register({ users }: Records, userName: string) {
  const userId = Math.max(...users.map((user) => user.userId)) + 1;
  const guest = person(userId, userName.toLowerCase(), {
    firstName: '',
    lastName: '',
    roleName: 'Guest',
    mobileNumber: '',
    password: edition.GUEST_PASSWORD,
    userStatus: UserStatus.GUEST,
  });
  users.push(guest);
  return guest;
}

function seat({ enrolments }: Records, { userId }: User, moduleId: number) {
  if (enrolments.some((entry) => entry.userId === userId && entry.moduleId === moduleId)) return;
  enrolments.push({
    userId,
    moduleId,
    enrollmentType: EnrolledBy.SELF,
    enrolledOn: inDays(0),
    isMandatory: false,
    completionPercentage: 0,
  });
}
