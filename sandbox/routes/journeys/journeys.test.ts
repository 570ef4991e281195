/*
 * Drives the journey endpoints of the sandbox through the test client, from listing and searching
 * to joining, enrolling, evaluations, certificates and refusals. Most tests call signedIn, which
 * signs a learner in and hands back short request helpers. State is then changed either by a
 * request or directly through orders, and read back with a further request, so a test sees what
 * the learner would see. The journey numbers matter: 51 is finished, 52 has fixed steps, 54 can be
 * joined, 55 has evaluations and 56 is adaptive.
 */
import { testClient } from '../../testClient';

const LEARNING = '/svc/skill-learning/api';
const PUSH = `${LEARNING}/journey/pushEvaluationsToLearners`;
/**
 * The server insists that skillFilterValue and durationFilterValue are lists, so even a search
 * without filters has to send them empty.
 */
const NO_FILTER = { skillFilterValue: [], durationFilterValue: [], tagFilterValue: [] };

type Item = Record<string, unknown>;

/**
 * The helpers give back the parsed body and drop the status. A test that needs the status calls
 * post itself.
 */
async function signedIn(userName = 'asha') {
  const { sandbox, get, post, signIn } = testClient();
  const { authenticatedUser } = await signIn(userName);
  const { userId } = authenticatedUser;
  const read = async (path: string) => (await get(path)).body;
  return {
    orders: sandbox.orders,
    read,
    post,
    own: async () => (await read(`${LEARNING}/journeys`)) as Item[],
    open: (id: number) => read(`${LEARNING}/journeys/${id}/learningItems`),
    search: async (query: string, body: object = NO_FILTER) =>
      (await post(`${LEARNING}/journey/search?${query}`, body)).body,
    join: async (journeyId: number) =>
      (
        await post('/api/myJourney/assignJourneyToUsers', {
          userIds: [String(userId)],
          dbpointer: 'acme',
          journeyId,
          isUserTobeNotified: true,
          enrollmentType: 2,
          logoIdentifier: '',
        })
      ).body,
    // This path begins with two slashes, while the table of refusals at the end asks for the same
    // path with one, so both spellings are requested.
    leave: async (journeyId: number) =>
      (await post('//api/myJourney/unAssignJourneyToUser', { journeyId, userIdsToRemove: [userId] })).body,
    enrol: async (moduleId: number) =>
      (
        await post('/api/module/pushModulesToLearner', {
          moduleId,
          userIds: [userId],
          isJourneyMode: true,
          assignUserToSkillIfNotMapped: true,
          enrollmentType: 1,
        })
      ).body,
  };
}

const namesOf = ({ searchResults }: { searchResults: Item[] }) =>
  searchResults.map(({ journeyName }) => journeyName);

test('the open journeys come in pages of ten, each once', async () => {
  const { search } = await signedIn();
  const pages = await Promise.all(
    [0, 10, 20].map((offset) => search(`offset=${offset}&limit=10&sortBy=publishedDate&order=desc`)),
  );
  // totalCount tells the number of all matches, whatever the page: 10 + 10 + 5 rows make up the
  // 25.
  expect(pages.map(({ totalCount, searchResults }) => [totalCount, searchResults.length])).toEqual([
    [25, 10],
    [25, 10],
    [25, 5],
  ]);
  // The pages hold 25 rows together, so 25 different names mean that no row came twice.
  expect(new Set(pages.flatMap(namesOf)).size).toBe(25);
});

// The count is that of all matches, not of the rows on the page: it can be 25 although limit is
// 10.
test.each<[query: string, filter: object, first: string, count: number]>([
  ['sortBy=duration&order=desc', {}, 'A Year on the Road', 25],
  ['sortBy=name&order=asc', {}, 'A Year on the Road', 25],
  ['sortBy=name&order=desc', {}, 'Voices from the Field', 25],
  ['sortBy=name&order=asc&searchString=safety%20ref', {}, 'Safety Refresher', 1],
  ['sortBy=name&order=asc', { durationFilterValue: [3] }, 'A Year on the Road', 6],
  [
    'sortBy=duration&order=asc',
    { skillFilterValue: [17, 18], durationFilterValue: [3] },
    'Electrical Safety',
    4,
  ],
  ['sortBy=name&order=asc', { tagFilterValue: [5] }, 'Feedback That Lands', 3],
])('a search with %s and %j begins with "%s"', async (query, filter, first, count) => {
  const { search } = await signedIn();
  // The row's filter is laid over the empty ones, so a row names just the filter that it tests and
  // the required lists are still sent.
  const answer = await search(`offset=0&limit=10&${query}`, { ...NO_FILTER, ...filter });
  expect(answer.totalCount).toBe(count);
  expect(namesOf(answer)[0]).toContain(first);
});

test('who joins a journey has it at once, and may leave it but no assigned one', async () => {
  const { join, leave, own, open } = await signedIn('tara');
  // An enrollmentType of 0 marks a journey that can be opened but is not joined. After joining it
  // is 2, the value that join sends.
  expect([await own(), (await open(54)).enrollmentType]).toEqual([[], 0]);
  // The second request for 54 fails because she already has it. Journey 52 is refused although her
  // own list was empty, so joining depends on the journey too.
  expect([await join(54), await join(54), await join(52)]).toEqual([true, false, false]);
  expect(await own()).toMatchObject([{ journeyId: 54, status: 3, enrollmentType: 2 }]);
  expect([await leave(54), await leave(54), await own()]).toEqual([true, false, []]);
  // Asha did not join 52 herself, and leaving is refused with false in the body.
  expect(await (await signedIn('asha')).leave(52)).toBe(false);
});

test('what a learner does in a module counts in its journeys', async () => {
  const { orders, open, enrol } = await signedIn();
  // toMatchObject compares the length of arrays, so the two empty objects still require exactly
  // four modules in this order.
  expect(await open(52)).toMatchObject({
    completedPercentage: 0,
    modules: [{ id: 121 }, { id: 118 }, {}, {}],
  });
  // These two activities finish module 121, the first step, which takes the journey from 0 to 20
  // percent. Enrolling in 118 then assigns it without completing it or adding to the percentage.
  orders.completeActivities([1211, 1212]);
  expect(await enrol(118)).toBe(true);
  expect(await open(52)).toMatchObject({
    completedPercentage: 20,
    modules: [{ isComplete: true }, { isAssigned: true, isComplete: false }, {}, {}],
  });
  orders.changeModule(123, { refusal: 'Not for field officers.' });
  expect(await enrol(123)).toBe(false);
});

test('an evaluation is assigned before it is answered, and is done when everybody has answered', async () => {
  const { open, post } = await signedIn();
  const { evaluations, journeyUserMeta } = await open(55);
  const [review, survey] = evaluations;
  expect(JSON.parse(review.userCompletion)).toMatchObject({ selfCompletedCount: 1, peerCompletedCount: 0 });
  // The learner's own part of the review is done but no peer has answered, so it is not complete.
  // The survey has null here because nobody has assigned it yet.
  expect([review.isCompleted, survey.userCompletion]).toEqual([false, null]);

  const { evaluationId, evaluationRunId, evaluationType, launchDay, mandatoryId } = survey;
  const body = {
    ...{ evaluationId, evaluationRunId, evaluationType, launchDay, mandatoryId, journeyUserMeta },
    ...{ journeyId: 55, isassigned: false, userCompletion: JSON.stringify(survey.userCompletion) },
  };
  // userCompletion must be JSON text. The bare null is refused with 400, while the text "null"
  // that JSON.stringify makes of it is accepted by the next request.
  expect((await post(PUSH, { ...body, userCompletion: survey.userCompletion })).status).toBe(400);
  const run = (await post(PUSH, body)).body;
  // The answer is filed under the run number that the push gave back, so the push has to come
  // first.
  await post('/svc/evaluations/api/evaluation/submitResponse', {
    evaluationId,
    evaluationRunId: run.evaluationRunId,
  });
  expect((await open(55)).evaluations[1]).toMatchObject({ isCompleted: true });
});

test('a finished journey has its certificate, and a survey until that is answered', async () => {
  const { open, post } = await signedIn();
  const certificate = async (courseId: number) =>
    (await post('/api/admin/generateCertificateForUser?certificateType=3', { courseId })).status;
  expect([await certificate(51), await certificate(52)]).toEqual([200, 403]);

  const answered = async () => JSON.parse((await open(51)).journeyUserMeta).webhookResponse;
  expect(await answered()).toBe('');
  // userSurveyUrl is a full address, but the test client takes paths, so only its pathname is
  // used.
  await post(new URL((await open(51)).userSurveyUrl).pathname, { use: 'high' });
  expect(await answered()).toContain('high');
});

test('an adaptive journey begins with seven items, and takes up whatever is added', async () => {
  const { open, read, enrol } = await signedIn();
  expect((await open(56)).learningItems).toHaveLength(7);
  await enrol(130);
  // Index 7 is the eighth item, directly after the seven that were there before. Its id is text,
  // although enrol sends a number.
  expect((await open(56)).learningItems[7]).toMatchObject({ id: '130' });

  const next = await read(`${LEARNING}/journeys/56/nextLearning?skillId=16`);
  const known = [
    ...next.modules.map(({ moduleId }: Item) => String(moduleId)),
    ...next.artifacts.map(({ id }: Item) => id),
  ];
  // Each id in the two lists must have its module or artifact in the same answer, and none may be
  // left over. Module ids are turned into text first, and both sides are sorted because their
  // order does not matter.
  expect([...next.mandatoryLearning, ...next.recommendations].map(({ id }) => id).sort()).toEqual(
    known.sort(),
  );
});

// The rows break one rule each, except the scorecards, which must be found despite the doubled
// slash. Journey 56 has no fixed steps and 52 is not adaptive, a page must have the limit 10, and
// a searchString that is sent must not be empty.
test.each<[path: string, status: number, body?: object]>([
  [`${LEARNING}/journeys/standard/56/sequence`, 400],
  [`${LEARNING}/journeys/52/nextSkills`, 400],
  [`${LEARNING}/journeys/56/skillprogress?skillId=19`, 403],
  [`${LEARNING}/journey/search?offset=0&limit=25&sortBy=name&order=asc`, 400, NO_FILTER],
  [`${LEARNING}/journey/search?offset=0&limit=10&sortBy=1&order=asc`, 400, NO_FILTER],
  [`${LEARNING}/journey/search?offset=0&limit=10&sortBy=name&order=asc&searchString=`, 400, NO_FILTER],
  [
    `${LEARNING}/journey/search?offset=0&limit=10&sortBy=name&order=asc`,
    400,
    { durationFilterValue: ['>30 days'] },
  ],
  ['/svc/fle//scorecards?entityType=1&entityId=51', 200],
  ['/api/myJourney/unAssignJourneyToUser', 403, { journeyId: 54, userIdsToRemove: [1002] }],
])('%s is answered with %i', async (...[path, status, body]) => {
  const { get, post, signIn } = testClient();
  await signIn();
  // A row with a body is posted and a row without one is fetched.
  expect((await (body ? post(path, body) : get(path))).status).toBe(status);
});
