import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { type ApprovalRequest, ApprovalWorkflowApi as Api } from './ApprovalWorkflowApi';

const request: ApprovalRequest = {
  workflowId: 3,
  entityId: 9,
  userId: 7,
  approverMappings: [{ orderNo: 2, approverId: 1001 }],
};

beforeEach(() => void signIn());

test("an approver's list names the approver, the page and the escaped search", async () => {
  const sent = stubServer({ workflows: () => ({ data: [] }) });
  await Api.getApprovalWorkflowRequests({ isLearner: false, offset: 10, limit: 10, searchText: 'R&D' });
  await Api.getApprovalWorkflowHistory();
  expect(sent[0]?.url).toContain(
    'workflows/request/?isApprover=true&ApproverId=1001&offset=10&limit=10&SearchText=R%26D&Sort',
  );
  expect(sent[1]?.url).toContain('workflows/history/?isLearner=true&offset=0&limit=1&SearchText=&Sort');
});

test('a decision sends the request back with its first step, and only a decline has comments', async () => {
  const sent = stubServer({ '3/approval-action': () => true });
  await Api.workflowApprovalAction(request, 'APPROVED', 'Fine');
  await Api.workflowApprovalAction(request, 'REJECTED', 'No budget');
  const [approval, decline] = sent.map(({ body }) => JSON.parse(body!));
  expect(approval).toMatchObject({ ...request, orderNo: 2, approverId: 1001, proxyId: 0, proxyName: '' });
  expect(approval).not.toHaveProperty('comments');
  expect(decline).toMatchObject({ action: 'REJECTED', comments: 'No budget' });
});

test.each([
  [202, true, true],
  [200, false, false],
  [204, null, 'failed'],
  [500, {}, 'failed'],
])('a decision answered %d with %j ends as %j', async (code, body, outcome) => {
  stubServer({ 'approval-action': () => status(code, body) });
  expect(await Api.workflowApprovalAction(request, 'APPROVED').catch(() => 'failed')).toBe(outcome);
});
