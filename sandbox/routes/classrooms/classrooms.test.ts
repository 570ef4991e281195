import { testClient } from '../../testClient';

const CALLS = '/api/module';
const RUNNING = { moduleId: 172, batchId: 1721 };

async function signedIn(userName = 'asha') {
  const client = testClient();
  const { orders } = client.sandbox;
  orders.addClassrooms();
  await client.signIn(userName);
  const read = async (path: string) => (await client.get(path)).body;
  const list = (moduleId: number, changes: Record<string, unknown> = {}) => {
    const query = {
      fetchCount: 10,
      offset: 0,
      totalCount: 0,
      filter: 1,
      sortOrder: 'asc',
      isFetching: true,
      excludeDraft: true,
      moduleId,
      searchText: '',
      includeCompletedBatch: false,
      ...changes,
    };
    const text = Object.entries(query).map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`);
    return read(`${CALLS}/getModuleBatchesAndDetail?${text.join('&')}`);
  };
  const enrol = (moduleId: number, batchId: number, checkOverlaps = true) =>
    client.get(
      `${CALLS}/enrolltoClassroomModule/${moduleId}/${batchId}/${userIds[userName]}/2?checkOverlaps=${checkOverlaps}`,
    );
  const change = (body: object) => client.post(`${CALLS}/selfChangeBatch?checkOverlaps=true`, body);
  const scan = async (
    { moduleId, batchId, sessionId = 0 }: { moduleId: number; batchId: number; sessionId?: number },
    checkLocation = true,
  ) =>
    (
      await client.post(
        `/api/classrooms/${moduleId}/batches/${batchId}/attendance?checkLocation=${checkLocation}`,
        { sessionId },
      )
    ).body;
  return { ...client, orders, read, list, enrol, change, scan };
}

const userIds: Record<string, number> = { asha: 1001, mateo: 1002, tara: 1003 };

const idsOf = ({ moduleBatch }: { moduleBatch: { batchId: number }[] }) =>
  moduleBatch.map(({ batchId }) => batchId);

test('the batches of a module are searched, filtered, sorted and paged', async () => {
  const { list, orders } = await signedIn();
  const pages = await Promise.all([0, 10, 20].map((offset) => list(171, { offset })));
  expect(pages.map((page) => [page.moduleBatch.length, page.totalBatchCount])).toEqual([
    [10, 25],
    [10, 25],
    [5, 25],
  ]);
  expect(new Set(pages.flatMap(idsOf)).size).toBe(25);
  expect(idsOf(await list(171, { searchText: 'delhi evening' }))).toEqual([17105]);
  expect(idsOf(await list(105, { sortOrder: 'desc' }))).toEqual([1052, 1051]);
  expect([await list(105, { filter: 2 }), await list(105, { filter: 3 })].map(idsOf)).toEqual([
    [1051],
    [1052],
  ]);

  orders.completeBatch(1051);
  expect([await list(105), await list(105, { batchIds: 1051 })].map(idsOf)).toEqual([[1052], [1051]]);
});

test('a seat is taken, changed and left for everybody', async () => {
  const { list, enrol, change, post, read, signIn } = await signedIn('mateo');
  const seats = async () => {
    const { moduleBatch }: { moduleBatch: { batchMetaData: string; batchParticipants: unknown[] }[] } =
      await list(105);
    return moduleBatch.map((each) => JSON.parse(each.batchMetaData).capacity - each.batchParticipants.length);
  };
  await post('/api/skill/mapSpecificSkillsToUser', { skills: [{ skillId: 11 }], userContext: 2 });
  expect(await seats()).toEqual([4, 9]);
  expect((await enrol(105, 1052)).body).toEqual({ status: true });
  expect(await seats()).toEqual([4, 8]);
  expect((await change({ moduleId: 105, batchId: 1051, currentBatchId: 1052 })).body).toEqual({
    status: true,
  });
  expect((await change({ moduleId: 105, batchId: 1051, currentBatchId: 1052 })).status).toBe(409);
  await signIn('asha');
  expect(await seats()).toEqual([3, 9]);

  await signIn('mateo');
  await post(`${CALLS}/unEnrollLearner`, { moduleId: 105, participantId: 1002 });
  expect(await seats()).toEqual([4, 9]);
  expect(
    await read('/api/activity/getModuleWithActivitiesForLearner/105/2?isHostedModule=false'),
  ).toMatchObject({
    errorCode: 1,
  });
});

test('a batch that overlaps with another classroom is taken only knowingly', async () => {
  const { enrol } = await signedIn();
  expect((await enrol(171, 17107)).body).toEqual({
    batchId: 1051,
    moduleName: 'First Aid Workshop',
    batchName: 'Pune, Full Day',
    batchStartDate: expect.any(String),
  });
  expect((await enrol(171, 17107, false)).body).toEqual({ status: true });
});

test.each([
  [17101, 200, 'a nomination'],
  [17102, 409, 'a draft'],
  [17103, 409, 'closed'],
  [17104, 409, 'full'],
  [17105, 200, 'full, with a waiting list'],
])('batch %i answers an enrolment with %i: %s', async (batchId, status) => {
  expect((await (await signedIn()).enrol(171, batchId)).status).toBe(status);
});

test('a nominated learner is not enrolled yet', async () => {
  const { enrol, read } = await signedIn();
  await enrol(171, 17101);
  const { moduleData } = await read(`${CALLS}/getSharedModuleForExploration/171?isJourneyMode=false`);
  expect(moduleData).toMatchObject({
    isEnrolledAlready: false,
    isInWaitlist: true,
    batchInfo: { batchId: 17101 },
  });
});

test('a learner with two batches leaves one of them', async () => {
  const { orders, post, list } = await signedIn();
  const leave = (batchId: number) =>
    post(`${CALLS}/removeClassroomModuleAudiences`, {
      moduleId: 105,
      batchId,
      classRoomAudiences: [{ UserId: 1001 }],
    });
  expect((await leave(1051)).status).toBe(409);
  orders.giveSeat(1052);
  expect(idsOf(await list(105, { filter: 2 }))).toEqual([1051, 1052]);
  expect((await leave(1051)).body).toEqual({ status: true });
  expect(idsOf(await list(105, { filter: 2 }))).toEqual([1052]);
});

test('attendance is counted once, after the doubt about the place', async () => {
  const { read, scan } = await signedIn();
  const log = async () =>
    (await read('/api/activity/getModuleWithActivitiesForLearner/172/2?isHostedModule=false'))
      .participationLog;
  expect(await log()).toBeUndefined();
  expect(await scan(RUNNING)).toEqual({
    errorCode: 'QJ_QR_001',
    location: expect.objectContaining({ lat: 12.9716, lng: 77.5946 }),
  });
  expect(await scan(RUNNING, false)).toEqual({
    moduleName: 'Lifting Without Regrets',
    batchName: 'Bengaluru, Morning Group',
  });
  expect(JSON.parse(await log())).toMatchObject({ batchId: 1721, attendance: 0 });
  expect(await scan(RUNNING, false)).toEqual({ errorCode: 'QJ_QR_004' });
});

test.each([
  ['QJ_QR_002', { moduleId: 105, batchId: 1052 }],
  ['QJ_QR_002', { moduleId: 138, batchId: 1381 }],
  ['QJ_QR_003', { ...RUNNING, sessionId: 1 }],
  ['QJ_QR_003', { moduleId: 105, batchId: 1051 }],
  ['QJ_QR_004', { moduleId: 105, batchId: 1051, sessionId: 10511 }],
])('the server objects with %s to %j', async (errorCode, code) => {
  expect(await (await signedIn()).scan(code)).toEqual({ errorCode });
});

test('a session is counted by itself', async () => {
  const { orders, read, scan } = await signedIn();
  orders.moveBatch(1391, -1);
  expect(await scan({ moduleId: 139, batchId: 1391, sessionId: 13911 })).toMatchObject({
    sessionName: 'Session 1',
  });
  const module = await read('/api/activity/getModuleWithActivitiesForLearner/139/2?isHostedModule=false');
  expect(JSON.parse(module.participationLog).sessionParticipationLog).toEqual([
    { sessionId: 13911, attendance: 0 },
    { sessionId: 13912, attendance: 2 },
  ]);
});

test("managers are asked by e-mail, and the learner's batch then waits for them", async () => {
  const { orders, read, list } = await signedIn();
  const ask = () => read(`${CALLS}/requestEnrollmentApproval/171/17109/1001/2`);
  orders.changeUser('mateo', { email: '' });
  expect(await ask()).toEqual({ errorCode: 6 });
  orders.changeUser('mateo', { email: 'mateo@example.com' });
  expect(await ask()).toEqual({ status: true });
  expect((await list(171)).approvalPendingsList).toEqual([{ batchId: 17109, isApprovalPending: true }]);
});

test('a trainer closes a batch once there is a photo of it', async () => {
  const { sandbox, get, read, scan, signIn } = await signedIn();
  await scan(RUNNING, false);
  const { accessToken } = await signIn('tara');
  const due = () =>
    read(`${CALLS}/getBatchesToComplete?skipCount=0&takeCount=10&strictAdherence=true&photoProof=true`);
  const proofs = () => read(`${CALLS}/172/module-batch/1721/completion-proof-attachments`);
  const close = () => get(`${CALLS}/markBatchAsCompleted/172/1721`);
  expect(await due()).toMatchObject({ totalCount: 1, batchList: [RUNNING] });
  expect(await read(`${CALLS}/getBatchParticipantStatusCount?moduleId=172&batchId=1721`)).toEqual({
    presentCount: 1,
    totalParticipants: 7,
    unMarkedCount: 6,
  });
  expect((await close()).status).toBe(409);

  const body = new FormData();
  body.append('fileStream', new File(['jpeg'], 'class.jpg', { type: 'image/jpeg' }));
  const headers = {
    'Access-Token': accessToken,
    type: 'attachment',
    batchId: '1721',
    isNomination: 'false',
    isProof: 'true',
  };
  const upload = async () =>
    (await sandbox.app.request(`${CALLS}/uploadBatchAttachment`, { method: 'POST', headers, body })).json();
  const [first] = (await upload()).attachments;
  await upload();
  expect(await read(`${CALLS}/deleteBatchAttachment/${first.attachmentId}`)).toBe('Deleted');
  expect(await proofs()).toMatchObject([{ fileUrl: expect.stringContaining('class.jpg') }]);
  expect((await close()).body).toEqual({ status: true });
  expect(await due()).toMatchObject({ totalCount: 0 });
});

test.each([
  ['/api/mooc/url/113', { redirectUrl: expect.stringContaining('/pages/elsewhere/') }],
  [
    `${CALLS}/getJoinUrlByModuleId?moduleId=132`,
    { liveClassUrl: expect.stringMatching(/joinsession\.html\?q=\w+/) },
  ],
  [`${CALLS}/getJoinUrlByModuleId?moduleId=133`, { liveClassUrl: '' }],
  [
    `${CALLS}/getFileAttachments?contextId=1051&contextType=0&learnerModuleId=105`,
    [{ attachmentId: 61 }, { attachmentId: 62 }],
  ],
  [
    `${CALLS}/getClassRoomParticipantsList/105?batchId=1051`,
    { instructors: [{ userFullName: 'Tara Okafor' }, { profilePic: null }] },
  ],
  [
    `${CALLS}/getBatchesToComplete?skipCount=0&takeCount=10&strictAdherence=true&photoProof=true`,
    { message: expect.any(String) },
  ],
])('Asha asks %s', async (path, expected) => {
  expect(await (await signedIn()).read(path)).toMatchObject(expected);
});
