import type { Context } from 'hono';

import { inDays } from '../records/dates';
import { awaitsApproval, findApprovalRequest } from '../records/enrolments';
import { isHosted, ModuleTypes } from '../records/modules';
import { requireToken } from '../server/access';
import { jsonBody, refuse } from '../server/failures';
import { moduleOf, reporteesOf } from '../server/lookUps';
import { routeGroup, type SandboxEnv } from '../server/routeGroup';

export const WORKFLOWS = '/svc/approver-workflow/api/workflows';
const ENTITY = `${WORKFLOWS}/entity/:id/entityType/:kind`;
export const WORKFLOW_ID = 1;

const entityTypes: Record<number, string> = {
  [ModuleTypes.SELFPACED]: 'SELF_PACED_MODULE',
  [ModuleTypes.MOOC]: 'MOOC_MODULE',
  [ModuleTypes.CLASSROOM]: 'ILT',
};

interface RaiseRequest {
  workflowId: number;
  userIds: number[];
  entityId: number;
  entityName?: string;
  entityType: string;
  batchId: number;
}

/** What is asked before an enrolment: the organisation's webhook, then its approval workflow. */
export const enrolmentGates = routeGroup();

enrolmentGates.get('/webhooks/beforeEnrol/:id/:batchId', requireToken, (c) => {
  const { moduleId, refusal } = moduleOf(c, c.req.param('id'));
  checkBatch(c, moduleId, Number(c.req.param('batchId')));
  return c.json({ proceedToEnrol: !refusal, reasonText: refusal ?? '' });
});

enrolmentGates.get(`${ENTITY}/entity-mappings`, (c) => {
  const { needsApproval } = entityOf(c, c.req.param('id'), c.req.param('kind'));
  return c.json({ workflowId: WORKFLOW_ID, status: needsApproval ? 'ACTIVE' : 'IN_ACTIVE' });
});

enrolmentGates.post(`${ENTITY}/raise-request`, async (c) => {
  const { records, user } = c.var;
  const request = await readRequest(c, [user.userId]);
  if (request.moduleId !== entityOf(c, c.req.param('id'), c.req.param('kind')).moduleId)
    refuse(400, 'The path and the body name different modules.');
  return c.json(
    awaitsApproval(records, user, request.moduleId) ? raise(c, user.userId, request) : 'BYPASSED_REQUEST',
  );
});

enrolmentGates.post(`${WORKFLOWS}/bulk/raise-request`, async (c) => {
  const request = await readRequest(
    c,
    reporteesOf(c).map(({ userId }) => userId),
  );
  for (const userId of request.userIds) raise(c, userId, request);
  return c.json(true);
});

function entityOf(c: Context<SandboxEnv>, id: unknown, kind: unknown) {
  const module = moduleOf(c, id);
  // A hosted course is a partner's on its card, and self-paced in its details.
  const types = isHosted(module) ? [ModuleTypes.MOOC, ModuleTypes.SELFPACED] : [module.moduleType];
  return kind && types.some((type) => entityTypes[type] === kind)
    ? module
    : refuse(400, 'This module is of another kind.');
}

function checkBatch(c: Context<SandboxEnv>, moduleId: number, batchId: number) {
  const isKnown = c.var.records.batches.some(
    (batch) => batch.moduleId === moduleId && batch.batchId === batchId,
  );
  if (batchId !== 0 && !isKnown) refuse(404, 'This module has no such batch.');
}

async function readRequest(c: Context<SandboxEnv>, allowedUserIds: number[]) {
  const {
    workflowId,
    userIds,
    entityId,
    entityName,
    entityType,
    batchId = 0,
  } = await jsonBody<RaiseRequest>(c);
  const { moduleId, needsApproval } = entityOf(c, entityId, entityType);
  if (!needsApproval || workflowId !== WORKFLOW_ID) refuse(400, 'This module has no such workflow.');
  if (!Array.isArray(userIds) || !userIds.length) refuse(400, 'The userIds are missing.');
  if (!userIds.every((id) => allowedUserIds.includes(id))) refuse(403, "You can't ask for this person.");
  checkBatch(c, moduleId, batchId);
  return { moduleId, batchId, entityName, userIds };
}

function raise(
  c: Context<SandboxEnv>,
  userId: number,
  { moduleId, batchId, entityName }: Awaited<ReturnType<typeof readRequest>>,
) {
  const { records, user } = c.var;
  // Whoever was declined may ask again.
  if (findApprovalRequest(records, userId, moduleId, ({ isApproved }) => isApproved !== false))
    return 'REQUEST_ALREADY_EXISTS';
  records.approvalRequests.push({
    userId,
    moduleId,
    batchId,
    entityName,
    requestedById: user.userId,
    requestedOn: inDays(0),
  });
  return 'RAISED_REQUEST';
}
