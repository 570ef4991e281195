/*
 * Lists requests for approval and takes the decisions on them. Both lists run through listed,
 * which differs by whether isApproved is still undefined, and which shows learners their own
 * requests and managers those of the people they manage. requestAnswer turns a stored request into
 * what the app gets. A decision is written into the same stored request, so it moves from the open
 * list to the history, and an approval also enrols the learner.
 */
import type { Context } from 'hono';

import type { ApprovalRequest } from '../../records/enrolments';
import type { Records } from '../../records/makeRecords';
import { pushInto } from '../../records/pushedEnrolments';
import type { User } from '../../records/users';
import { checkedBody, is } from '../../server/checkedBody';
import { checkedQuery, FLAG, WHOLE } from '../../server/checkedQuery';
import { refuse } from '../../server/failures';
import { moduleOf } from '../../server/lookUps';
import { requireSelf } from '../../server/ownData';
import { pageOf } from '../../server/paging';
import { routeGroup, type SandboxEnv } from '../../server/routeGroup';
import { WORKFLOW_ID, WORKFLOWS } from '../enrolmentGates';

/** The requests for approval, as those see them who raised them and those who decide. */
export const approvals = routeGroup();

approvals.get(`${WORKFLOWS}/request/`, (c) =>
  listed(c, ({ isApproved }: ApprovalRequest) => isApproved === undefined),
);

approvals.get(`${WORKFLOWS}/history/`, (c) =>
  listed(c, ({ isApproved }: ApprovalRequest) => isApproved !== undefined),
);

/**
 * Narrows the requests step by step: state, person, search words, age, then sorting by name.
 * Paging comes last, so offset and limit count the requests that are left.
 */
function listed(c: Context<SandboxEnv>, isListed: (request: ApprovalRequest) => boolean) {
  const { records, user } = c.var;
  const query = checkedQuery(c, {
    offset: WHOLE,
    limit: WHOLE,
    SearchText: /^/,
    SortColumn: /^UserDisplayName$/,
    SortBy: /^asc$/,
    isAgeFilter: FLAG,
    isStatusFilter: FLAG,
    MinAge: WHOLE,
    MaxAge: WHOLE,
  });
  const isLearner = c.req.query('isLearner') === 'true';
  // A manager's view needs two more parameters, and the approver asked about must be the signed-in
  // user.
  if (!isLearner) {
    checkedQuery(c, { isApprover: /^true$/ });
    requireSelf(c, checkedQuery(c, { ApproverId: WHOLE }).ApproverId);
  }
  // An empty search text keeps all requests, as any string includes the empty one.
  const words = query.SearchText.trim().toLowerCase();
  // Learners search in the name of what they asked for, managers in the learner's full name and
  // user name. That is why the learner is carried along until the words have been compared.
  const found = records.approvalRequests
    .filter(isListed)
    .map((request) => ({ learner: personOf(records, request.userId), request }))
    .filter(({ learner }) => (isLearner ? learner : managerOf(records, learner))?.userId === user.userId)
    .map(({ learner, request }) => ({ learner, answer: requestAnswer(records, learner, request) }))
    .filter(({ learner, answer }) =>
      (isLearner ? answer.entityName : `${answer.userDisplayName} ${learner.userName}`)
        .toLowerCase()
        .includes(words),
    )
    .map(({ answer }) => answer)
    .filter(({ age }) => age >= Number(query.MinAge) && age <= Number(query.MaxAge))
    .sort((a, b) => a.userDisplayName.localeCompare(b.userDisplayName, 'en'));
  const data = pageOf(found, query);
  // With 35 found, an offset of 20 and 10 on the page, 30 is less than 35, so there is more to
  // fetch.
  return c.json({ data, isTruncated: Number(query.offset) + data.length < found.length });
}

/** The app sends the request back with the decision. An approval enrols the learner at once. */
approvals.post(`${WORKFLOWS}/:id/approval-action`, async (c) => {
  const { records, user } = c.var;
  if (Number(c.req.param('id')) !== WORKFLOW_ID) refuse(404, 'No such workflow.');
  const { action, ...body } = await checkedBody(c, {
    userId: is.whole,
    entityId: is.whole,
    orderNo: is.whole,
    approverId: is.whole,
    proxyId: is.whole,
    proxyName: is.text,
    action: is.oneOf('APPROVED', 'REJECTED'),
    timezoneOffsetInMins: is.number,
    batchId: is.optional(is.whole),
    comments: is.optional(is.text),
  });
  // Both sides must agree: a refusal without comments and an approval with comments are both
  // turned down.
  if ((action === 'REJECTED') !== is.text(body.comments))
    refuse(400, 'The comments belong to a refusal, and only there.');
  // A request without a batch is matched as batch 0, because requestAnswer leaves batchId out of
  // such a request and the app has none to send back. One that has been decided no longer matches,
  // so a second decision gets a 404.
  const request =
    records.approvalRequests.find(
      (each) =>
        each.userId === body.userId &&
        each.moduleId === body.entityId &&
        each.batchId === (body.batchId ?? 0) &&
        each.isApproved === undefined,
    ) ?? refuse(404, 'No such request is open.');
  // Checked against the learner's manager in the records; the approverId in the body doesn't
  // decide it.
  if (managerOf(records, personOf(records, request.userId))?.userId !== user.userId)
    refuse(403, 'This request waits for somebody else.');

  request.isApproved = action === 'APPROVED';
  if (request.isApproved)
    pushInto(
      records,
      request.userId,
      moduleOf(c, request.moduleId),
      records.batches.find(({ batchId }) => batchId === request.batchId),
    );
  return c.json(true);
});

/**
 * Milliseconds in a day. A request made 50 hours ago is 2.08 days old, and its age is rounded down
 * to 2.
 */
const DAY = 24 * 60 * 60 * 1000;

/**
 * Without a stored entityName, the name is put together from module and batch: "First aid" and
 * "Spring" give "First aid~Spring", and without a batch it is "First aid". An open request has the
 * status NA, and a learner without a known manager gets approverId 0.
 */
function requestAnswer(records: Records, learner: User, request: ApprovalRequest) {
  const { userId, moduleId, batchId, requestedById, requestedOn, isApproved } = request;
  const batch = records.batches.find((each) => each.batchId === batchId);
  const approver = managerOf(records, learner);
  // Asked for by another name than it is told by.
  const decision = isApproved ? 'APPROVED' : 'DECLINED';
  return {
    workflowId: WORKFLOW_ID,
    entityId: moduleId,
    entityName:
      request.entityName ??
      [records.modules.find((module) => module.moduleId === moduleId)?.name, batch?.batchName]
        .filter(Boolean)
        .join('~'),
    ...(batchId > 0 && { batchId }),
    userId,
    userDisplayName: fullName(learner),
    requestedById,
    requestedByName: fullName(personOf(records, requestedById)),
    age: Math.floor((Date.now() - Date.parse(requestedOn)) / DAY),
    approverMappings: [
      {
        orderNo: 1,
        approverId: approver?.userId ?? 0,
        proxyId: 0,
        proxyName: '',
        requestedDate: requestedOn,
        status: isApproved === undefined ? 'NA' : decision,
      },
    ],
  };
}

const fullName = ({ firstName, lastName }: User) => `${firstName} ${lastName}`;
/**
 * The id must belong to a known user. The exclamation mark merely tells the type checker so, and
 * fullName would throw on undefined.
 */
const personOf = ({ users }: Records, id: number) => users.find(({ userId }) => userId === id)!;
const managerOf = ({ users }: Records, { managerId }: User) =>
  users.find(({ userId }) => userId === managerId);
