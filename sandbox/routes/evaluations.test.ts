import { testClient } from '../testClient';

const EVALUATIONS = '/svc/evaluations/api/evaluation';
const OJT = '/svc/ojt';
const [ASHA, MATEO] = [1001, 1002];

async function signedIn(userName = 'asha') {
  const client = testClient();
  await client.signIn(userName);
  const read = async (path: string) => (await client.get(path)).body;
  const put = async (path: string) => client.get(path, { method: 'PUT' });
  return { ...client, orders: client.sandbox.orders, read, put };
}

interface Run {
  evaluationId: number;
  evaluationRunId: number;
  evaluationType: number;
  evaluationCategory: number;
  completedOn: string | null;
}

test('a survey that has been answered moves to the completed ones, ten at a time', async () => {
  const { post, read, orders } = await signedIn();
  orders.sendSurveys();
  const pending = (): Promise<Run[]> => read(`${EVALUATIONS}/getMyPendingEvaluations`);
  const completed = (offset: number): Promise<Run[]> =>
    read(`${EVALUATIONS}/getMyCompletedStandaloneEvaluations?pageLimit=10&offset=${offset}`);

  const before = await pending();
  expect(new Set(before.map(({ evaluationType }) => evaluationType))).toEqual(new Set([1, 2, 3]));
  const { evaluationId, evaluationRunId } = before.find((run) => run.evaluationType === 3)!;
  await post(`${EVALUATIONS}/submitResponse`, { evaluationId, evaluationRunId });
  expect(await pending()).toHaveLength(before.length - 1);

  const pages = [await completed(0), await completed(10), await completed(20)];
  expect(pages.map((page) => page.length)).toEqual([10, 4, 0]);
  expect(pages[0]![0]).toMatchObject({ evaluationId, completedOn: expect.any(String) });
  expect(pages[0]!.filter((run) => run.evaluationType === 3)).toHaveLength(9);
});

test('feedback comes by category, with the people it is about', async () => {
  const { read } = await signedIn();
  const peers = await read(
    `${EVALUATIONS}/getMyEvaluationDetails?evaluationType=2&evaluationCategory=2&orderByType=asc`,
  );
  expect(peers.map((run: { evaluationStatus: number }) => run.evaluationStatus)).toEqual([0, 0, 1]);
  expect(peers[1].evaluateeDetails).toHaveLength(5);
  expect(peers[0]).toMatchObject({
    evaluationRunName: expect.any(String),
    evaluateeDetails: [{ evaluateeUserName: 'Kenji Watanabe' }],
  });
});

test('a training begins and ends with a code, and its result follows from the checklist', async () => {
  const { get, post, put, read, signIn } = await signedIn('mateo');
  const code = async (type: string, action: string, body: object = { code: 0 }) =>
    (await post(`${OJT}/128/verificationcodes/${type}/${action}/${ASHA}`, body)).body.result;
  const mine = (await read(`${OJT}?type=CONDUCT&offset=0&fetchCount=10&searchText=sales&status=`)).data;
  expect(mine).toMatchObject([
    { id: 128, status: 'NOT_STARTED', userName: 'Asha Rao', evaluatorName: 'Mateo Lindqvist' },
    {},
  ]);

  expect(await code('START', 'VERIFY', { code: 2468 })).toBe('Expired');
  expect(await code('START', 'GENERATE')).toBe('Generated');
  await signIn('asha');
  expect(await read(`${OJT}/verificationcodes`)).toEqual({
    otp: '2468',
    name: 'Your First Joint Sales Call',
    conductedBy: 'Mateo Lindqvist',
  });
  expect((await post(`${OJT}/128/verificationcodes/START/VERIFY/${ASHA}`, { code: 2468 })).status).toBe(403);

  await signIn('mateo');
  expect(await code('START', 'VERIFY', { code: 1 })).toBe('Invalid');
  expect(await code('START', 'VERIFY', { code: 2468 })).toBe('Verified');
  const points: { text: string }[] = await read(`${OJT}/128/checklist/${ASHA}`);
  for (const [index, { text }] of points.entries())
    await get(`${OJT}/128/checklist/${ASHA}`, {
      method: 'PUT',
      body: JSON.stringify({ text, isDoneWell: index > 0 }),
    });
  expect(await code('CONCLUDE', 'GENERATE', {})).toBe('Generated');
  expect(await code('START', 'GENERATE')).toBe('OtherTypeAlive');
  expect(await code('CONCLUDE', 'VERIFY', { code: 8642 })).toBe('Verified');
  expect((await put(`${OJT}/evaluations/1128/audiences/${ASHA}`)).body).toEqual({
    passResult: true,
    passPercentage: 80,
  });

  expect((await put(`${OJT}/evaluations/completion?evaluationId=1128&evaluateeId=${ASHA}`)).status).toBe(200);
  await signIn('asha');
  expect(await read(`${OJT}/verificationcodes`)).toBe('');
  expect(await read(`${OJT}/count`)).toEqual({
    current: { take: 5, conduct: 0 },
    history: { take: 2, conduct: 0 },
  });
});

test('without codes a check passes empty, and a reset begins anew', async () => {
  const client = testClient();
  client.sandbox.orders.changeSetting(42, { ojtConfiguration: { otpEnabled: false } });
  await client.signIn('mateo');
  const path = `${OJT}/302/verificationcodes`;
  expect((await client.post(`${path}/START/VERIFY/${ASHA}`, {})).body).toEqual({ result: 'Verified' });
  await client.get(`${OJT}/reset-progress?ojtId=304&evaluationId=1304&evaluateeId=${ASHA}`);
  const list = `${OJT}?type=CONDUCT&offset=0&fetchCount=10&searchText=asha&status=NOT_STARTED`;
  expect((await client.get(list)).body.data).toMatchObject([{ id: 128 }, { id: 304, completionProgress: 0 }]);
  const all = (offset: number) =>
    client.get(`${OJT}?type=CONDUCT&offset=${offset}&fetchCount=10&searchText=&status=`);
  expect([(await all(0)).body.isTruncated, (await all(10)).body.isTruncated]).toEqual([true, false]);
});

test('a score that the grading page saves stands in the score sheet', async () => {
  const { post, read } = await signedIn('mateo');
  const list = 'fetchTotal=true&fetchCount=10&searchText=&orderBy=';
  const pending = (offset: number) =>
    read(
      `/api/assignment/getAssignmentFeedback?isHistoryData=false&offset=${offset}&orderByType=asc&${list}`,
    );
  expect((await pending(20)).assessmentFeedback).toHaveLength(5);
  const { totalCount, assessmentFeedback } = await pending(0);
  expect(totalCount).toBe(25);

  const { assessmentId: assignmentId } = assessmentFeedback[0];
  const sheet = async () =>
    (await read(`/api/assignment/getScoreSheet?assignmentId=${assignmentId}&offset=0&orderByType=&${list}`))
      .scoreSheets[0];
  const { userId, questions } = await sheet();
  expect(questions[0].score).toBe(0);
  const { questionId } = questions[0];
  const grade = (scores: unknown[]) =>
    post('/api/assignment/saveGrade', { assignmentId, questionId, userId, scores });
  expect((await grade([11, 1])).status).toBe(400);
  expect((await grade([10, null])).body).toEqual({ grade: 6 });
  expect((await sheet()).questions[0].score).toBe(6);
});

test('Tara finds those who are still unmarked on the last page', async () => {
  const { orders, post, read } = await signedIn('tara');
  orders.addBatchesToClose();
  const due = await read(
    '/api/module/getBatchesToComplete?skipCount=0&takeCount=10&strictAdherence=true&photoProof=true',
  );
  expect(due.totalCount).toBe(3);
  const page = async (pageNumber: number) =>
    (
      await post('/api/module/getBatchParticipants', {
        moduleId: 105,
        batchId: 1059,
        participantMode: 1,
        isInviteSection: false,
        fetchAllUsers: false,
        pagingInfo: { pageNumber, pageSize: 25 },
        searchString: '',
        userIdsToExclude: [MATEO],
        userFieldFilters: [],
      })
    ).body;
  const unmarked = ({ userDetails }: { userDetails: { participationLog: string }[] }) =>
    userDetails.filter(({ participationLog }) => JSON.parse(participationLog).attendance === 2).length;
  const pages = [await page(1), await page(2), await page(3)];
  expect([pages[0].totalUserCount, ...pages.map(unmarked)]).toEqual([60, 0, 0, 6]);
});
