import type { Context } from 'hono';

import { ANY_MANAGER_TYPE, peopleUnder } from '../../records/managerTypes';
import { is } from '../../server/checkedBody';
import { refuse } from '../../server/failures';
import { requireSelf } from '../../server/ownData';
import type { SandboxEnv } from '../../server/routeGroup';

export const ReporteeTypes = { DIRECT: 1, EVERYONE: 2 } as const;

/** A type of manager, or -1 for any. */
export const MANAGER_TYPE = /^(-1|\d+)$/;

/** What every report's body has. */
export const reportFields = {
  managerId: is.whole,
  managerTypeId: (value: unknown): value is number => is.whole(value) || value === ANY_MANAGER_TYPE,
  reporteeType: is.oneOf(ReporteeTypes.DIRECT, ReporteeTypes.EVERYONE),
};

interface ReportScope {
  managerId: number | string;
  managerTypeId: number | string;
  reporteeType?: number;
}

/** Whom a manager asks about. Who manages somebody is asked for by those above, too. */
export function askedPeople(c: Context<SandboxEnv>, { managerId, managerTypeId, reporteeType }: ReportScope) {
  const { records, user } = c.var;
  const under = (id: number, isNested: boolean) => peopleUnder(records, id, Number(managerTypeId), isNested);
  const id = Number(managerId);
  if (!under(user.userId, true).some(({ userId }) => userId === id)) requireSelf(c, String(managerId));
  return under(id, reporteeType === ReporteeTypes.EVERYONE);
}

/** Somebody's own figures, or those of anybody under the asking user. */
export function learnerAskedFor(c: Context<SandboxEnv>, id: string) {
  const { records, user } = c.var;
  const people = [user, ...peopleUnder(records, user.userId, ANY_MANAGER_TYPE, true)];
  return people.find(({ userId }) => userId === Number(id)) ?? refuse(403, "This person isn't yours.");
}
