import { SEEN, withOnly } from '../home/dashboardSteps';
import type { Stop } from '../stops/Stop';

const putOnTop = withOnly('journey');

export const stops: Stop[] = [
  {
    name: 'journeys on home, with the first hint',
    stored: { isJourneyTooltipDisplayed: null },
    arrange: putOnTop,
    steps: [SEEN],
    shows: ['My Journey', 'Run Your Week', 'Copy link to share the Journey'],
  },
  {
    name: 'no journey yet',
    user: 'tara',
    arrange: putOnTop,
    steps: [SEEN],
    shows: ['Start a new journey'],
  },
  { name: 'all journeys', route: 'JourneyTabView', shows: ['Mandatory', 'Run Your Week'] },
  {
    name: 'all journeys, self-enrolled',
    route: 'JourneyTabView',
    steps: [{ press: 'Self-enrolled' }],
    shows: ['A Year on the Road'],
  },
  {
    name: 'all journeys, adaptive',
    route: 'JourneyTabView',
    steps: [{ press: 'Personalised Journey' }],
    shows: ['Your Way to Senior Field Officer'],
  },
  {
    name: 'no journey at all',
    route: 'JourneyTabView',
    user: 'tara',
    shows: ['There are no Journeys assigned to you'],
  },
  {
    name: 'pending journeys',
    route: 'MaxedSingleWidgetView',
    params: { key: 10, title: 'My Journey' },
    shows: ['Ready for Heat Pumps'],
  },
];
