import { NO_PAGES, type Page, type Pages, withItems, withPage } from './pages';

const paging = { pageSize: 2, keyOf: (item: string) => item };
const page = (letters: string, more: Partial<Page<string>> = {}) => ({ items: [...letters], ...more });
const promising = (letters: string) => page(letters, { hasMore: true });
const read = (pages: Page<string>[]) =>
  pages.reduce<Pages<string>>((sofar, next) => withPage(sofar, next, paging), NO_PAGES);

test.each([
  ['a full page goes on', [page('ab')], 'ab', true],
  ['a short page is the last', [page('ab'), page('c')], 'abc', false],
  ['the total of the first page ends it', [page('ab', { total: 4 }), page('cd')], 'abcd', false],
  ['a thinned page goes on below the total', [page('a', { total: 4 })], 'a', true],
  ['an empty page ends it despite the total', [page('ab', { total: 9 }), page('')], 'ab', false],
  ["the server's word holds", [page('ab', { total: 9, hasMore: false })], 'ab', false],
  ['an item that comes again shows once', [page('ab'), page('bc')], 'abc', true],
  ['a server that ignores the offset is not asked again', [page('ab'), page('ab')], 'ab', false],
  ['pages that add nothing end it, whatever the server says', Array(6).fill(promising('ab')), 'ab', false],
  ['a page that adds something starts their count anew', [...'aaaabbbb'].map(promising), 'ab', true],
])('%s', (_, pages, letters, hasMore) => {
  expect(read(pages)).toMatchObject({ items: [...letters], hasMore });
});

test('after a removal the next page begins one earlier, so that no item is skipped', () => {
  expect(withItems(read([page('ab', { total: 5 })]), ['b'])).toMatchObject({ offset: 1, total: 4 });
});
