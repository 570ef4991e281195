/*
 * Checks through a test client what learners and managers get from the enrolment, approval, live
 * session, notification and catalogue calls. Two tables cover single calls, first refusals by
 * status and then successful answers; three longer tests follow state through several calls. Two
 * of those also reach into the sandbox itself, to run sessions or multiply the catalogue, and then
 * look at the effect.
 */
import { testClient } from '../testClient';

const UNENROL = '/api/module/unEnrollLearner?isHostedModule=false';
const ATTENDANCE = '/api/module/getLearnerAttendanceStatus';
const WORKFLOWS = '/svc/approver-workflow/api/workflows';
const RAISE = `${WORKFLOWS}/entity/127/entityType/ILT/raise-request`;
const BULK = `${WORKFLOWS}/bulk/raise-request`;
/**
 * The group ids are to be appended; sent as it stands, the list is empty and the call is refused
 * with 400.
 */
const ASSESSMENTS = '/svc/lxp-skill-service/v1/skill-assessments/reportees?skillAssessmentGroupIds=';

const request = { workflowId: 1, userIds: [1001], entityId: 127, entityType: 'ILT', batchId: 1271 };

/**
 * Without a name, signIn's own default decides who the user is; 'nobody' skips signing in, which
 * is how the 401 case is made.
 */
async function signedIn(userName?: string) {
  const client = testClient();
  if (userName !== 'nobody') await client.signIn(userName);
  return client;
}

// The columns are user, path, expected status and body. A row with a body is posted and one
// without is fetched, so leaving the body out changes the method too.
test.each<[string, string, number, unknown?]>([
  ['asha', UNENROL, 403, { moduleId: 101, participantId: 1001 }],
  ['asha', UNENROL, 403, { moduleId: 118, participantId: 1001 }],
  ['asha', UNENROL, 403, { moduleId: 125, participantId: 1002 }],
  ['asha', UNENROL, 404, { moduleId: 9, participantId: 1001 }],
  ['asha', '/api/module/getSharableLinkForModule/?moduleId=undefined', 404],
  ['asha', '/api/module/logModuleAction', 400, { action: 'clicked' }],
  ['nobody', '/webhooks/beforeEnrol/118/0', 401],
  ['asha', '/webhooks/beforeEnrol/127/1051', 404],
  ['asha', `${WORKFLOWS}/entity/127/entityType/MOOC_MODULE/entity-mappings`, 400],
  ['asha', RAISE, 400, { ...request, workflowId: 2 }],
  ['asha', RAISE, 400, { ...request, entityId: 117, entityType: 'MOOC_MODULE', batchId: 0 }],
  ['asha', RAISE, 403, { ...request, userIds: [1002] }],
  ['tara', BULK, 403, request],
  ['asha', ATTENDANCE, 400, { moduleId: 114 }],
  ['mateo', ATTENDANCE, 403, [{ moduleId: 114, lessonId: 1140 }]],
  ['asha', '/api/livemodule/getModuleIdFromLessonId?moduleLessonId=undefined', 400],
  ['asha', '/api/livemodule/getZoomJoinUrl/101', 400],
  ['mateo', '/api/module/joinLiveModule/104', 403],
  ['asha', '/api/module/joinLiveModule/133', 409],
  ['mateo', ASSESSMENTS, 400],
  ['asha', '/api/admin/getUserDefinedFieldsbyIds', 400, { ids: [3] }],
])('%s is refused %s with %i', async (userName, path, status, body = undefined) => {
  const { get, post } = await signedIn(userName);
  expect((await (body ? post(path, body) : get(path))).status).toBe(status);
});

test.each<[string, string, unknown]>([
  ['asha', '/webhooks/beforeEnrol/127/1271', { proceedToEnrol: true, reasonText: '' }],
  [
    'asha',
    '/webhooks/beforeEnrol/136/0',
    { proceedToEnrol: false, reasonText: expect.stringContaining('Ask HR') },
  ],
  ['asha', '/api/livemodule/getModuleIdFromLessonId?moduleLessonId=1320', 132],
  ['asha', '/api/livemodule/getModuleIdFromProviderSessionId?sessionId=unknown', 0],
  ['asha', '/api/livemodule/getZoomJoinUrl/122', { url: expect.stringContaining('http://sandbox.test') }],
  ['asha', '/svc/notification/currentuser/notifications/count', 3],
  ['tara', '/svc/notification/currentuser/notifications/count', 0],
  ['mateo', `${ASSESSMENTS}71`, { items: [expect.objectContaining({ reporteeDisplayName: 'Asha Rao' })] }],
  ['tara', `${ASSESSMENTS}71`, { items: [] }],
])('%s is answered %s', async (userName, path, body) => {
  expect(await (await signedIn(userName)).get(path)).toEqual({ status: 200, body });
});

test('an approval is asked for once, by the learner or her manager; a manager needs none', async () => {
  const { post, signIn } = await signedIn();
  expect((await post(RAISE, request)).body).toBe('RAISED_REQUEST');
  // The same request as before, answered differently because the first one was recorded; the order
  // of these two lines matters.
  expect((await post(RAISE, request)).body).toBe('REQUEST_ALREADY_EXISTS');
  await signIn('mateo');
  expect((await post(RAISE, { ...request, userIds: [1002] })).body).toBe('BYPASSED_REQUEST');
  expect((await post(BULK, request)).body).toBe(true);
});

test('a module that was chosen can be left, and a session that was held leaves the to-do list', async () => {
  const { sandbox, get, post } = await signedIn();
  // Keeps the order of the ids asked for, not that of the to-do list, so the results compare with
  // plain arrays.
  const pendingAmong = async (ids: number[]) => {
    const { pendingModules } = (await get('/api/module/getPagedToDoList')).body;
    return ids.filter((id) => pendingModules.some(({ moduleId }: { moduleId: number }) => moduleId === id));
  };
  expect(await pendingAmong([104, 125, 132])).toEqual([104, 125, 132]);

  await post(UNENROL, { moduleId: 125, participantId: 1001 });
  // Both sessions run and end, but only 104 is joined, and the join has to stand between start and
  // end. So 132 leaves the list as a missed session and 104 as an attended one.
  for (const moduleId of [104, 132]) sandbox.orders.startLiveSession(moduleId);
  await get('/api/module/joinLiveModule/104');
  for (const moduleId of [104, 132]) sandbox.orders.endLiveSession(moduleId);

  expect(await pendingAmong([104, 125, 132])).toEqual([]);
  expect((await post(ATTENDANCE, [{ moduleId: 132 }, { moduleId: 104 }])).body).toMatchObject([
    { isAttended: false },
    { isAttended: true },
  ]);
});

test('the multiplied catalogue has fifty of each module, and no id twice', async () => {
  const { sandbox, get } = await signedIn();
  // The limit cuts the page, not totalCount, so one entry is enough to read the whole number.
  const pending = async () => (await get('/api/module/getPagedToDoList?limit=1')).body.totalCount;
  const before = await pending();
  // Read before multiplying: with 40 modules the target is 2000, whereas afterwards the length
  // would already have grown.
  const total = 50 * sandbox.records.modules.length;
  sandbox.orders.multiplyCatalogue(total);

  const { modules, activities, batches, usages } = sandbox.records;
  expect(modules).toHaveLength(total);
  // A Set drops repeats, so ids [1, 2, 2] would give size 2 against length 3.
  for (const ids of [
    modules.map((each) => each.moduleId),
    activities.map((each) => each.activityId),
    batches.map((each) => each.batchId),
    usages.map((each) => each.analyticsId),
  ])
    expect(new Set(ids).size).toBe(ids.length);
  expect(await pending()).toBe(before * 50);
});
