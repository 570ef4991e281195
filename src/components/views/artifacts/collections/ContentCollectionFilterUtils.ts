import { countSelected, selectedOptions } from '@/components/filters/filterSelection';
import { holdsText } from '@/core/base/holdsText';
import { CONTENT_COLLECTION_SORT_KEYS as Keys } from '@/models/codes/sortKeys';
import type { ContentCollection } from '@/models/collection/ContentCollection';
import type { CollectionFilter, CollectionOrder } from '@/models/collection/ContentCollectionApi';

export type CollectionCategory = CollectionFilter & { key: string; fieldName: string };

const SORT_OPTIONS: readonly { key: string; display: string; sent: CollectionOrder }[] = [
  { key: Keys.A_TO_Z, display: 'A to Z', sent: { orderBy: 'alphabetical', orderByType: 'asc' } },
  { key: Keys.Z_TO_A, display: 'Z to A', sent: { orderBy: 'alphabetical', orderByType: 'desc' } },
  { key: Keys.RECENTLY_ADDED, display: 'Recency', sent: { orderBy: 'recency', orderByType: 'desc' } },
  { key: Keys.TRENDING, display: 'Trending', sent: { orderBy: 'trending', orderByType: 'desc' } },
];

export const ContentCollectionFilterUtils = {
  getSortOptions: () => SORT_OPTIONS,

  toCategory: (filter: CollectionFilter): CollectionCategory => ({
    ...filter,
    key: filter.label,
    fieldName: filter.label,
  }),

  /** What the server is sent of the sheet's categories. */
  getFilteredCollections: (categories: readonly CollectionCategory[]) => ({
    collectionFilters: categories
      .map((category): CollectionFilter => ({
        id: category.id,
        label: '',
        options: selectedOptions(category),
      }))
      .filter(({ options }) => options.length > 0),
    filterCount: countSelected(categories),
  }),

  matching: (collections: readonly ContentCollection[], searchText: string) =>
    collections.filter(({ name }) => holdsText(name, searchText)),
};
