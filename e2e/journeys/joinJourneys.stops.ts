import type { Stop } from '../stops/Stop';

const CATALOGUE = { route: 'SelfEnrolableJourneysListView' } as const;

export const stops: Stop[] = [
  { name: 'journeys to join', ...CATALOGUE, shows: ['Sell More Service Plans', 'Enroll Now'] },
  {
    name: 'joining',
    ...CATALOGUE,
    arrange({ orders }) {
      orders.closeJourneys();
      orders.changeJourney(61, {
        isOpen: true,
        journeyName: 'Verkaufsgesprächsvorbereitung im Außendienst',
      });
    },
    steps: [{ press: 'Enroll Now' }],
    shows: ['Cancel'],
  },
  { name: 'filter', ...CATALOGUE, steps: [{ press: 'Filter' }], shows: ['Working Safely'] },
  { name: 'sort', ...CATALOGUE, steps: [{ press: 'Sort' }], shows: ['Popularity'] },
  {
    name: 'no journey to join',
    ...CATALOGUE,
    arrange: ({ orders }) => orders.closeJourneys(),
    shows: ['Sort'],
  },
  {
    name: 'the structure of a journey',
    route: 'SelfEnrolableJourneyElements',
    params: { journey: { item: { journeyId: 55, journeyName: 'Selling Side by Side', elementsCount: 5 } } },
    shows: ['Your First Joint Sales Call', 'Enroll Now'],
    // The pale colours of the kinds, each beside its word.
    accepts: ['Legend › Glyph'],
  },
];
