import type { JourneyFilterBody } from '@/components/views/journeys/JourneyApi';
import { SORT_ORDER_TYPES, type SortOrder } from '@/models/codes/sortKeys';

export const PAGE_SIZE = 10;

export const NO_JOURNEY_FILTER: JourneyFilterBody = {
  skillFilterValue: [],
  durationFilterValue: [],
};

interface Asked {
  offset?: number;
  sortBy?: string;
  order?: SortOrder;
  searchText?: string;
}

/** Of the service's search for journeys to join. Unless told otherwise, the newest come first. */
export function searchPath({
  offset = 0,
  sortBy = 'publishedDate',
  order = SORT_ORDER_TYPES.DESCENDING,
  searchText,
}: Asked = {}) {
  const query = `offset=${offset}&limit=${PAGE_SIZE}&sortBy=${sortBy}&order=${order}`;
  const search = searchText ? `&searchString=${encodeURIComponent(searchText)}` : '';
  return `api/journey/search?${query}${search}`;
}
