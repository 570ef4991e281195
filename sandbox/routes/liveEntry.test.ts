/*
 * Signs a learner in to the sandbox and follows her into live classes: first the hosted provider's
 * token, survey and fields, then the address of a classic class, then the messages of a running
 * one. The first two tests go through the HTTP routes, while the third works directly on the
 * sandbox's orders, broker and records. Each test takes its own client from signedIn.
 */
import { testClient } from '../testClient';

const PARSE = '/calmoria/api/account/parseSession';

async function signedIn() {
  const client = testClient();
  await client.signIn();
  return client;
}

test('a hosted class: its token, its survey and her fields, to nobody else', async () => {
  const { get, post } = await signedIn();
  const token = (id: number) => get(`/api/module/getLiveSessionUrl?moduleId=${id}`);
  expect(await token(104)).toMatchObject({ body: { presentUrl: 'session-104.1001' } });
  // The route looks at the provider before it asks whether the session is over, so 132 fails at
  // the first check and 133 at the later one.
  expect([await token(132), await token(133)]).toMatchObject([{ status: 400 }, { status: 409 }]);

  const survey = '/api/module/getZudozozoSurveyTemplate/104';
  expect((await get(`${survey}/Product-Update`)).body[0].previewUrl).toMatch(
    /surveys\/Product-Update\/1001$/,
  );
  expect((await get(`${survey}/7`)).body).toEqual([]);

  const fields = await post('/api/user/getUDFOfUsers', [1001]);
  expect(fields.body[0].userDefinedFields).toContainEqual({ fieldName: 'Region', fieldValue: 'West' });
  expect((await post('/api/user/getUDFOfUsers', [1002])).status).toBe(403);
});

test.each([
  [132, 0],
  [114, 41],
])('the address of classic class %i is exchanged for its session', async (moduleId, recordingId) => {
  const { get, post } = await signedIn();
  const { liveClassUrl } = (await get(`/api/module/getJoinUrlByModuleId?moduleId=${moduleId}`)).body;
  const sessionInfoParamString = liveClassUrl.split('?q=')[1];
  expect(
    (await post(PARSE, { sessionInfoParamString, uniqueId: 1 }, { 'Access-Token': '' })).body,
  ).toMatchObject({
    userInfo: { participantUniqueName: 'asha', participantDisplayName: 'Asha Rao', dbPointer: 'acme' },
    sessionDetails: { sessionId: moduleId * 10, recordingId },
  });
  // The word happens to be valid base64, so decoding succeeds and it is the JSON parser that
  // fails.
  expect((await post(PARSE, { sessionInfoParamString: 'nonsense', uniqueId: 1 })).status).toBe(400);
});

test('the instructor answers whoever joins, and the class hears whoever speaks', async () => {
  const { sandbox } = await signedIn();
  const { orders, broker, records } = sandbox;
  const heard: unknown[] = [];
  orders.startLiveSession(132);
  orders.writeInClass('Before you came');

  const asha = broker.join('acmeasha', (frame) => {
    // Her own message goes to a channel that she subscribes to, so frames that she published are
    // left out.
    if (frame.type === 'message' && frame.publisher !== 'acmeasha') heard.push(frame);
  });
  asha.subscribe(['acmeasha', 'tovrinlive.acme1320']);
  expect(broker.hereNow(['tovrinlive.acme1320'])[0]).toMatchObject({
    uuid: 'acmetara',
    state: { isTeacher: true },
  });
  const userObject = {
    userName: 'asha',
    displayName: 'Asha Rao',
    clientShortName: 'acme',
    fromMobileDevice: true,
  };
  asha.publish('tovrinlive.acme1320', { action: 1600, userObject: JSON.stringify(userObject) });
  orders.askClass('Can you hear me?');
  orders.switchMicrophone(true, { from: 'kenji' });
  // In UTF-8 these 6,000 characters take 12,000 bytes, and the message arrives in the two parts
  // expected below.
  orders.tellClass({ action: 5, drawing: 'é'.repeat(6000) });

  // The lists must agree in length and order too, so a sixth message would fail the test.
  expect(heard).toMatchObject([
    { channel: 'acmeasha', message: { action: 4, teacherDisplayName: 'Tara Okafor' } },
    { publisher: 'acmetara', message: { action: 58, question: 'Can you hear me?' } },
    { publisher: 'acmekenji', channel: 'acmeasha', message: { action: 34, isStart: true } },
    { message: { idx: '1/2' } },
    { message: { idx: '2/2' } },
  ]);
  // The instructor's answer says from when to read the stored messages, which is how she gets what
  // was written before she joined.
  const { lastSaveTime } = (heard[0] as { message: { lastSaveTime: number } }).message;
  expect(broker.storedMessages('tovrinlive.acme1320', lastSaveTime, Date.now() + 1)).toMatchObject([
    { action: 42, chatMessage: { message: 'Before you came' } },
  ]);
  expect(records.runningSessions.get(132)?.classicClass?.heard).toMatchObject([
    { message: { action: 1600 } },
  ]);
});
