import type { Stop } from '../stops/Stop';

const team = {
  teamId: 1,
  title: 'Warehouse Safety Champions',
  enableSearch: true,
  enableFilter: true,
  placeholderText: 'Search members',
  filterCategories: [{ fieldName: 'Location', options: [{ label: 'Pune' }, { label: 'Rotterdam' }] }],
};

export const stops: Stop[] = [
  {
    name: 'every kind of header',
    route: 'Gallery',
    params: { page: 'Headers' },
    shows: ['My Learning Wallet'],
  },
  { name: 'calendar header', route: 'CalendarView', shows: ['Calendar'] },
  { name: 'notifications header', route: 'NotificationView' },
  {
    name: 'searching in a header',
    route: 'TeamView',
    params: team,
    steps: [{ press: 'Search-Icon' }, { type: 'Mateo', into: 'Search members' }],
  },
  {
    name: 'filter sheet of a header',
    route: 'TeamView',
    params: team,
    steps: [{ press: 'Filter-Icon' }],
    shows: ['Rotterdam'],
  },
];
