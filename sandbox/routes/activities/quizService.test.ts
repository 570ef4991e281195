import { testClient } from '../../testClient';

const LEARNERS = '/svc/quiz-revamp/quiz-learners';
const NIL = '00000000-0000-0000-0000-000000000000';
const PHONE = '11111111-1111-4111-8111-111111111111';
const TABLET = '22222222-2222-4222-8222-222222222222';

interface Section {
  sectionId: string;
  questions: { questionId: string }[];
}

async function opened(activityId: number) {
  const client = testClient();
  const { get, post, sandbox } = client;
  sandbox.orders.addQuizModules();
  await client.signIn();
  const { metaInformation } = (await get(`/api/activity/getActivityById/${activityId}/false`)).body;
  const { quizId } = JSON.parse(metaInformation);
  const quiz = `${LEARNERS}/${quizId}`;

  async function start(sessionId = PHONE, quizLanguage = 'en') {
    const { status, body } = await post(`${LEARNERS}//start-quiz`, { quizId, sessionId, quizLanguage });
    const ids = ((body.quizData?.sections ?? []) as Section[]).flatMap(({ sectionId, questions }) =>
      questions.map(({ questionId }) => ({ questionId, sectionId })),
    );
    const room = { attemptNumber: 1, participantRoomId: body.learnerState?.participantRoomId };
    const nothing = { chosenAnswerIds: [], questionId: NIL, sectionId: NIL };
    return {
      status,
      body,
      ids,
      save: (index: number, chosenAnswerIds: unknown[], changes = {}) =>
        post(quiz, { ...room, chosenAnswerIds, ...ids[index], ...changes }),
      submit: async () => (await post(`${quiz}/submit-all`, { ...room, ...nothing })).body,
    };
  }
  return {
    ...client,
    orders: sandbox.orders,
    quizId,
    start,
    standing: async (sessionId = PHONE) =>
      (await get(`${quiz}/processing-status?sessionId=${sessionId}`)).body,
    beat: () => get(`${quiz}/update-examiner-token`, { method: 'PUT' }),
  };
}

test('a plain quiz keeps its answers, tells nothing before its end, and marks them then', async () => {
  const { start, standing } = await opened(1153);
  const first = await start();
  expect((await first.save(0, [2])).body.questionConcept).toMatchObject({ answers: [] });
  await first.save(1, [3]);
  expect(await standing()).toEqual({ isProcessing: false, isStarting: true, lastQuizResult: null });

  const resumed = await start();
  expect(resumed.body.learnerState).toMatchObject(first.ids[2]!);
  expect(JSON.stringify(resumed.body)).not.toMatch(
    /"is(Correct|Active)":true|"isCorrect":false|Explanation":"/,
  );
  const result = await resumed.submit();
  expect(result).toMatchObject({
    leftAttempts: 2,
    visibilityOfReAttemptButton: true,
    visibilityOfReviewButton: true,
    summaryResult: [
      { isPassed: false, scoreRate: 16.6666667, correctCount: 1, incorrectCount: 1, unansweredCount: 4 },
    ],
  });
  expect(result.quizData.sections[0].questions[1].answers).toMatchObject([
    { isCorrect: true },
    { isCorrect: false },
    { isCorrect: false, isActive: true },
  ]);
  expect((await resumed.save(2, [3])).body.isSuccess).toBe(false);
  expect(await resumed.submit()).toEqual(result);
  expect((await standing()).lastQuizResult).toEqual(result);
});

test.each([
  ['after every question', 1632, expect.stringContaining('refrigerant')],
  ['as right or wrong only', 1633, null],
  ['with both settings off', 1634, expect.stringContaining('refrigerant')],
])('an answer revealed %s is final', async (_, activityId, answerExplanation) => {
  const { save } = await (await opened(activityId)).start();
  expect((await save(0, [1])).body.questionConcept).toMatchObject({
    answers: [{ isCorrect: false }, { isCorrect: true }],
    answerExplanation,
  });
  expect([(await save(0, [2])).body.isSuccess, (await save(0, [1])).body.isSuccess]).toEqual([false, true]);
});

test.each([
  ['an option that is none', [9], {}, 400],
  ['an option as text', ['1'], {}, 400],
  ['two options where one is right', [1, 2], {}, 400],
  ['the wrong section', [1], { sectionId: NIL }, 400],
  ['a second attemptNumber', [1], { attemptNumber: 2 }, 400],
  ['the wrong room', [1], { participantRoomId: NIL }, 409],
])('a save with %s is refused', async (_, chosen, changes, status) => {
  const { save } = await (await opened(1153)).start();
  expect((await save(0, chosen, changes)).status).toBe(status);
});

test('a start needs both slashes and a version-4 session id, and falls back on the first language', async () => {
  const { post, quizId, start } = await opened(1635);
  expect((await post(`${LEARNERS}/start-quiz`, { quizId, sessionId: PHONE })).status).toBe(404);
  expect((await start(NIL)).status).toBe(400);
  expect((await start(PHONE, 'in-hi')).body.quizData.sections).toMatchObject([{ title: 'Sur la route' }]);
});

test('the clock runs while the learner is away, and after it only the submission is taken', async () => {
  const { orders, start } = await opened(1631);
  await start();
  orders.letQuizTimePass(125);
  const { body, save, submit } = await start();
  expect(body.quizData.remainTimeInSeconds).toBe(0);
  expect([(await save(0, [2])).body.isSuccess, (await submit()).isSuccess]).toEqual([false, true]);
});

test("an attempt passes to another session after 90 s of its owner's silence", async () => {
  const { orders, start, standing, beat, signIn } = await opened(1153);
  const phone = await start();
  orders.letQuizTimePass(60);
  await beat();
  await signIn();
  orders.letQuizTimePass(60);
  await beat();
  expect((await start(TABLET)).body.isProcessing).toBe(true);
  orders.letQuizTimePass(35);
  expect(await standing(TABLET)).toMatchObject({ isProcessing: false, isStarting: true });
  await start(TABLET);
  expect((await phone.save(0, [1])).status).toBe(409);
});

test('attempts are counted, and mandatory questions must be answered', async () => {
  const { start } = await opened(1636);
  const { save, submit } = await start();
  expect((await submit()).isSuccess).toBe(false);
  for (const index of [0, 1, 2]) await save(index, [1]);
  expect(await submit()).toMatchObject({ leftAttempts: 0, visibilityOfReviewButton: false });
  expect((await start()).status).toBe(403);
});
