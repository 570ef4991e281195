import { is } from './checkedBody';
import { refuse } from './failures';
import { membersOf } from './parsed';

/** The part of a list that a query's `limit` and `offset` ask for; all of it without them. */
export function pageOf<Item>(items: Item[], query: { limit?: string; offset?: string }) {
  const limit = Number(query.limit ?? items.length);
  const offset = Number(query.offset ?? 0);
  if (![limit, offset].every((value) => Number.isInteger(value) && value >= 0))
    refuse(400, 'limit and offset must be whole numbers from 0 on.');
  return items.slice(offset, offset + limit);
}

interface Paging {
  /** From 1 on. */
  pageNumber: number;
  pageSize: number;
}

/** How the searches for people name a page. */
export function isPaging(value: unknown): value is Paging {
  const { pageNumber, pageSize } = membersOf(value);
  return is.whole(pageNumber) && is.whole(pageSize) && pageSize > 0;
}
