/*
 * Describes the report screens of a manager, and the learner's own module report. Stops open their
 * route directly with the ids it needs, so a screen can be shown without walking through those
 * above it. Steps are added where the state lies behind a press or a message from an embedded
 * page.
 */
import { MaxedSingleWidgetViewKeys } from '@/models/codes/maxedSingleWidgetViewKeys';

import type { Stop } from '../stops/Stop';

/**
 * Used in shorthand by the stops that need the manager; the stop for one's own modules leaves it
 * out.
 */
const user = 'mateo';

/**
 * In the reportee tree, a step sends the page's reportview-data-request, while postMessageType in
 * the params names the matching response.
 */
export const stops: Stop[] = [
  {
    name: 'completion by module',
    user,
    route: 'ReporteeAverageCompletionView',
    shows: ['Claiming Travel Expenses'],
  },
  {
    name: 'the learners of a module',
    user,
    route: 'ReporteeModuleLearnersView',
    params: { moduleId: 101, reporteeType: 2 },
    shows: ['(ananya.ghosh)'],
  },
  { name: 'who signs in', user, route: 'ReporteeParticipationView', shows: ['(marco.santos)'] },
  {
    name: 'the modules of a reportee',
    user,
    route: 'ReporteeModuleDetailsView',
    params: { userId: 1001, reporteeName: 'Asha Rao' },
    steps: [{ press: 'Download' }],
    shows: ['Export To Excel'],
  },
  {
    name: 'the own modules',
    route: 'MaxedSingleWidgetView',
    params: { key: MaxedSingleWidgetViewKeys.LEARNER_ANALYTICS, title: 'My Learning Analytics' },
    shows: ['Welcome to Acme'],
  },
  {
    name: 'journeys',
    user,
    route: 'MyPeopleAnalyticsView',
    steps: [{ press: 'By Journey' }],
    shows: ['Welcome & First Visits'],
  },
  {
    name: 'the learners of a journey',
    user,
    route: 'JourneyAnalyticsLearnerProgressView',
    params: { journeyId: 51, title: 'Welcome & First Visits' },
    shows: ['(1001)'],
  },
  {
    name: 'all reportees',
    user,
    route: 'MyReporteesView',
    steps: [{ press: 'Filter' }, { press: 'By KPI' }, { press: 'Below 5' }],
    shows: ['Below 7 (Target)'],
  },
  {
    name: 'the reportee tree',
    user,
    route: 'MyRrporteeWebView',
    params: {
      postMessageType: 'reportview-data-response',
      pageToLoad: 'coaching_tree',
      isFromReporteeTree: true,
      headerTitle: 'My Coaching Circle',
    },
    steps: [{ pageSays: { type: 'reportview-data-request' } }],
    shows: ['My Coaching Circle'],
  },
];
