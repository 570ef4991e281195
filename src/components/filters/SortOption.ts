import { SORT_ORDER_TYPES, type SortOrder } from '@/models/codes/sortKeys';

export type SortKey = string | number;

export interface SortOption<Key extends SortKey = SortKey> {
  key: Key;
  display: string;
  /** The direction that it starts with. Without one the sort has no direction, and no arrow. */
  order?: SortOrder;
}

/** The sort in force turns round when it is chosen again; another one keeps the direction in force. */
export function orderAfterChoosing(option: SortOption, sortBy?: SortKey, orderBy?: SortOrder) {
  const { ASCENDING, DESCENDING } = SORT_ORDER_TYPES;
  if (!option.order) return undefined;
  if (option.key !== sortBy) return orderBy ?? option.order;
  return orderBy === ASCENDING ? DESCENDING : ASCENDING;
}
