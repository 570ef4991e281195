import { OfflineStore } from '@/core/OfflineStore';
import { provideServices } from '@/core/services';
import { EventBus } from '@/core/state/EventBus';
import { session } from '@/core/state/session';
import { EncryptionConstants, getEncryptedValue } from '@/core/storage/cipher';
import { ActivityTypes } from '@/core/tables/activityTypes';
import { clearDatabases } from '@test/platform/storage/database';
import { type SentRequest, status, stubServer } from '@test/server';
import { SERVER_URL, signIn } from '@test/signIn';

const REFRESH_EVENTS = ['refreshSkillInfo', 'refreshTodo', 'refreshCompletedModules'] as const;

let fired: string[];

const signInAs = (user = {}) => signIn({ appEntitlements: { allowOffline: true }, user });
const sync = () => OfflineStore.syncAnalytics(session.user!);
const pathsOf = (sent: SentRequest[]) =>
  sent.map(({ url }) => url.slice(SERVER_URL.length).replace(/.V=\d+$/, ''));

const portalPage = () => new Response('\n<!DOCTYPE html><title>Welcome to our Wi-Fi</title>');

const queueRequests = (...paths: string[]) =>
  Promise.all(
    paths.map((path) =>
      OfflineStore.persistSyncData({
        userName: 'asha',
        serviceUrl: SERVER_URL + path,
        callType: 'POST',
        dataToSave: path,
      }),
    ),
  );

const COMPLETED = getEncryptedValue(EncryptionConstants.KEY, EncryptionConstants.IV, 'true+1700000000000');

const queueUsage = (activityType: number, activityId: number, analyticsMeta = COMPLETED) =>
  OfflineStore.persistAnalyticsData({
    userName: 'asha',
    serviceUrl: `${SERVER_URL}api/activity/updateAnalytics?moduleId=1`,
    activityType,
    activityId,
    analyticsId: 1,
    dataToSave: JSON.stringify({ analyticsId: 1, analyticsMeta, seconds: 30 }),
  });

/** What a healthy server receives from the next replay. */
async function stillQueued() {
  const sent = stubServer({ [SERVER_URL]: () => ({ analyticsId: 77 }) });
  session.isOnline = true;
  signInAs();
  await sync();
  return pathsOf(sent);
}

beforeAll(() => {
  for (const name of [...REFRESH_EVENTS, 'ajax:failure'] as const)
    EventBus.bind(name, () => fired.push(name));
});

beforeEach(() => {
  jest.useFakeTimers();
  fired = [];
  session.isOnline = true;
  signInAs();
  OfflineStore.setOfflineEnabled(true);
  clearDatabases();
});
afterEach(() => jest.useRealTimers());

describe('queued requests', () => {
  test('they go in order and stop, silently, at the first failure; the rest waits for the next replay', async () => {
    await queueRequests('first', 'second', 'third');
    const sent = stubServer({ first: () => new Response('OK'), second: () => status(500) });
    await sync();

    expect(sent).toMatchObject([
      { method: 'POST', body: 'first' },
      { method: 'POST', body: 'second' },
    ]);
    expect(fired).toEqual([]);
    expect(await stillQueued()).toEqual(['second', 'third']);
    expect(await stillQueued()).toEqual([]);
  });

  test.each([
    ['while the device is offline', () => (session.isOnline = false)],
    ['without a token', () => (session.accessToken = undefined)],
    ['for a user who may not work offline', () => signIn()],
    ['for another user', () => signInAs({ userName: 'ravi' })],
    ["for another organisation's user of the same name", () => signInAs({ dbPointer: 'other' })],
  ])('nothing is sent or lost %s', async (_, change) => {
    await queueRequests('submit');
    await queueUsage(ActivityTypes.WEBLINK, 4);
    for (const name of ['', 'asha'])
      await OfflineStore.persistDataForUser(name, `${SERVER_URL}submit`, 'true', 'submit');
    const sent = stubServer({ [SERVER_URL]: () => true });

    change();
    await sync();
    expect(sent).toEqual([]);
    expect(await stillQueued()).toHaveLength(3);
  });

  test("a Wi-Fi portal's page is no receipt", async () => {
    await queueRequests('first');
    stubServer({ first: portalPage });
    await sync();
    expect(await stillQueued()).toEqual(['first']);
  });

  test('a write that can never be sent holds up none behind it', async () => {
    const unsendable = { userName: 'asha', serviceUrl: 'no-such-service:save', callType: 'POST' } as const;
    await OfflineStore.persistSyncData(unsendable);
    await queueRequests('first');
    expect(await stillQueued()).toEqual(['first']);
  });

  test('a quiz that the server has already holds up none behind it', async () => {
    await queueRequests('first', 'second');
    const sent = stubServer({ first: () => status(400, { errorCode: 'FEQ_Quiz_001' }), second: () => true });
    await sync();
    expect(pathsOf(sent)).toEqual(['first', 'second']);
    expect(await stillQueued()).toEqual([]);
  });

  test('a write that the server refuses waits, but holds up none behind it', async () => {
    await queueRequests('first', 'second');
    await queueUsage(ActivityTypes.VIDEO, 8);
    await queueUsage(ActivityTypes.WEBLINK, 4);
    stubServer({
      first: () => status(403),
      getVideoActivityDetails: () => status(404),
      [SERVER_URL]: () => ({ analyticsId: 77 }),
    });
    await sync();
    expect((await stillQueued()).sort()).toEqual([
      'api/activity/getVideoActivityDetails/8/false?secure=true',
      'api/activity/updateAnalytics',
      'first',
    ]);
  });

  test.each(['false', 'null', ''])(
    'a quiz submission that is answered with "%s" was refused: it waits, and holds up none behind it',
    async (answer) => {
      const submission = 'api/quiz/submitQuizResponsesForParticipant?isHostedModule=false&moduleId=7';
      await queueRequests('api/quiz/startParticipantQuiz/11', submission, 'third');
      const sent = stubServer({ [SERVER_URL]: () => new Response(answer) });
      await sync();
      expect(sent).toHaveLength(3);
      expect(await stillQueued()).toEqual([submission]);
    },
  );

  describe('a quiz that was handed in offline', () => {
    const QUIZ = 11;
    const submission = 'api/quiz/submitQuizResponsesForParticipant?isHostedModule=false&moduleId=7';
    const chosen = (option: number) => [
      { questionNo: 1, participantAnswerData: JSON.stringify({ answers: [option] }) },
    ];
    const refusal = () => status(400, { message: 'The due date has passed.' });
    const showAlert = jest.fn();

    beforeEach(async () => {
      showAlert.mockClear();
      provideServices({ showAlert });
      for (const [callType, path, body] of [
        ['GET', `api/quiz/startParticipantQuiz/${QUIZ}?moduleId=7`, ''],
        ['POST', submission, JSON.stringify({ quizId: QUIZ, questionAnswers: chosen(2) })],
      ] as const)
        await OfflineStore.persistSyncData({
          userName: 'asha',
          serviceUrl: SERVER_URL + path,
          callType,
          dataToSave: body,
        });
      await OfflineStore.persistDataForQuizUser('asha', QUIZ, 2, '[]');
      await queueUsage(ActivityTypes.QUIZ, QUIZ);
      await queueUsage(ActivityTypes.WEBLINK, 4);
    });

    test('and is refused is told of once, in the server’s words, and nothing of it is left', async () => {
      stubServer({
        startParticipantQuiz: refusal,
        submitQuiz: refusal,
        getQuizForParticipant: () => ({ analyticsId: 77, participantStatus: 1, questionAnswers: [] }),
        [SERVER_URL]: () => ({ analyticsId: 77 }),
      });
      await sync();
      expect(showAlert.mock.calls).toMatchObject([[{ message: 'The due date has passed.' }]]);
      expect(fired).toEqual(REFRESH_EVENTS);
      expect(await OfflineStore.retrieveDataForQuizUser('asha', QUIZ)).toBeNull();
      expect(await stillQueued()).toEqual([]);
    });

    test('and has arrived before, though its reply got lost, is complete without a word', async () => {
      const sent = stubServer({
        submitQuiz: () => status(409, { message: 'This attempt has been submitted.' }),
        getQuizForParticipant: () => ({ analyticsId: 77, participantStatus: 2, questionAnswers: chosen(2) }),
        [SERVER_URL]: () => ({ analyticsId: 77 }),
      });
      await sync();
      expect(showAlert).not.toHaveBeenCalled();
      expect(sent.filter(({ url }) => url.includes('updateAnalytics'))).toHaveLength(2);
      expect(await stillQueued()).toEqual([]);
    });

    test('is not completed before its answers are there', async () => {
      const sent = stubServer({ submitQuiz: () => status(503), [SERVER_URL]: () => ({ analyticsId: 77 }) });
      await sync();
      expect(sent.filter(({ url }) => url.includes('updateAnalytics'))).toHaveLength(1);
      expect(await stillQueued()).toEqual([
        submission,
        `api/quiz/getQuizForParticipant?quizId=${QUIZ}&isLearner=true`,
        'api/activity/updateAnalytics',
      ]);
    });
  });

  test('an invalid write fails alone, and those queued in the same moment keep their order', async () => {
    const invalid = { userName: 'asha', serviceUrl: undefined as never, callType: 'POST' } as const;
    const written = await Promise.all([
      queueRequests('first'),
      OfflineStore.persistSyncData(invalid),
      queueRequests('second'),
    ]);
    expect(written.flat()).toEqual([true, false, true]);
    expect(await stillQueued()).toEqual(['first', 'second']);
  });

  test('two replays at once send nothing twice', async () => {
    await queueRequests('first', 'second');
    const sent = stubServer({ [SERVER_URL]: () => true });
    await Promise.all([sync(), sync()]);
    expect(pathsOf(sent)).toEqual(['first', 'second']);
  });

  test.each([
    ['has signed in', () => void OfflineStore.syncAnalytics(signIn({ user: { userName: 'ravi' } }))],
    ['is half-way through signing in', () => (session.accessToken = 'access-1002')],
  ])('when somebody else %s the replay ends, and what went through is not sent again', async (_, first) => {
    await queueRequests('first', 'second');
    const sent = stubServer({ first });
    await sync();

    expect(pathsOf(sent)).toEqual(['first']);
    expect(await stillQueued()).toEqual(['second']);
  });

  test('a request that hangs fails after a minute and lets the next replay run', async () => {
    await queueRequests('first');
    stubServer({ first: () => new Promise(() => {}) });
    void sync();
    await jest.advanceTimersByTimeAsync(59_000);

    const next = stillQueued();
    await jest.advanceTimersByTimeAsync(1000);
    expect(await next).toEqual(['first']);
  });
});

describe('queued usage', () => {
  test("it is saved under the server's current id, and two seconds later the lists reload", async () => {
    await queueUsage(ActivityTypes.VIDEO, 8);
    const sent = stubServer({
      getVideoActivityDetails: () => ({ analyticsId: 77 }),
      updateAnalytics: () => true,
    });
    await sync();

    expect(pathsOf(sent)).toEqual([
      'api/activity/getVideoActivityDetails/8/false?secure=true',
      'api/activity/updateAnalytics',
    ]);
    expect(sent.map(({ method }) => method)).toEqual(['GET', 'POST']);
    expect(JSON.parse(sent[1]!.body!)).toEqual({ analyticsId: 77, analyticsMeta: COMPLETED, seconds: 30 });
    expect(sent[1]?.headers.get('authToken')).toBe('dHJ1ZQ==');

    jest.advanceTimersByTime(1999);
    expect(fired).toEqual([]);
    jest.advanceTimersByTime(1);
    expect(fired).toEqual(REFRESH_EVENTS);
    expect(await stillQueued()).toEqual([]);
  });

  test('each kind of activity is asked for its id in its own way', async () => {
    await queueUsage(ActivityTypes.QUIZ, 5);
    await queueUsage(ActivityTypes.DIGITAL_WHITEBOARD, 6);

    expect((await stillQueued()).filter((path) => !path.endsWith('updateAnalytics'))).toEqual([
      'api/quiz/getQuizForParticipant?quizId=5&isLearner=true',
      'api/activity/getDocumentActivityDetails/6/false/true',
    ]);
  });

  test('with a completion flag that cannot be read it is still saved, and nothing reloads', async () => {
    await queueUsage(ActivityTypes.VIDEO, 8, 'damaged');
    const sent = stubServer({ [SERVER_URL]: () => ({ analyticsId: 77 }) });
    await sync();
    jest.runAllTimers();

    expect(sent[1]?.headers.get('authToken')).toBe('');
    expect(fired).toEqual([]);
  });

  test.each([
    ['an activity that is no JSON', { getActivityById: () => new Response('<html>') }],
    ["a Wi-Fi portal's page", { updateAnalytics: portalPage, getActivityById: () => ({ analyticsId: 77 }) }],
    ['a refused save', { getActivityById: () => ({ analyticsId: 77 }), updateAnalytics: () => status(500) }],
  ])('%s keeps the usage queued and lets the other queue go on', async (_, answers) => {
    await queueUsage(ActivityTypes.WEBLINK, 4);
    await queueRequests('first', 'second', 'third');
    stubServer({ ...answers, [SERVER_URL]: () => true });
    await sync();

    expect(await stillQueued()).toEqual([
      'api/activity/getActivityById/4/false',
      'api/activity/updateAnalytics',
    ]);
  });

  test.each([
    ['is gone', null],
    ['has no usage record for this learner', {}],
  ])('that of an activity that %s waits, but holds up none behind it', async (_, details) => {
    await queueUsage(ActivityTypes.WEBLINK, 3);
    await queueUsage(ActivityTypes.WEBLINK, 4);
    const sent = stubServer({
      'getActivityById/3': () => details,
      [SERVER_URL]: () => ({ analyticsId: 77 }),
    });
    await sync();

    expect(sent.filter(({ method }) => method === 'POST')).toHaveLength(1);
    expect(await stillQueued()).toEqual([
      'api/activity/getActivityById/3/false',
      'api/activity/updateAnalytics',
    ]);
  });

  test('usage that cannot be read is given up, and what follows it is saved', async () => {
    await OfflineStore.persistAnalyticsData({
      userName: 'asha',
      serviceUrl: SERVER_URL,
      activityType: ActivityTypes.WEBLINK,
      activityId: 3,
      dataToSave: '{"seconds":',
    });
    await queueUsage(ActivityTypes.WEBLINK, 4);

    expect(await stillQueued()).toEqual([
      'api/activity/getActivityById/4/false',
      'api/activity/updateAnalytics',
    ]);
    expect(await stillQueued()).toEqual([]);
  });

  test('it is not saved with the token of somebody who signed in after the activity was read', async () => {
    await queueUsage(ActivityTypes.WEBLINK, 4);
    const sent = stubServer({ getActivityById: () => signInAs({ userName: 'ravi' }) && { analyticsId: 77 } });
    await sync();
    expect(sent).toHaveLength(1);
  });
});
