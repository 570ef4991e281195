import { canSearchArtifacts } from './canSearchArtifacts';
import { initialSearchState, type SearchAction, SearchLoadingState, searchReducer } from './searchReducer';

const after = (...actions: SearchAction[]) => actions.reduce(searchReducer, initialSearchState({}));
const search = (payload: string): SearchAction => ({ type: 'search', payload });
const stored = (...payload: string[]): SearchAction => ({ type: 'updateInitialSearchInputs', payload });

test.each([
  [
    'a new spelling takes the place of the old',
    [stored('tax', 'sales'), search('Sales ')],
    ['Sales ', 'tax'],
  ],
  ['a longer text is another search', [stored('sales basics'), search('sales')], ['sales', 'sales basics']],
  ['the ten newest stay', [...'abcdefghijk'].map(search), [...'kjihgfedcb']],
  [
    'what was searched before the read comes first',
    [search('Tax'), stored('sales', 'tax')],
    ['Tax', 'sales'],
  ],
])('recent searches: %s', (_rule, actions, expected) => {
  expect(after(...actions).allStoredRecentSearchInputs).toEqual(expected);
});

test('typing narrows the recent searches that show, unless none would be left', () => {
  const typing = (payload: string) => after(stored('Sales', 'tax'), { type: 'onChangeText', payload });
  expect(typing(' sal').storedRecentSearchInputs).toEqual(['Sales']);
  expect(typing(' sal').allStoredRecentSearchInputs).toHaveLength(2);
  expect(typing('zebra').storedRecentSearchInputs).toHaveLength(2);
});

test('removing the last recent search leads back to the waiting view', () => {
  const state = after(
    stored('tax'),
    { type: 'onFocusSearchInput' },
    { type: 'removeSearchInput', payload: 'tax' },
  );
  expect(state.loadingState).toBe(SearchLoadingState.WAITING_FOR_SEARCH);
});

test('emptying the field leads back to the waiting view', () => {
  const state = after({ type: 'onChangeText', payload: 'tax' }, { type: 'onChangeText', payload: '' });
  expect(state.loadingState).toBe(SearchLoadingState.WAITING_FOR_SEARCH);
});

test('only a qualifier of the module search hides the artifacts', () => {
  const texts = ['skill:sales', 'old type:live', 'tag:sales', 'upskill:now', 'skill :x'];
  expect(texts.map(canSearchArtifacts)).toEqual([false, false, true, true, true]);
});
