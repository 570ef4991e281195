import { richText } from '../../assignments/richText';
import { deckOf } from '../../decks/deckOf';
import { sampleResponse } from '../../decks/cardResponses';
import { ActivityTypes } from '../../records/activities';
import { decrypted } from '../../server/decrypted';
import { testClient } from '../../testClient';

const VIDEO = '/api/activity/getVideoActivityDetails/1014/false?secure=true';
const DECK = '/api/flashcards/getFlashCardActivity/1023/false?isHostedModule=false&moduleId=102';
const LIST = 'fetchTotal=true&fetchCount=10&offset=0&orderBy=';

async function signedIn(userName?: string) {
  const client = testClient();
  await client.signIn(userName);
  const assignment = async (id: number) =>
    (await client.get(`/api/assignment/getStudentAssignment/${id}/false/1001`)).body;
  return { ...client, assignment };
}

test('every video, deck and assignment of the catalogue opens, and only one of their files is missing', async () => {
  const { get, sandbox } = await signedIn();
  const { activities, enrolments, modules } = sandbox.records;
  enrolments.push(...modules.map(({ moduleId }) => ({ ...enrolments[0]!, moduleId })));
  const paths: Record<number, string> = {
    [ActivityTypes.VIDEO]: 'activity/getVideoActivityDetails/#/false?secure=true',
    [ActivityTypes.FLASHCARD]: 'flashcards/getFlashCardActivity/#/false',
    [ActivityTypes.ASSIGNMENT]: 'assignment/getStudentAssignment/#/false/1001',
  };
  // Documents are left out: they are drawn, which takes long.
  const files = new Set<string>();
  for (const { activityId, activityType } of activities.filter((each) => each.activityType in paths)) {
    const { status, body } = await get(`/api/${paths[activityType]!.replace('#', `${activityId}`)}`);
    expect([activityId, status]).toEqual([activityId, 200]);
    for (const [file] of JSON.stringify(body).matchAll(
      /(?<=:4321)(?!\/files\/\d+\/(?:pages|\w+\.pdf))[^"&\\]+/g,
    ))
      files.add(file);
  }
  const missing = [];
  for (const file of files)
    if ((await sandbox.app.request(file, { method: 'HEAD' })).status !== 200) missing.push(file);
  expect(missing).toEqual(['/img/cards/deleted.png']);
});

test("a video's earlier visits come encrypted only", async () => {
  const { get, sandbox } = await signedIn();
  sandbox.orders.addVisit(1014, '[{"start":0,"end":8000}]');
  const { body } = await get(VIDEO);
  expect(body.usageAnalytics).toBeUndefined();
  expect(JSON.parse(decrypted(body.learnerUsageAnalytics)!)).toEqual(['[{"start":0,"end":8000}]']);
});

const tries = (...given: [number, boolean][]) =>
  JSON.stringify(given.map(([answer, isCorrect]) => ({ answer, isCorrect, isRewatched: false })));

test.each([
  [{}, 200],
  [{ userId: 1002 }, 400],
  [{ correctOption: 0 }, 400],
  [{ questionId: 9 }, 404],
  [{ userResponseMetadata: tries([1, false]) }, 400],
  [{ userResponseMetadata: tries([1, true]) }, 400],
  [{ userResponseMetadata: tries([0, false], [3, true]) }, 400],
])('an answer in a video with %j: %i', async (changes, status) => {
  const { get, post } = await signedIn();
  const body = {
    interactiveVideoId: 1014,
    userId: 1001,
    questionId: 10142,
    correctOption: 3,
    userResponseMetadata: tries([1, false], [3, true]),
  };
  expect((await post('/api/activity/submitInteractiveVideoResponse', { ...body, ...changes })).status).toBe(
    status,
  );
  expect((await get(VIDEO)).body.userAnsweredQuestionIds).toEqual(status === 200 ? [10142] : []);
});

test.each([
  [3, 'right', {}, 200],
  [3, 'right', { answer: '[2]' }, 400],
  [3, 'right', { answerState: 1 }, 400],
  [3, 'wrong', { isCorrect: true }, 400],
  [3, 'timedOut', {}, 400],
  [3, 'right', { pastAttemptsCount: 1, pastAttempts: [{}] }, 400],
  [5, 'right', { pastAttemptsCount: 1, pastAttempts: [{}] }, 200],
  [5, 'right', { pastAttemptsCount: 1 }, 400],
  [7, 'right', { answer: '["3","1"]' }, 200],
  [7, 'right', { answer: '["1"]' }, 400],
  [7, 'wrong', { score: 0 }, 400],
  [10, 'right', {}, 200],
  [10, 'wrong', {}, 200],
  [10, 'right', { answer: '[]' }, 400],
  [11, 'timedOut', {}, 200],
] as const)('card %i answered %s with %j: %i', async (number, outcome, changes, status) => {
  const { get, post, sandbox } = await signedIn();
  const card = deckOf(sandbox.records.activities.find(({ activityId }) => activityId === 1023)!).cards[
    number - 1
  ]!;
  const response = { ...sampleResponse(card, card.question!, outcome), ...changes };
  const path = `/api/flashcards/saveQuestionResponse/${card.id}?isHostedModule=false&moduleId=102`;
  expect((await post(path, response)).status).toBe(status);
  const { questionResponse } = (await get(DECK)).body.flashcardPages[number - 1].pageMetaData;
  expect(questionResponse).toEqual(status === 200 ? response : undefined);
});

const SAVE = '/api/assignment/saveParticipantAssignmentResponse';
const saveBody = (assignmentStatus: number, changes = {}) => ({
  assignmentId: 51024,
  timeSpent: 900,
  assignmentStatus,
  assignmentQuestions: [10241, 10242, 10243].map((questionId) => ({
    questionId,
    questionContextID: 51024,
    responseObject: richText('Done.'),
    ...changes,
  })),
});

test.each([
  ['whole', saveBody(1), 200],
  ['with empty answers', saveBody(1, { responseObject: '' }), 200],
  ['as plain text', saveBody(1, { responseObject: 'Done.' }), 400],
  ['without blocks', saveBody(1, { responseObject: '{"entityMap":{},"blocks":[]}' }), 400],
  ['under another context', saveBody(1, { questionContextID: 1024 }), 400],
  ["under the activity's id", { ...saveBody(1), assignmentId: 1024 }, 404],
  ['without its questions', { ...saveBody(1), assignmentQuestions: [] }, 400],
  ['as graded', saveBody(4), 400],
  ['as handed in without its file', saveBody(2), 400],
])('an assignment saved %s', async (_, body, status) => {
  const { post, assignment } = await signedIn();
  expect((await post(SAVE, body)).status).toBe(status);
  expect((await assignment(1024)).assignmentStatus).toBe(status === 200 ? 1 : 0);
});

test('a late save reopens a submission, but not a graded one', async () => {
  const { post, assignment, sandbox } = await signedIn();
  sandbox.orders.attachToAnswer(10243);
  expect((await post(SAVE, saveBody(2))).status).toBe(200);
  await post(SAVE, saveBody(1));
  expect((await assignment(1024)).assignmentStatus).toBe(1);
  for (const questionId of [10241, 10242, 10243]) sandbox.orders.gradeAnswer(questionId, 4);
  expect((await post(SAVE, saveBody(1))).status).toBe(409);
});

test('only a failed assignment is reset, while attempts are left', async () => {
  const { post, assignment, sandbox } = await signedIn();
  const reset = async (id: number) => (await post(`/api/assignment/${id}/reset`, undefined)).status;
  expect(JSON.parse((await assignment(1113)).assignmentQuestions[0].gradeReceived).averageGrade).toBe(7.5);
  expect([await reset(51113), await reset(51024), await reset(51253)]).toEqual([409, 409, 200]);
  expect(await assignment(1253)).toMatchObject({
    assignmentStatus: 0,
    remainingAttempts: 0,
    assignmentQuestions: [{ responseObject: '', gradeReceived: null }],
  });
  sandbox.orders.gradeAnswer(12531, 5);
  expect(await reset(51253)).toBe(409);
});

test("a manager's lists follow his reportees' work, and are nobody else's", async () => {
  const { get, sandbox, signIn } = await signedIn('mateo');
  sandbox.records.siteReports.splice(0);
  const isPending = async () =>
    (await get('/svc/modular-monolith/api/assignment/feedbacks/pending/checkexistence')).body;
  const list = async (path: string, searchText = '') =>
    get(`/api/assignment/${path}&${LIST}&searchText=${searchText}`);
  const sheet = 'getScoreSheet?assignmentId=51024&orderByType=';

  expect(await isPending()).toBe(false);
  sandbox.orders.gradeAnswer(10241, 6);
  expect(await isPending()).toBe(true);
  expect(
    (await list('getAssignmentFeedback?isHistoryData=false&orderByType=asc')).body.assessmentFeedback,
  ).toMatchObject([{ assessmentId: 51024, reporteesEvaluated: 0 }]);
  expect(
    (await list('getAssignmentFeedback?isHistoryData=true&orderByType=asc', 'opening')).body.totalCount,
  ).toBe(1);
  expect(
    (await list('getDetailedFeedback?assignmentId=51024&byUser=true&orderByType=asc')).body.userEvaluations,
  ).toMatchObject([{ userName: 'Asha Rao', completionStatus: 4 }]);
  expect((await list(sheet)).body.scoreSheets[0].questions).toMatchObject([
    { questionName: 'What happened?', score: 6 },
    { score: 0 },
    { score: 0 },
  ]);
  await signIn('leo');
  expect((await list(sheet)).status).toBe(404);
});

test('the ranges of a rich text count without its marks', () => {
  expect(JSON.parse(richText('- A **b** _c_ [d](e)')).blocks).toMatchObject([
    {
      text: 'A b c d',
      type: 'unordered-list-item',
      inlineStyleRanges: [
        { offset: 2, length: 1 },
        { offset: 4, length: 1 },
      ],
      entityRanges: [{ offset: 6, key: 0 }],
    },
  ]);
});
