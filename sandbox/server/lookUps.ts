import type { Context } from 'hono';

import { newestIdOf } from '../records/modules';
import { refuse } from './failures';
import type { SandboxEnv } from './routeGroup';

/** The module that a request names, by a number or its text. */
export const moduleOf = (c: Context<SandboxEnv>, id: unknown) =>
  c.var.records.modules.find(({ moduleId }) => moduleId === Number(id)) ?? refuse(404, 'No such module.');

/** The asking user's enrolment in it. */
export function enrolmentOf(c: Context<SandboxEnv>, id: unknown) {
  const moduleId = newestIdOf(moduleOf(c, id));
  return (
    c.var.records.enrolments.find(
      (entry) => entry.moduleId === moduleId && entry.userId === c.var.user.userId,
    ) ?? refuse(403, 'You are not enrolled in this module.')
  );
}

export const reporteesOf = ({ var: { records, user } }: Context<SandboxEnv>) =>
  records.users.filter(({ managerId }) => managerId === user.userId);
