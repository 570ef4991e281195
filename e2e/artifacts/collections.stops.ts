/*
 * Describes the list of collections, its filters and empty result, and one collection with a class
 * inside it. The list stops share a route and key; the detail stops pass a collection id and
 * title. The class stop waits between presses so that the opened item can load before its tab is
 * pressed.
 */
import type { Stop } from '../stops/Stop';

const all = { route: 'MaxedSingleWidgetView', params: { key: 18 } } as const;

export const stops: Stop[] = [
  { name: 'all collections', ...all, shows: ['touchable-container'] },
  { name: 'their filters', ...all, steps: [{ press: 'Filter' }], shows: ['Apply'] },
  {
    name: 'no collection',
    ...all,
    // Infinity makes a repeated search come back empty as well.
    arrange: ({ orders }) =>
      orders.answerWith('learner-search', { items: [], hasNextPage: false }, { times: Infinity }),
    shows: ['Sorry, no results found'],
  },
  {
    name: 'a collection',
    route: 'ContentCollectionDetailView',
    params: { collectionId: 1, title: 'A Service Visit from Start to Finish' },
    shows: ['Info', 'collection-item-112'],
  },
  {
    name: 'a class of a collection',
    route: 'ContentCollectionDetailView',
    params: { collectionId: 1, title: 'A Service Visit from Start to Finish' },
    steps: [{ press: 'collection-item-105' }, { wait: 1000 }, { press: 'BatchesTabView' }],
    shows: ['Learn Now'],
  },
];
