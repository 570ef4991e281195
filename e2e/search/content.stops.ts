import type { Stop } from '../stops/Stop';

const list = {
  arrange: ({ orders }) => orders.switchSearch('service'),
  route: 'SearchView',
  params: { searchText: 'water' },
} satisfies Partial<Stop>;

export const stops: Stop[] = [
  { name: 'hits of the search service', ...list, shows: ['content-name', 'moduleSelected'] },
  {
    name: 'nothing found, on a screen of its own',
    route: 'LearningContentListView',
    params: { searchText: 'zzzz' },
    shows: ['Please try searching with another word'],
  },
  { name: 'facets', ...list, steps: [{ press: 'Filter' }], shows: ['Apply'] },
  {
    name: 'feedback',
    ...list,
    steps: [
      { press: 'Please share your feedback for the New Search' },
      { press: 'thumbs-up-button' },
      { type: 'Found the course at once.', into: 'Please share your feedback for the New Search' },
    ],
    shows: ['Is the new search helpful for you?'],
  },
];
