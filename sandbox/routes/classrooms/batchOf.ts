/*
 * Finds the classroom module and the batch that a request names, and turns the request down if
 * they don't fit. batchOf goes through classroomOf, so its callers needn't check the module's
 * type; requireTrainer stands apart and has to be called by a route itself.
 */
import type { Context } from 'hono';

import { ModuleTypes } from '../../records/modules';
import { Contexts } from '../../records/users';
import { refuse } from '../../server/failures';
import { moduleOf } from '../../server/lookUps';
import type { SandboxEnv } from '../../server/routeGroup';

export function classroomOf(c: Context<SandboxEnv>, id: unknown) {
  const module = moduleOf(c, id);
  return module.moduleType === ModuleTypes.CLASSROOM ? module : refuse(400, 'This is no classroom module.');
}

/** The batch that a request names, with its module. */
export function batchOf(c: Context<SandboxEnv>, moduleId: unknown, id: unknown) {
  const module = classroomOf(c, moduleId);
  // Matching both ids keeps a batch of another module from being reached through this one. The
  // inner moduleId is the batch's and hides the parameter.
  const batch =
    c.var.records.batches.find(
      ({ batchId, moduleId }) => batchId === Number(id) && moduleId === module.moduleId,
    ) ?? refuse(404, 'This module has no such batch.');
  return { module, batch };
}

export function requireTrainer({ var: { user } }: Context<SandboxEnv>) {
  if (!user.contexts.includes(Contexts.TRAINER)) refuse(403, 'Only a trainer may do this.');
}
