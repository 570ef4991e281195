import type { Context } from 'hono';

import { checkedQuery, FILLED, WHOLE } from './checkedQuery';
import { refuse } from './failures';
import { reporteesOf } from './lookUps';
import type { SandboxEnv } from './routeGroup';

export function requireSelf(c: Context<SandboxEnv>, userId: string) {
  if (Number(userId) !== c.var.user.userId) refuse(403, 'You can only ask about yourself.');
}

export function requireSelfOrReportee(c: Context<SandboxEnv>, userId: string) {
  if (!reporteesOf(c).some((reportee) => reportee.userId === Number(userId))) requireSelf(c, userId);
}

/** Services that all organisations share are told the db pointer and the user. They spell its key differently. */
export function requireNamedSelf(c: Context<SandboxEnv>, key: 'dbpointer' | 'dbPointer') {
  if (checkedQuery(c, { [key]: FILLED })[key] !== c.var.records.organisation.dbPointer)
    refuse(404, 'No such organisation.');
  requireSelf(c, checkedQuery(c, { userId: WHOLE }).userId);
}
