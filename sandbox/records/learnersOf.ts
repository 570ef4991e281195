import type { Records } from './makeRecords';
import { newestIdOf, type Module } from './modules';

// The two lengths have no common divisor, so a name returns only after 323 people.
const FIRST_NAMES =
  'Imran Lucie Wei Priya Jonas Amara Rohit Sofia Tomasz Meera Yusuf Hannah Arjun Chloé Kwame Elena Nikhil Zainab Marco'.split(
    ' ',
  );
const LAST_NAMES =
  'Sheikh Marchand Chen Nair Weber Diallo Verma Rossi Kowalski Iyer Demir Novak Kulkarni Santos Boateng Petrova Joshi'.split(
    ' ',
  );

/** Who takes a module: the sandbox's own users, then colleagues who never sign in. */
export function learnersOf({ enrolments, users }: Records, module: Module) {
  const { moduleId, completedLearnersCount = 0 } = module;
  const enrolledIds = enrolments
    .filter((enrolment) => enrolment.moduleId === newestIdOf(module) && !enrolment.isInWaitlist)
    .map(({ userId }) => userId);
  const known = users
    .filter(({ userId }) => enrolledIds.includes(userId))
    .map(({ userId, firstName, lastName }) => ({ userId, userDisplayName: `${firstName} ${lastName}` }));
  const colleagues = Array.from({ length: Math.round(1.3 * completedLearnersCount) }, (_, index) => {
    const person = moduleId + index;
    return {
      userId: 50_000 + person,
      userDisplayName: `${FIRST_NAMES[person % FIRST_NAMES.length]} ${LAST_NAMES[person % LAST_NAMES.length]}`,
    };
  });
  return [...known, ...colleagues];
}
