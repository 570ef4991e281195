import { status, stubServer } from '@test/server';
import { signIn } from '@test/signIn';

import { ApplicationSettingIds as Ids } from '@/core/tables/applicationSettingIds';

import { kindAfterPress } from './ContentKindFilterButtons';
import { getExploreDataStatus } from './exploreStatus';
import { filledAfter, growthPercentage, taggedLevel } from './growthLadder';

const { signal } = new AbortController();

test.each([
  // current, initial, percentage: the filled ways after the levels 1 to 4, and the level with the tag
  [5, 3, 0, '0 0 100 100', 4],
  [5, 5, 0, '0 0 0 0', undefined],
  [2, 2, 35, '0 35 0 0', 2],
  [2, 1, 1, '100 1 0 0', undefined],
])('from level %2$i to %1$i and %3$i%% further', (current, initial, percentage, ways, tagged) => {
  const progress = {
    currentProficiencyLevel: current,
    initialProficiencyLevel: initial,
    progressPercentage: percentage,
  };
  const shown = growthPercentage(progress);
  expect([1, 2, 3, 4].map((level) => filledAfter(level, progress, shown)).join(' ')).toBe(ways);
  expect(taggedLevel(progress, shown)).toBe(tagged);
});

test('the first press chooses a kind, each further one changes it', () => {
  expect(kindAfterPress(undefined, 'artefacts')).toBe('artefacts');
  expect(kindAfterPress('artefacts', 'artefacts')).toBe('modules');
});

test('the search service names the kinds that a skill lacks', async () => {
  signIn({ settings: { [Ids.NLP_SEARCH_CONFIGURATION]: { searchConfiguration: { provider: 'pazijex' } } } });
  const options = [
    { value: 'module', count: 0 },
    { value: 'artifact', count: 3 },
  ];
  const sent = stubServer({
    'learning-items': () => ({ hits: [], filters: [{ fieldName: 'type', options }] }),
  });
  expect(await getExploreDataStatus(17, signal)).toEqual({ modules: false, artefacts: true });
  expect(JSON.parse(sent[0]!.body!)).toMatchObject({ filters: [{ options: [{ value: 'cs-17' }] }] });
});

test('without it, both searches are asked, and one failure is a failure', async () => {
  signIn();
  const answers = {
    'artifacts/search': () => ({ results: [] }),
    nlpsearch: () => ({ results: [{ moduleId: 1 }] }),
  };
  stubServer(answers);
  expect(await getExploreDataStatus(17, signal)).toEqual({ modules: true, artefacts: false });
  stubServer({ ...answers, nlpsearch: () => status(500) });
  await expect(getExploreDataStatus(17, signal)).rejects.toThrow();
});
