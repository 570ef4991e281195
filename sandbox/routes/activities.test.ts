/*
 * Runs the activity routes through a test client: opening details, saving progress and downloading
 * files. Saves need an analyticsId, which only the details give out, so the tests fetch those
 * first.
 */
import { testClient } from '../testClient';

const VIDEO = '/api/activity/getVideoActivityDetails/1014/false?secure=true';
const QUIZ = '/api/quiz/getQuizForParticipant?quizId=1015&isLearner=true';

async function signedIn(userName?: string) {
  const client = testClient();
  await client.signIn(userName);
  // The completion travels in the header as Base64 of "true" or "false", not in the body.
  const save = (analyticsId: number, isCompleted: boolean) =>
    client.post('/api/activity/updateAnalytics', { analyticsId }, { authToken: btoa(String(isCompleted)) });
  return { ...client, save };
}

// The module starts at 60 percent. An incomplete save leaves it there, the completed video makes
// it 80, and a later incomplete save doesn't take that back. The quiz is the last step, after
// which the list is empty.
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

test("a save needs its header and an id of the user's own", async () => {
  const { get, post, save, signIn } = await signedIn();
  const { analyticsId } = (await get(VIDEO)).body;
  expect((await post('/api/activity/updateAnalytics', { analyticsId })).status).toBe(400);
  // The same client now acts for somebody else, so the id that was valid for the first user has to
  // be refused.
  await signIn('mateo');
  expect((await save(analyticsId, true)).status).toBe(400);
});

test.each([
  ['asha', 'activity/getDocumentActivityDetails/1011/false/true', 200],
  ['asha', 'activity/getDocumentActivityDetails/1014/false/true', 400],
  ['asha', 'activity/getActivityById/9/false', 404],
  ['mateo', 'activity/getActivityById/1012/false', 403],
  ['asha', 'activity/downloadActivity/1011/acme/1001?isHostedModule=false&moduleId=101', 200],
  ['asha', 'activity/downloadActivity/1011/acme/1002', 403],
  ['nobody', 'activity/downloadActivity/1011/acme/1001', 401],
  ['nobody', 'buzz/downloadAttachment/1/acme/1001', 200],
  ['nobody', 'fileattachment/downloadAttachment/1/other/1001', 403],
  ['nobody', 'fileattachment/downloadAttachment/9/acme/1001', 404],
])('%s asks for %s: %i', async (userName, path, status) => {
  // "nobody" isn't an account but stands for a client that never signs in, which tells 401 from
  // 403.
  const { get } = userName === 'nobody' ? testClient() : await signedIn(userName);
  expect((await get(`/api/${path}`)).status).toBe(status);
});
