import type { Records } from './makeRecords';
import type { User } from './users';

/** The ways in which people report to somebody. */
export const managerTypes = [
  { managerTypeId: 1, managerTypeName: 'Line Manager' },
  { managerTypeId: 2, managerTypeName: 'Project Lead' },
];

/** No type in particular. */
export const ANY_MANAGER_TYPE = -1;

const managerIdsOf = ({ managerId, projectLeadId }: User, managerTypeId: number) =>
  managerTypeId === ANY_MANAGER_TYPE
    ? [managerId, projectLeadId]
    : [managerTypeId === 2 ? projectLeadId : managerId];

/** How somebody reports to this manager, by whichever way was asked for. */
export const lineOf = ({ managerId }: User, id: number, managerTypeId: number) =>
  managerTypeId === ANY_MANAGER_TYPE ? (managerId === id ? 1 : 2) : managerTypeId;

/** Those who report to somebody directly, or everyone under them. */
export function peopleUnder({ users }: Records, managerId: number, managerTypeId: number, isNested = false) {
  const found = new Set<User>();
  const add = (managerIds: number[]) => {
    const reportees = users.filter(
      (user) =>
        !found.has(user) && managerIdsOf(user, managerTypeId).some((id) => id && managerIds.includes(id)),
    );
    for (const user of reportees) found.add(user);
    if (isNested && reportees.length) add(reportees.map(({ userId }) => userId));
  };
  add([managerId]);
  return [...found];
}
