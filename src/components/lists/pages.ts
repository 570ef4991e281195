/** Without `total` and `hasMore`, a page that isn't full is the last. */
export interface Page<Item> {
  items: readonly Item[];
  /** The length of the whole list. It is enough if the first page tells it. */
  total?: number;
  /** The server's own word on it, which holds over `total`, until several pages in a row have added nothing. */
  hasMore?: boolean;
}

export interface Paging<Item> {
  pageSize: number;
  /** An item that comes twice, because the list has moved on the server, is shown once. */
  keyOf: (item: Item) => string | number;
}

/** The pages read so far. */
export interface Pages<Item> extends Page<Item> {
  hasMore: boolean;
  /** Where the next page begins on the server. */
  offset: number;
  pageCount: number;
  /** How many of the last pages, in a row, added nothing. */
  fruitlessPages: number;
}

const MOST_FRUITLESS_PAGES = 5;

export const NO_PAGES: Pages<never> = {
  items: [],
  hasMore: false,
  offset: 0,
  pageCount: 0,
  fruitlessPages: 0,
};

export function withPage<Item>(
  pages: Pages<Item>,
  page: Page<Item>,
  { pageSize, keyOf }: Paging<Item>,
): Pages<Item> {
  const known = new Set(pages.items.map(keyOf));
  const added = page.items.filter((item) => !known.has(keyOf(item)) && known.add(keyOf(item)));
  const offset = pages.offset + pageSize;
  const total = page.total ?? pages.total;
  const fruitlessPages = added.length > 0 ? 0 : pages.fruitlessPages + 1;
  // Neither a total that is too high nor a server that ignores the offset may keep us asking for ever.
  const seemsToGoOn =
    total === undefined
      ? page.items.length >= pageSize && added.length > 0
      : page.items.length > 0 && offset < total;

  return {
    items: [...pages.items, ...added],
    total,
    hasMore: (page.hasMore ?? seemsToGoOn) && fruitlessPages < MOST_FRUITLESS_PAGES,
    fruitlessPages,
    offset,
    pageCount: pages.pageCount + 1,
  };
}

export function withItems<Item>(pages: Pages<Item>, items: readonly Item[]): Pages<Item> {
  const growth = items.length - pages.items.length;
  return {
    ...pages,
    items,
    total: pages.total === undefined ? undefined : pages.total + growth,
    // What has left the list has left the server's too: the next page would else skip as many items.
    offset: Math.max(0, pages.offset + Math.min(0, growth)),
  };
}
