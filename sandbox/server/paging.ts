import { refuse } from './failures';

/** The part of a list that a query's `limit` and `offset` ask for; all of it without them. */
export function pageOf<Item>(items: Item[], query: { limit?: string; offset?: string }) {
  const limit = Number(query.limit ?? items.length);
  const offset = Number(query.offset ?? 0);
  if (![limit, offset].every((value) => Number.isInteger(value) && value >= 0))
    refuse(400, 'limit and offset must be whole numbers from 0 on.');
  return items.slice(offset, offset + limit);
}
