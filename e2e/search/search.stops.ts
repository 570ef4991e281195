import type { Stop } from '../stops/Stop';

const route = 'SearchView';
const FIELD = 'search-field';
const WATER = { route, params: { searchText: 'water' } } as const;
const RECENT = [
  'fire extinguisher',
  'Phishing',
  'tag:Compliance',
  'how to answer a customer who asks for a discount on a service visit',
];

export const stops: Stop[] = [
  {
    name: 'before a search',
    route,
    shows: ['Start exploring by typing in the search bar', 'View All Content'],
  },
  {
    name: 'recent searches',
    route,
    stored: { 'searchHistory-1001-acme': JSON.stringify(RECENT) },
    steps: [{ type: '', into: FIELD }],
    shows: ['Recent Search', 'Phishing'],
  },
  { name: 'modules found', ...WATER, shows: ['Filter'] },
  {
    name: 'their filters',
    ...WATER,
    params: { searchText: 'type:classroom' },
    steps: [{ press: 'Filter' }],
    shows: ['Apply'],
  },
  { name: 'artifacts found', ...WATER, steps: [{ press: 'ArtifactTabItem' }], shows: ['Filter'] },
  { name: 'nothing found', route, params: { searchText: 'zebra' }, shows: ['No matching results'] },
  {
    name: 'the plain search',
    ...WATER,
    arrange: ({ orders }) => orders.switchSearch('plain'),
    shows: ['Filter'],
  },
  {
    name: 'suggestions',
    route,
    arrange: ({ orders }) => orders.switchSearch('service'),
    steps: [{ type: 'sal', into: FIELD }, { wait: 1500 }],
    shows: ['Suggestions', 'View All'],
  },
  { name: "a skill's artifacts", route: 'Gallery', params: { page: 'SearchResults' }, shows: ['Filter'] },
  // A browser without a microphone answers with an error at once, so the card is no proof.
  { name: 'listening', route, steps: [{ press: 'Search by voice' }] },
];
