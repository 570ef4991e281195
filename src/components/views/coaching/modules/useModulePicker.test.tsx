import { stubServer } from '@test/server';
import { signIn } from '@test/signIn';
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { useModulePicker } from './useModulePicker';

const LAST = 120;

function pick(isNewSearchEnabled: boolean) {
  signIn();
  const from = (body: string | undefined, key: string) => Number(JSON.parse(body!)[key]);
  const hits = (skip: number) =>
    Array.from({ length: Math.min(51, LAST - skip) }, (_, index) => skip + index + 1);
  const sent = stubServer({
    'learning-items': ({ body }) => ({
      hits: hits(from(body, 'skip')).map((id) => ({ id, type: 'module', name: `Module ${id}` })),
      total: LAST,
      filters: [{ fieldName: 'provider_name', label: 'Provider', options: [{ label: 'Acme', value: 'a' }] }],
    }),
    nlpsearch: ({ body }) => ({
      results: hits(from(body, 'skipCount')).map((moduleId) => ({ moduleId, moduleType: 1 })),
      totalRecordsCount: LAST,
      facets: [{ fieldName: 'SKILL_ID', options: [{ label: 'Selling', value: 14, count: 3 }] }],
    }),
    getAllProviders: () => [],
  });
  const { result } = renderHook(() => useModulePicker(isNewSearchEnabled));
  const bodies = () => sent.flatMap(({ body }) => (body ? [JSON.parse(body)] : []));
  const settle = (count: number) => waitFor(() => expect(result.current.list.items).toHaveLength(count));
  return { result, bodies, settle };
}

test.each([
  [true, 'skip'],
  [false, 'skipCount'],
])('120 hits come in pages of 51, 51 and 18 (search service: %s)', async (isNewSearchEnabled, key) => {
  const { result, bodies, settle } = pick(isNewSearchEnabled);
  await settle(51);
  act(() => result.current.list.loadMore());
  await settle(102);
  act(() => result.current.list.loadMore());
  await settle(120);
  act(() => result.current.list.loadMore());
  expect(bodies().map((body) => body[key])).toEqual([0, 51, 102]);
});

test('the service sorts by itself once a sort is chosen, and the same filter asks again', async () => {
  const { result, bodies, settle } = pick(true);
  await settle(51);
  act(() => result.current.sort('published_on'));
  await settle(51);
  const [{ options, ...provider }] = result.current.offered as [(typeof result.current.offered)[0]];
  const ticked = [{ ...provider, options: options.map((option) => ({ ...option, isSelected: true })) }];
  const confirm = () => {
    act(() => result.current.filterBy(ticked));
    return settle(51);
  };
  await confirm();
  await confirm();
  act(() => result.current.resetFilters());
  await settle(51);

  expect(bodies().map(({ sortBy, sortDirection }) => [sortBy, sortDirection])).toEqual([
    ['relevance', 'asc'],
    ...Array(4).fill(['published_on', undefined]),
  ]);
  expect(
    bodies().map(({ filters }) => filters.map(({ fieldName }: { fieldName: string }) => fieldName)),
  ).toEqual([['type'], ['type'], ['type', 'provider_name'], ['type', 'provider_name'], ['type']]);
});

test('every module search is for self-paced modules', async () => {
  const { result, bodies, settle } = pick(false);
  await settle(51);
  act(() => result.current.resetFilters());
  await settle(51);
  const selfPaced = [{ fieldName: 'MODULE_TYPE', options: [{ value: 'self-paced' }] }];
  expect(bodies().map(({ filters }) => filters)).toEqual([selfPaced, selfPaced]);
});
