/*
 * Checks the artifact and content collection routes as a signed-in learner would call them. Each
 * test begins with a new client and a sign-in, after which requests and direct looks at
 * `client.sandbox.records` act on the same sandbox. The shared request parts are valid as they
 * stand, so a refusal test spoils one of them and a search test changes just what it is about.
 */
import { getDeepLinkParamsFromUrl } from '@/models/links/getDeepLinkParamsFromUrl';

import { articleOf } from '../../artifacts/articleOf';
import { testClient } from '../../testClient';

const API = '/api/artifacts';
const ARTICLE = `${API}/artifact-5`;
/**
 * The empty clientSkillId is accepted, while the text "undefined" in its place is refused.
 */
const VIEW = '?view=true&viewSource=search&clientSkillId=';
const LINK = `${API}/getSharableLinkForArtifact/?artifactId=artifact-12&artifactType=article&artifactName=`;
const COLLECTIONS = '/svc/content-collection/v1/content-collections';
const SEARCH = `${COLLECTIONS}/learner-search`;

const review = { artifactId: 'artifact-5', rating: 4, comments: '' };
const search = {
  searchText: '',
  offset: 0,
  fetchCount: 12,
  orderBy: 'recency',
  orderByType: 'desc',
  filters: [],
};
/**
 * A filter entry as the search accepts it: the label is empty and the option sent is ticked.
 */
const ticked = (id: number, value: unknown) => ({ id, label: '', options: [{ value, isSelected: true }] });

let client: ReturnType<typeof testClient>;

const read = async (path: string) => (await client.get(path)).body;

beforeEach(async () => {
  client = testClient();
  await client.signIn();
});

test('every article and podcast has its text', () => {
  const { artifacts } = client.sandbox.records;
  // Comparing with an empty list makes a failure show which artifacts lack a text.
  expect(artifacts.filter((artifact) => artifact.type !== 'video' && !articleOf(artifact))).toEqual([]);
});

test('opening assigns an artifact, tracking keeps one record, and a review completes it', async () => {
  expect(await read(ARTICLE + VIEW)).toMatchObject({ isEnrolled: true, isCompleted: false });
  // An analyticsId of 0 asks for a new record. The next call sends back the id it got, so 65
  // seconds replace the 10 instead of adding a second record.
  const { analyticsId } = await read(`${ARTICLE}/track?analyticsId=0&timeSpent=10`);
  await client.post(`${API}/addreviews`, review);

  expect(await read(`${ARTICLE}/track?analyticsId=${analyticsId}&timeSpent=65`)).toEqual({
    analyticsId,
    isComplete: true,
  });
  expect(client.sandbox.records.artifactUsages).toMatchObject([{ timeSpent: 65 }]);
  expect(await read(`${ARTICLE}/reviews?skip=0&limit=10`)).toMatchObject({
    totalCount: 1,
    averageOfRating: 4,
  });
  // The record belongs to artifact-5, so the same id under artifact-6 finds nothing.
  expect((await client.get(`${API}/artifact-6/track?analyticsId=${analyticsId}&timeSpent=70`)).status).toBe(
    404,
  );
});

test('reviews come in pages, each with the figures of all', async () => {
  // Of twelve reviews, skipping ten leaves two, yet the count and the average still cover all
  // twelve.
  const page = await read(`${API}/artifact-1/reviews?skip=10&limit=10`);
  expect([page.results.length, page.totalCount, page.averageOfRating]).toEqual([2, 12, 4.5]);
});

test("the app reads an artifact's link", async () => {
  const link = await read(`${LINK}Three%20Points%20of%20Contact`);
  // The app's own reader must understand the link, in which the artifact's id travels as moduleId.
  expect(getDeepLinkParamsFromUrl(link)).toMatchObject({ moduleId: 'artifact-12' });
});

// The last column is a word the refusal must contain, so that a row can't pass by failing for some
// other reason. A row without a body is sent as a GET.
test.each([
  [`${ARTICLE}?view=true&viewSource=undefined&clientSkillId=`, undefined, 'viewSource'],
  [`${ARTICLE}?view=true&viewSource=link&clientSkillId=undefined`, undefined, 'clientSkillId'],
  [`${ARTICLE}/track?analyticsId=0&timeSpent=9`, undefined, 'timeSpent'],
  [`${ARTICLE}/similar?skip=0`, undefined, 'limit'],
  [`${LINK}Three`, undefined, 'artifactName'],
  [`${API}/addreviews`, { ...review, rating: 0 }, 'rating'],
  [`${API}/addreviews`, { ...review, comments: undefined }, 'comments'],
  [SEARCH, { ...search, filters: undefined }, 'filters'],
  [SEARCH, { ...search, orderBy: 'asc' }, 'orderBy'],
  [SEARCH, { ...search, filters: [{ ...ticked(1, 2), label: 'Status' }] }, 'label'],
  [SEARCH, { ...search, filters: [ticked(3, 4000)] }, 'options'],
])('%s refuses %j', async (path, body, fault) => {
  const answer = await (body ? client.post(path, body) : client.get(path));
  expect(answer).toMatchObject({ status: 400, body: { message: expect.stringContaining(fault) } });
});

// Offset 28 leaves collections 29 and 30, and 28 + 12 runs past the end, so there is no next page.
// Filters must all hold: the status alone finds 5, and adding a skill leaves nothing.
test.each([
  [{ fetchCount: 2 }, [1, 2], true],
  [{ offset: 28 }, [29, 30], false],
  [{ fetchCount: 1, orderBy: 'alphabetical' }, [30], true],
  [{ searchText: 'rainy' }, [6], false],
  [{ filters: [ticked(1, 2)] }, [5], false],
  [{ filters: [ticked(1, 2), ticked(2, 18)] }, [], false],
])('the collections for %j are %j', async (changes, ids, hasNextPage) => {
  const { body } = await client.post(SEARCH, { ...search, ...changes });
  expect(body).toMatchObject({ items: ids.map((id) => ({ id })), hasNextPage });
});

test("a collection's items carry the learner's state, and a withdrawn module stays among them", async () => {
  // Withdrawn before the read, module 102 must keep its place and be marked as unpublished.
  client.sandbox.orders.withdrawModule(102);
  expect((await read(`${COLLECTIONS}/1/learner`)).learningItems).toMatchObject([
    { id: 111, completionStatus: 2 },
    { id: 102, isPublished: false },
    {
      id: 112,
      isEnrolled: true,
      dueDate: expect.any(String),
      metaData: expect.stringContaining('"isDueLockNeeded":true'),
    },
    { learningHours: 45 },
    { learningHours: 90 },
    { id: 105 },
    { id: 136, isRestricted: true },
    { id: 'artifact-4', entityType: 2, learningHours: 180 },
    { id: 'artifact-3', completionStatus: 1 },
  ]);
});
