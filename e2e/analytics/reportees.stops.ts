/*
 * Describes a manager's views of the people below: the whole list, the list by region, and one
 * region's learners. The first two spread a shared user and route. The third opens its own route
 * with the drill-down params filled in, so it needs no steps.
 */
import type { Stop } from '../stops/Stop';

const people = { user: 'mateo', route: 'MyPeopleAnalyticsView' } satisfies Partial<Stop>;

export const stops: Stop[] = [
  { name: 'my people', ...people, shows: ['Registered users : 31', 'KPI : 6.5', '4 Reportees', 'Coach Now'] },
  {
    name: 'my people by region',
    ...people,
    steps: [{ press: 'All Reportees' }, { press: 'Region' }],
    shows: ['North', 'Participation'],
  },
  {
    name: 'the people of a region',
    route: 'ReporteeAnalyticsView',
    user: 'mateo',
    params: {
      title: 'Learners under North',
      userId: 1002,
      managerTypeId: 1,
      isUdfDrillDownView: true,
      fieldId: 3,
      fieldValue: 1,
    },
    shows: ['KPI : 9.6'],
  },
];
