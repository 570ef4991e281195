/*
 * Tests the activity routes from end to end: progress, the checks on a save, visits, offline
 * downloads, page pictures and access to files. Saves send the same facts twice, in the open and
 * encrypted, so the helpers build both copies from the same arguments. Each test signs in on a
 * client of its own and gets an analyticsId from the details before it saves.
 */
import { createCipheriv } from 'node:crypto';
import { inflateSync } from 'node:zlib';

import { edition } from '../../edition';
import { testClient } from '../../testClient';

const VIDEO = '/api/activity/getVideoActivityDetails/1014/false?secure=true';
const CODE = '/api/activity/getDocumentActivityDetails/1191/false/true';
const QUIZ = '/api/quiz/getQuizForParticipant?quizId=1015&isLearner=true';

/**
 * With automatic padding off, the cipher takes only whole blocks of 16 bytes, so the text is
 * filled up with zero characters. "true+" and a timestamp of 13 digits are 18 characters and
 * become 32. The length is counted in characters, so this holds for ASCII text only. Whole blocks
 * also mean that update returns everything and final has nothing to add.
 */
function encrypted(text: string) {
  const cipher = createCipheriv('aes-128-cbc', edition.KEY, edition.IV).setAutoPadding(false);
  return cipher.update(text.padEnd(16 * Math.ceil(text.length / 16), '\0')).toString('base64');
}

/**
 * Completion is repeated inside analyticsMeta and metaData inside trackingMetadata. A test that
 * wants a mismatch has to change one side after this function has run.
 */
const saveBody = (analyticsId: number, isCompleted: boolean, metaData = '') => ({
  analyticsId,
  metaData,
  isAccessedOnline: true,
  closingActivity: true,
  isXAPI: false,
  lrsConfig: {},
  analyticsMeta: encrypted(`${isCompleted}+${Date.now()}`),
  trackingMetadata: encrypted(metaData),
});

async function signedIn(userName?: string) {
  const client = testClient();
  await client.signIn(userName);
  // Header and body come from the same flag here, so they agree.
  const save = (analyticsId: number, isCompleted: boolean, metaData?: string) =>
    client.post('/api/activity/updateAnalytics', saveBody(analyticsId, isCompleted, metaData), {
      authToken: btoa(String(isCompleted)),
    });
  return { ...client, save };
}

// The steps go from 60 to 80 percent and then off the list. The second incomplete save checks that
// a completed video stays completed.
test('completed activities move their module on, and at last off the to-do list', async () => {
  const { get, save } = await signedIn();
  const pending = async () => (await get('/api/module/getPagedToDoList?searchText=Fire')).body.pendingModules;

  const { analyticsId } = (await get(VIDEO)).body;
  await save(analyticsId, false);
  expect(await pending()).toMatchObject([{ completionPercentage: 60 }]);
  await save(analyticsId, true);
  await save(analyticsId, false);
  expect(await pending()).toMatchObject([{ completionPercentage: 80 }]);
  await save((await get(QUIZ)).body.analyticsId, true);
  expect(await pending()).toEqual([]);
});

test("a save needs its header, encrypted copies that agree, and an id of the user's own", async () => {
  const { get, post, save, signIn } = await signedIn();
  const { analyticsId } = (await get(VIDEO)).body;
  // The unchanged body is accepted first. Each refusal after that differs from it in one detail,
  // which must therefore be the cause.
  const body = saveBody(analyticsId, true, '[1]');
  const statusOf = async (changes: object, headers: Record<string, string> = { authToken: btoa('true') }) =>
    (await post('/api/activity/updateAnalytics', { ...body, ...changes }, headers)).status;
  expect(await statusOf({})).toBe(200);
  expect(await statusOf({}, {})).toBe(400);
  // The header says "false" while the encrypted copy says "true".
  expect(await statusOf({}, { authToken: btoa('false') })).toBe(400);
  // The encrypted copy still holds "[1]".
  expect(await statusOf({ metaData: '[2]' })).toBe(400);
  expect(await statusOf({ closingActivity: undefined })).toBe(400);
  await signIn('mateo');
  expect((await save(analyticsId, true)).status).toBe(400);
});

// Fetching the details begins a visit. Both "[1]" and "[2]" belong to the first one, so only "[2]"
// remains. The fetch in between begins a second visit, which is why "[3]" is added instead of
// replacing it.
test('the next details bring the last save of each visit', async () => {
  const { get, save } = await signedIn();
  const { analyticsId } = (await get(CODE)).body;
  await save(analyticsId, false, '[1]');
  await save(analyticsId, false, '[2]');
  expect((await get(CODE)).body).toMatchObject({ usageAnalytics: ['[2]'], isComplete: false });
  await save(analyticsId, true, '[3]');
  expect((await get(CODE)).body).toMatchObject({ usageAnalytics: ['[2]', '[3]'], isComplete: true });
});

test('a download for offline use opens nothing', async () => {
  const { get } = await signedIn();
  const row = async () => (await get('/api/activity/getActivitiesUnderModuleForLearner/119')).body[0];
  await get(CODE, { headers: { 'For-Offline-Use': 'true' } });
  expect(await row()).toMatchObject({ isInProgress: false });
  // The same request without the header does open the activity, which shows that the header made
  // the difference above.
  await get(CODE);
  expect(await row()).toMatchObject({ isInProgress: true });
});

test('a page is a picture of the size that its details name', async () => {
  const { get, sandbox } = await signedIn();
  const { convertedPagesInfo } = (await get(CODE.replace('1191', '1412'))).body;
  const { pageUrl, pageSize } = convertedPagesInfo[1];
  const png = Buffer.from(await (await sandbox.app.request(pageUrl)).arrayBuffer());
  expect(pageSize).toEqual({ width: 1000, height: 5000 });
  // A PNG starts with 8 bytes of signature, then 4 of length and 4 of chunk type. The width
  // follows at byte 16 and the height at 20, both big-endian.
  expect({ width: png.readUInt32BE(16), height: png.readUInt32BE(20) }).toEqual(pageSize);
  // Each row holds a filter byte and 1000 pixels of 3 bytes, so 3001 bytes. Adding 4 skips the
  // chunk's type, and the data has to sit in a single IDAT chunk for this to work.
  expect(inflateSync(png.subarray(png.indexOf('IDAT') + 4)).length).toBe(3001 * 5000);
});

// The rows with a moduleId in the query check that it is looked at: 108 is accepted for activity
// 1082, while the word "undefined" is refused for 1011, which opens without a query.
test.each([
  ['asha', 'activity/getDocumentActivityDetails/1011/false/true', 200],
  ['asha', 'activity/getDocumentActivityDetails/1014/false/true', 400],
  ['asha', 'activity/getDocumentActivityDetails/1082/false/true?isHostedModule=false&moduleId=108', 200],
  [
    'asha',
    'activity/getDocumentActivityDetails/1011/false/true?isHostedModule=false&moduleId=undefined',
    400,
  ],
  ['asha', 'activity/getDocumentActivityDetails/1242/false/true?isHostedModule=false&moduleId=124', 400],
  ['asha', 'activity/downloadActivity/1211/acme/1001', 200],
  ['asha', 'activity/downloadActivity/1411/acme/1001', 404],
  ['asha', 'activity/getActivityById/9/false', 404],
  ['mateo', 'activity/getActivityById/1012/false', 403],
  ['asha', 'activity/downloadActivity/1011/acme/1001?isHostedModule=false&moduleId=101', 200],
  ['asha', 'activity/downloadActivity/1011/acme/1002', 403],
  ['nobody', 'activity/downloadActivity/1011/acme/1001', 401],
  ['nobody', 'buzz/downloadAttachment/1/acme/1001', 200],
  ['nobody', 'fileattachment/downloadAttachment/1/other/1001', 403],
  ['nobody', 'fileattachment/downloadAttachment/9/acme/1001', 404],
])('%s asks for %s: %i', async (userName, path, status) => {
  // "nobody" gets a client without a session, so its rows show which downloads need a sign-in.
  const { get } = userName === 'nobody' ? testClient() : await signedIn(userName);
  expect((await get(`/api/${path}`)).status).toBe(status);
});
