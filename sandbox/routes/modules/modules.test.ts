/*
 * Drives the module routes over the test client and checks what a learner gets to see: how modules
 * open, what points they earn, who may enrol, what the wallet pays, and when a survey or
 * evaluation counts as answered. Tests start from `signedIn`, whose `read` and `open` return
 * answer bodies. Its `orders` change the sandbox's state directly, for events that the learner's
 * own requests don't bring about, such as a withdrawal or an approval.
 */
import type { Sandbox } from '../../makeSandbox';
import { testClient } from '../../testClient';

const WORKFLOW = '/svc/approver-workflow/api/workflows/entity/117/entityType/MOOC_MODULE/raise-request';
const EVALUATIONS = '/svc/evaluations/api/evaluation';

async function signedIn(userName?: string) {
  const client = testClient();
  await client.signIn(userName);
  const read = async (path: string) => (await client.get(path)).body;
  const open = (id: number) =>
    read(`/api/activity/getModuleWithActivitiesForLearner/${id}/2?isHostedModule=false`);
  return { ...client, orders: client.sandbox.orders, read, open };
}

// A row holds a module's id, the part of the answer that must match, and an order to run first
// where the records have to change. Modules 101 and 120 stand here twice, to show the same module
// before and after such a change: 120 gives errorCode 3 until three activities are completed, then
// opens normally. Months count from 0 in `new Date`, so the 2 in the due date is March, and the
// time is local until `toISOString` converts it.
test.each<[number, object, ((orders: Sandbox['orders']) => void)?]>([
  [118, { errorCode: 1, moduleData: { moduleId: 118, isEnrolledAlready: false, isEnrolledInSkill: true } }],
  [101, { errorCode: 2 }, (orders) => orders.withdrawModule(101)],
  [120, { errorCode: 3, prerequisiteModules: [{ moduleId: 119, moduleType: 1 }] }],
  [120, { moduleId: 120, activityIdToTrigger: 0 }, (orders) => orders.completeActivities([1192, 1194, 1197])],
  [138, { errorCode: 4 }],
  [
    112,
    { errorCode: 5, dueDate: new Date(2024, 2, 5, 14, 30).toISOString() },
    (orders) => orders.lockModule(),
  ],
  [101, { completionPercentage: 60, activityIdToTrigger: 1014 }],
  [
    234,
    {
      versionDetail: { versionNumber: 1 },
      versionList: [134, 334, 234].map((moduleId) => ({ moduleId })),
      activities: [{ activityId: 2341 }],
    },
    (orders) => orders.publishVersions(),
  ],
])('module %i opens as %j', async (id, expected, arrange = undefined) => {
  // Rows need a client of their own: one withdraws module 101, and a later one opens it as usual.
  const { open, orders } = await signedIn();
  arrange?.(orders);
  expect(await open(id)).toMatchObject(expected);
});

test('a module earns its points once it is completed, and fewer when late', async () => {
  const { read, orders } = await signedIn();
  // Property names are dropped here, so the expected triples depend on the order in which the
  // answer lists its figures.
  const points = async (id: number) =>
    Object.values(await read(`/api/module/getPointsEarnedForModule?moduleId=${id}`));
  expect(await points(121)).toEqual([0, 0, 0]);
  // One order finishes both modules. The late one, 108, then shows 10, 0, 0 where 121 shows 10, 5,
  // 0.
  orders.completeActivities([1211, 1212, 1082]);
  expect([await points(121), await points(108)]).toEqual([
    [10, 5, 0],
    [10, 0, 0],
  ]);
});

test('an enrolment needs the skill, and the approval where one is asked for', async () => {
  const { get, post, read, open, orders, signIn } = await signedIn('mateo');
  expect((await get('/api/module/enrolltoSelfPacedModule/130')).status).toBe(403);
  // The same request that was just refused with 403 succeeds once skill 16 is mapped, so the skill
  // alone made the difference.
  await post('/api/skill/mapSpecificSkillsToUser', { skills: [{ skillId: 16 }], userContext: 2 });
  expect(await read('/api/module/enrolltoSelfPacedModule/130')).toBe(true);
  expect(await open(130)).toMatchObject({ isEnrolledAlready: true });
  expect(await read('/api/module/enrolltoMoocModule/117')).toBe(true);

  await signIn('asha');
  await post(WORKFLOW, { workflowId: 1, userIds: [1001], entityId: 117, entityType: 'MOOC_MODULE' });
  // A raised request isn't enough: the answer stays false until the approval is given. Mateo got
  // into the same module without one.
  expect(await read('/api/module/enrolltoMoocModule/117')).toBe(false);
  orders.approveRequests();
  expect(await read('/api/module/enrolltoMoocModule/117')).toBe(true);
});

test('a wallet is recharged once for a payment, and charged once for a module', async () => {
  const { post, read, orders } = await signedIn();
  const enrol = () => read('/api/module/enrolltoSelfPacedModule/135');
  const confirm = (status: string) =>
    read(`/api/payment/processinstamojoresponse?payment_id=1&payment_status=${status}`);
  orders.openWallet();
  expect(await enrol()).toBe(false);

  const payer = { Email: '', Name: 'Asha Rao', Phone: 1234554321, returnUrl: '/payment.html?status=' };
  await post('/api/payment/redirecttopayment', {
    Amount: '50',
    PaymentEntityId: 1,
    PaymentType: 1,
    ...payer,
  });
  // The awaits run one after the other, so the second confirmation meets a payment that is already
  // credited. It must still report success, but add no money.
  expect([await confirm('Credit'), await confirm('Credit')]).toEqual([
    { status: 'success' },
    { status: 'success' },
  ]);
  expect([await enrol(), await enrol()]).toEqual([true, true]);
  // The first attempt failed for want of money. With 50 added and the price taken once, 32.5 is
  // left, so the balance had been 17.5 short; a second credit would have left 82.5.
  expect(await read('/api/user/getLearnerWalletHighlights')).toMatchObject({
    closingBalance: 32.5,
    debit: 79.5,
  });
});

test('an answered survey or evaluation is not asked for again', async () => {
  const { post, read, open } = await signedIn();
  const survey = async () => JSON.parse((await open(129)).audienceMeta).webhookResponse;
  expect(await survey()).toBeUndefined();
  // The preview address is absolute, and the client takes paths, so just its path is posted to.
  await post(new URL(JSON.parse((await open(129)).metaInformation).previewUrl).pathname, { use: 'high' });
  expect(await survey()).toContain('high');

  const query = 'evaluationEntityId=109&evaluatorUserId=1001&evaluationRunEntityId=0';
  const evaluation = () => read(`${EVALUATIONS}/getEvaluationDetailOfEntityForEvaluatee?${query}`);
  const run = await evaluation();
  expect(await read(`${EVALUATIONS}/getEvaluationRuns?evaluationId=${run.evaluationId}`)).toEqual([run]);
  await post(`${EVALUATIONS}/submitResponse`, run);
  expect(await evaluation()).toMatchObject({ evaluationId: 0 });
});

// Some rows differ in one detail that decides the status. Module 117 exists but is no self-paced
// one, hence 400, and the wallet is refused because no order has opened it here. In the last row
// the percent signs are themselves encoded, so decoding once leaves escapes in the signature and
// it no longer matches.
test.each([
  ['/api/activity/getModuleWithActivitiesForLearner/999/2?isHostedModule=false', 400],
  ['/api/activity/getModuleWithActivitiesForLearner/101/0?isHostedModule=false', 403],
  ['/api/activity/getModuleWithActivitiesForLearner/105/0?isHostedModule=false', 200],
  ['/api/activity/getModuleWithActivitiesForLearner/124/2?isHostedModule=false', 404],
  ['/api/module/getSharedModuleForExploration/118?isJourneyMode=undefined', 400],
  ['/api/module/enrolltoSelfPacedModule/117', 400],
  ['/api/user/getLearnerWalletHighlights', 403],
  ['/reports/cpd-report.xlsx?signature=q1%2BZk%2F8%3D', 200],
  ['/reports/cpd-report.xlsx?signature=q1%252BZk%252F8%253D', 403],
])('%s is answered with %i', async (path, status) => {
  expect((await (await signedIn()).get(path)).status).toBe(status);
});
