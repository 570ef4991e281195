/*
 * Checks the classic searches, the search service and the recommendations against the seeded
 * catalogue. The expected ids and counts are those of that catalogue, so changing the seed means
 * changing them here. Tests that need more entries multiply the catalogue first. The requests are
 * built by spreading small changes over complete, valid bodies, so a refusal can be put down to
 * the one thing changed.
 */
import { testClient } from '../../testClient';

const NLP = '/api/module/nlpsearch';
const ARTIFACTS = '/api/artifacts/search';
const SERVICE = '/svc/search-service/v1/search';
const ITEMS = `${SERVICE}/learning-items`;
const BASED_ON = '/api/learner/getRecommendationBasedOn';

const classic = { stringParameter: '', pageSize: 14, skipCount: 0, filters: [] };
const items = {
  term: '',
  size: 20,
  skip: 0,
  sortBy: 'relevance',
  sortDirection: 'asc',
  includeFacets: true,
  filters: [],
  additionalSearchFilters: [],
};
/**
 * The userActionsJson must match to the letter, though with its single quotes it isn't valid JSON.
 */
const feedback = { isHelpful: true, comments: 'Quick.', userActionsJson: "{action:'feedback'}" };

/**
 * An option carries the label and count that the classic routes ask for and the isSelected that
 * the service accepts. Without values the options are empty, which a case below expects to be
 * refused.
 */
const ticked = (fieldName: string, ...values: unknown[]) => ({
  fieldName,
  options: values.map((value) => ({ value, label: 'As shown (1)', count: 1, isSelected: true })),
});

/**
 * Classic module answers carry a moduleId, while the service's hits and the artefacts carry an id.
 */
const idsOf = (records: { moduleId?: number; id?: unknown }[]) =>
  records.map((each) => each.moduleId ?? each.id);

/**
 * Turns a facet's options into an object from value to count, such as { Udemy: 1 }. A facet that
 * isn't in the answer gives an empty object.
 */
function countsOf(
  facets: { fieldName: string; options: { value: string; count: number }[] }[],
  name: string,
) {
  const { options = [] } = facets.find(({ fieldName }) => fieldName === name) ?? {};
  return Object.fromEntries(options.map(({ value, count }) => [value, count]));
}

let client: ReturnType<typeof testClient>;

// Tests multiply the catalogue and note searches, so each one begins with a client of its own.
beforeEach(async () => {
  client = testClient();
  await client.signIn();
});

// The cases show that upper and lower case are alike, that all words have to match (zebra empties
// the result) and that prefixes such as tag: and partner: search one field. A text of signs alone
// finds nothing.
test.each([
  ['PHISH', [115]],
  ['ladders', [108]],
  ['heat pump', [130, 136]],
  ['vehicule', [107]],
  ['tag:rainy-season', [107, 129, 133, 135]],
  ['skill:Working Safely type:classroom', [105, 110]],
  ['complaints partner:Udemy', [113]],
  ['phishing zebra', []],
  ['&', []],
])('"%s" finds %j', async (stringParameter, ids) => {
  // The equality covers the order of the hits too, and so their ranking.
  expect(idsOf((await client.post(NLP, { ...classic, stringParameter })).body.results)).toEqual(ids);
});

test('pages follow each other, and a hit names the activity that it was found by', async () => {
  client.sandbox.orders.multiplyCatalogue(800);
  const ask = async (changes: object) => (await client.post(NLP, { ...classic, ...changes })).body;
  // Of 20 matches the first page takes 14, which leaves 6 for the second. The total stays 20 on
  // both.
  const second = await ask({ stringParameter: 'phishing', skipCount: 14 });
  expect([second.results.length, second.totalRecordsCount]).toEqual([6, 20]);
  expect((await ask({ stringParameter: 'harness' })).results[0].matchedActivityName).toBe('Harness Checks');
});

test('a tick narrows the other facets, but not its own', async () => {
  // A page size of 0 brings no results, but still the total and the facets.
  const { body } = await client.post(NLP, { ...classic, pageSize: 0, filters: [ticked('SKILL_ID', 13, 18)] });
  expect([body.results, body.totalRecordsCount]).toEqual([[], 8]);
  // Partners are counted within the ticked skills, and 7 + 1 gives the total of 8. Skill 11 wasn't
  // ticked and is still counted, because a facet's own ticks don't narrow it.
  expect(countsOf(body.facets, 'PARTNER_NAME')).toEqual({ 'Acme Academy': 7, Udemy: 1 });
  expect(countsOf(body.facets, 'SKILL_ID')).toMatchObject({ 11: 6, 13: 5 });
});

test('the service counts both kinds whichever is chosen, and finds an aggregator by its number', async () => {
  const { body } = await client.post(ITEMS, { ...items, filters: [ticked('type', 'artifact')] });
  // The total follows the tick for artefacts, while the type facet goes on counting the modules.
  expect([body.total, countsOf(body.filters, 'type')]).toEqual([20, { module: 41, artifact: 20 }]);

  const additionalSearchFilters = [{ field: 'aggregator_id', value: '100', type: 'exact' }];
  expect(idsOf((await client.post(ITEMS, { ...items, additionalSearchFilters })).body.hits)).toEqual([124]);
});

// Each case names a word that the message must contain, so that a 400 for another reason doesn't
// pass.
test.each([
  [NLP, { ...classic, stringParameter: ' fire' }, 'stringParameter'],
  [NLP, { ...classic, sortType: 'Recency' }, 'sortType'],
  [NLP, { ...classic, filters: [ticked('Skills', 11)] }, 'no facet'],
  [NLP, { ...classic, filters: [ticked('SKILL_ID')] }, 'options'],
  ['/api/module/safesearch', { stringParameter: 'fire', skillId: 11 }, 'skillId'],
  [ARTIFACTS, { ...classic, skipCount: -14 }, 'skipCount'],
  [ITEMS, { ...items, sortBy: 'published_on' }, 'sortDirection'],
  [ITEMS, { ...items, skip: 14 }, 'multiple'],
  [ITEMS, { ...items, filters: [ticked('Tags', 'compliance')] }, 'no facet'],
  [ITEMS, { ...items, additionalSearchFilters: [{}] }, 'additionalSearchFilters'],
  [`${SERVICE}/feedback`, { ...feedback, comments: 'x'.repeat(121) }, 'comments'],
  [`${SERVICE}/autocomplete?term=sa`, undefined, 'term'],
  [`${BASED_ON}UDFForLearner?udfId=undefined`, undefined, 'udfId'],
  [`${BASED_ON}UserSkills?enrollmentType=1,2`, undefined, 'enrollmentType'],
])('%s refuses %j', async (path, body, fault) => {
  // The cases with an undefined body are sent as gets.
  const answer = await (body ? client.post(path, body) : client.get(path));
  expect(answer).toMatchObject({ status: 400, body: { message: expect.stringContaining(fault) } });
});

test('recommendations follow what the learner has searched for and been assessed in', async () => {
  const recommended = async (path: string) => idsOf((await client.get(path)).body.modules);
  const paths = [`${BASED_ON}RecentSearch`, '/api/learner/recommendations/skill-gap'];
  // Nothing has been searched for and no skill assessed yet, so both lists start empty.
  expect(await Promise.all(paths.map(recommended))).toEqual([[], []]);

  await client.post(NLP, { ...classic, stringParameter: 'multimeter' });
  client.sandbox.orders.assessSkills();
  // The recent search must give exactly module 135. The skill gap may bring others besides the
  // three, in whatever order.
  expect(await Promise.all(paths.map(recommended))).toEqual([[135], expect.arrayContaining([118, 135, 140])]);
});

test('a larger catalogue fills the recommendations and the trending list', async () => {
  client.sandbox.orders.multiplyCatalogue(123);
  const { learningItems, modules, artefacts } = (await client.get(`${BASED_ON}UserSkills`)).body;
  // Fifteen of each kind make 30 items, and the runner-up brings each of the two lists to 16.
  expect([learningItems.length, modules.length, artefacts.length]).toEqual([30, 16, 16]);
  expect((await client.get('/api/module/getTrendingModules')).body).toHaveLength(25);
});
